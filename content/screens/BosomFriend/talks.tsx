import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  ClosingHint,
  Column,
  Component,
  inScene,
  List,
  Loader,
  MaskShape,
  Picture,
  placeArt,
  RoundButton,
  Row,
  Shape,
  Text,
  Use,
} from "../kit";

const { width, height, tall } = screen;
const painted = { cover: true, fit: "cover", touchable: false } as const;

/** The dark of the water at the painting's end: shows until the painting is loaded, and below it on long phones. */
const NIGHT = "#0c1138";

/** The lit window of the tea house. */
const pane = { left: 139, top: 324, width: 472, height: 472 };

const lamps = [
  [70, 946, 1],
  [540, 914, 0.8],
  [430, 1036, 1.25],
  [196, 1076, 0.9],
  [-30, 1066, 0.7],
] as const;
const DRIFT_MS = 14_000;

/** Lamps drift with the water. */
const drift: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: lamps.flatMap(([, , size], i): TransitionStep[] => {
    const [home, away]: [number, number][] = [
      [0, 0],
      [size * (i % 2 ? -84 : 84), 6],
    ];
    const step = {
      target: `lamp${i}`,
      what: "place",
      duration: DRIFT_MS,
      ease: "sineInOut",
      relative: true,
    } as const;
    return [
      { ...step, at: 0, from: home, to: away },
      { ...step, at: DRIFT_MS, from: away, to: home },
    ];
  }),
};

/** Two shadows drink behind lit paper; a blind hides who has come. All is placed from the top, as the hearts are. */
export const BosomTalkHeart = (
  <Component panel="screen" width={width} height={height} opaque clip>
    <Shape fill={NIGHT} cover />
    <Loader
      name="loader_house"
      art={placeArt("teaHouse")}
      left={0}
      top={0}
      width={width}
      height={tall}
      touchable={false}
    />
    <Component name="comp_evening" cover touchable={false} transitions={{ drift }}>
      {lamps.map(([left, top, scale], i) => (
        <Loader
          name={`lamp${i}`}
          art={placeArt("waterLamp")}
          {...{ left, top, scale }}
          width={160}
          height={130}
          touchable={false}
        />
      ))}
      <MaskShape kind="ellipse" name="pane" {...pane} />
      <Component name="comp_guests" {...pane} mask="pane" touchable={false}>
        <Component name="comp_host" left={-52} top={60} width={300} height={600} />
        <Component name="comp_guest" left={212} top={66} width={300} height={600} />
      </Component>
      <Loader art={placeArt("teaTable")} {...pane} touchable={false} />
    </Component>
    <Component name="comp_hearts" cover touchable={false} />
  </Component>
);

const gain = (size: number) => [
  <Picture art="signBond" width={size} height={size} />,
  <Text name="txt_gain" look="number" size={size * 0.8} color="#ffe08a" fit="both">
    +12
  </Text>,
];

/** The tea house with the blind up: who has come, and how much closer the player has got to them. */
export const BosomTalkOneResult = (
  <Component panel="screen" width={width} height={height} opaque clip>
    <Shape fill={NIGHT} cover />
    <Loader art={placeArt("teaRoom")} {...painted} />
    <Component name="comp_effect" {...inScene(375, 620, 1, 1)} touchable={false} />
    <Component name="comp_figure" {...inScene(75, 356, 600, 700)} touchable={false} />
    <Column {...inScene(55, 1076, 640, 208)} align="center" gap={6} touchable={false}>
      <Row art="title" width={520} height={92} center gap={12} pad={[0, 0, 10, 0]}>
        <Text name="txt_name" look="title" fit="both">
          林婉清
        </Text>
        {gain(44)}
      </Row>
      <Text name="txt_des" look="onDark" wrap align="center" width={620} height={110} />
    </Column>
    <ClosingHint />
  </Component>
);

/** The confidants with whom the player has talked, one after the other. */
export const BosomTalkTenResult = (
  <Component panel="screen" width={width} height={height} opaque clip>
    <Shape fill={NIGHT} cover />
    <Loader art={placeArt("lampLake")} {...painted} />
    <Component name="comp_effect" left={375} top={150} width={1} height={1} touchable={false} />
    <Row left={0} right={0} top={70} justify="center">
      <Component width={420} height={84} art="title">
        <Text look="title" align="center" left={0} right={0} top={6} height={62}>
          燈下長談
        </Text>
      </Component>
    </Row>
    <List
      name="list"
      item="talkCard"
      layout="flowAcross"
      columns={2}
      virtual
      scroll="vertical"
      gap={[34, 16]}
      left={122}
      right={122}
      top={184}
      bottom={0}
      valign="middle"
    />
    <RoundButton name="btn_close" sign="close" right={26} top={78} />
  </Component>
);

export const talkCard = (
  <Component as="button" width={236} height={334} touchable={false}>
    <Use name="comp_portrait" item="UILibNew/item_hero_bg" left={8} top={0} touchable={false} />
    <Row left={0} right={0} bottom={0} height={60} art="caption" pad={[0, 16]} gap={6}>
      <Text name="txt_name" look="onDark" font="Song" grow={1}>
        林婉清
      </Text>
      {gain(34)}
    </Row>
  </Component>
);
