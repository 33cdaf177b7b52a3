import { Column, Component, Picture, Text } from "./elements";
import type { ComponentProps } from "./hosts";
import { popIn } from "./motion";
import { ClosingHint } from "./pieces";
import type { Children } from "./ScreenElement";

interface CheerProps extends Omit<ComponentProps, "as" | "art" | "title"> {
  title?: string;
  /** Of a title that code tells. */
  titleName?: string;
  /** In the sun. */
  sign: "jar" | "letter" | "lantern";
  height: number;
  children?: Children;
}

/** A glad message about a feast, under a rising sun. */
export const Cheer = ({ title = "", titleName, sign, height, children, ...props }: CheerProps) => (
  <Component
    width={680}
    height={height}
    transitions={{ t0: { ...popIn("comp_sun"), autoPlay: true } }}
    {...props}
    opaque
  >
    <Picture art="Battle/winnerLight" left={80} top={-60} />
    <Picture art="popup" left={30} right={30} top={250} bottom={30} />
    <Component
      name="comp_sun"
      left={175}
      top={15}
      width={330}
      height={330}
      pivot={[0.5, 0.5]}
      touchable={false}
    >
      <Picture art="Battle/winnerSun" cover />
      <Picture art={`cheer_${sign}`} left={85} top={76} width={160} height={160} />
    </Component>
    <Picture art="Battle/winnerRibbon" left={64} top={254} />
    <Text name={titleName} look="title" size={50} align="center" left={130} right={130} top={272} height={74}>
      {title}
    </Text>
    <Column left={76} right={76} top={376} bottom={64} gap={10}>
      {children}
    </Column>
    <ClosingHint bottom={-16}>點擊任意處關閉</ClosingHint>
  </Component>
);
