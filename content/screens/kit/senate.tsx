import { Column, Component, Picture, Row, Text, Use } from "./elements";
import type { Common } from "./hosts";
import { Scene, Stand } from "./place";
import type { Children } from "./ScreenElement";

interface NameProps extends Common {
  /** Below the name. */
  children?: Children;
}

/** The name of a senator on lacquer: `showSenator` fills it. */
export const SenatorName = ({ children, ...place }: NameProps) => (
  <Component
    name="comp_name"
    width={520}
    height={children ? 104 : 76}
    pivot={[0.5, 0.5]}
    touchable={false}
    {...place}
  >
    <Picture art="plaque" cover />
    <Column cover pad={[12, 30, 18, 30]}>
      <Row height={44}>
        <Text
          name="txt_name"
          look="onDark"
          size={30}
          color="#ffffff"
          align="center"
          left={80}
          width={300}
          height={44}
        />
        <Row name="group_vip" art="chip" left={380} top={7} width={74} height={30} pad={[0, 0, 2, 0]}>
          <Text name="txt_vip" look="number" size={22} color="#ffe08a" align="center" grow={1}>
            vip8
          </Text>
        </Row>
      </Row>
      {children}
    </Column>
  </Component>
);

export const SenatorTitle = (place: Common) => <Use name="titleCom" item="UILibNew/titleCom" {...place} />;

interface StageProps {
  scene: string;
  /** How high above the screen's lower end the figure stands. */
  edge: number;
  soles: number;
  /** Drawn behind the figure. */
  children?: Children;
}

/** A scene with a single figure in it: the client's class `FigureStand` shows the figure. */
export const StageOf = ({ scene, edge, soles, children }: StageProps) => (
  <Component name="frame" cover touchable={false}>
    <Scene name={scene} above={edge} foot={edge} />
    {children}
    <Stand above={edge} soles={soles} />
  </Component>
);
