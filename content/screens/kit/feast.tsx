import { Column, Component, List, Loader, Picture, Row, Text } from "./elements";
import type { ComponentProps } from "./hosts";
import { popIn } from "./motion";
import { ClosingHint } from "./pieces";
import type { Children } from "./ScreenElement";

interface CheerProps extends Omit<ComponentProps, "as" | "art" | "title"> {
  title?: string;
  /** Name of the title's text, for a title that is set by code. */
  titleName?: string;
  /** The picture in the sun. */
  sign: "jar" | "letter" | "lantern";
  height: number;
  children?: Children;
}

/** A glad message about a feast, under a rising sun. */
export const Cheer = ({ title = "", titleName, sign, height, children, ...props }: CheerProps) => (
  <Component
    panel="popup"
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

interface FeastRowProps {
  /** Where the texts begin, and how wide the second line is. */
  left: number;
  room: number;
  children: Children;
}

/** A feast in a list: `showFeast` fills it. */
export const FeastRow = ({ left, room, children }: FeastRowProps) => (
  <Component width={606} height={150}>
    <Loader name="loader_bg" width={606} height={148} touchable={false} />
    <Loader name="loader_name" align="left" left={left} top={10} width={210} height={52} touchable={false} />
    <Text name="txt_desc" look="onDark" size={24} left={left + 6} top={62} width={room} height={34} />
    <Row left={left + 6} top={100} height={32} gap={6} width={320}>
      <Text look="onDarkSmall" fit="both">
        賓客
      </Text>
      <Text name="txt_person" look="number" size={22} width={82} />
      <Text look="onDarkSmall" fit="both">
        人氣
      </Text>
      <Text name="txt_renqi" look="number" size={22} grow={1} />
    </Row>
    {children}
  </Component>
);

interface FilledOrNotProps {
  item: string;
  gap?: number;
  /** On lacquer instead of on paper. */
  dark?: boolean;
  /** Text for an empty list. */
  children: string;
}

/** A list, or a text if it is empty: by the pages "list" and "nobody" of the popup's controller "c2". */
export const FilledOrNot = ({ item, gap = 6, dark, children }: FilledOrNotProps) => (
  <Column grow={1}>
    <List
      name="list"
      item={item}
      layout="column"
      virtual
      scroll="vertical"
      selection="none"
      gap={gap}
      grow={1}
      at={{ c2: { show: "list" } }}
    />
    <Text
      look={dark ? "onDark" : "body"}
      align="center"
      left={0}
      right={0}
      top="42%"
      height={44}
      at={{ c2: { show: "nobody" } }}
    >
      {children}
    </Text>
  </Column>
);
