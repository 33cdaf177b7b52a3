// Pieces for the fights against one huge opponent.
import type { TransitionStep } from "../../../src/platform/kit/format";
import { Column, Component, Loader, MaskShape, Picture, RichText, Row, Text, Use } from "../kit";
import { middle } from "./layout";

export const bar_blood = (
  <Component as="progress" width={560} height={66}>
    <Picture art="bloodGlass" left={0} top={0} />
    <Picture name="bar" art="blood" left={40} top={16} width={480} height={34} />
    <Text name="title" look="number" size={26} align="center" left={40} right={40} top={13} height={38} />
  </Component>
);

const jump: TransitionStep[] = [
  { at: 0, what: "alpha", from: 0, to: 1, duration: 60 },
  { at: 0, what: "scale", from: [0.3, 0.3], to: [1.18, 1.18], duration: 130, ease: "quadOut" },
  { at: 130, what: "scale", to: [1, 1], duration: 160, ease: "backOut" },
  {
    at: 620,
    what: "place",
    from: [0, 0],
    to: [0, -70],
    relative: true,
    duration: 300,
    ease: "quadIn",
  },
  { at: 680, what: "alpha", to: 0, duration: 240 },
];

/** The damage of a blow, as a number. */
export const Lab_blood = (
  <Component width={720} height={164} touchable={false} transitions={{ t0: { steps: jump } }}>
    <Text
      name="txt_great"
      look="title"
      size={54}
      color="#ffffff"
      outline={{ color: "#7a0f14", width: 6 }}
      align="center"
      left={0}
      right={0}
      top={0}
      height={70}
      rotation={-5}
    >
      暴擊
    </Text>
    <Text
      name="title"
      look="title"
      size={88}
      color="#ffdf6a"
      outline={{ color: "#7a0f14", width: 7 }}
      align="center"
      left={0}
      right={0}
      top={52}
      height={112}
      rotation={-5}
    />
  </Component>
);

/** A hero in line; the one who fights is the largest and shows his strength. */
export const BattleHeadItem = (
  <Component as="button" width={112} height={112} controllers={{ c1: ["ready", "spent"] }}>
    <Picture name="img_light" art="chosen" left={-20} top={-20} width={152} height={152} />
    <Loader
      name="icon"
      fit="cover"
      left={8}
      top={8}
      right={8}
      bottom={8}
      mask="round"
      at={{ c1: { grayed: { spent: true } } }}
    />
    <MaskShape name="round" kind="ellipse" left={8} top={8} right={8} bottom={8} />
    <Loader name="loader_frame" fit="stretch" cover at={{ c1: { grayed: { spent: true } } }} />
    <Row name="group_power" left={-34} right={-34} top={-32} height={34} art="chip" pad={[0, 8, 3, 8]}>
      <RichText name="txt_power" look="onDarkSmall" align="center" grow={1} />
    </Row>
    <Text
      name="txt_name"
      look="onPicture"
      size={26}
      align="center"
      left={-20}
      right={-20}
      bottom={-12}
      height={34}
      at={{ c1: { color: { spent: "#b9cbd0" } } }}
    />
  </Component>
);

/** The switch for automatic attacks; its sign turns while they go on. */
export const btn_auto = (
  <Component
    as="button"
    width={108}
    height={122}
    art="sceneSeat"
    transitions={{
      run: {
        times: -1,
        steps: [
          { at: 0, target: "img_sign", what: "rotation", from: 0, to: 360, duration: 1400, ease: "linear" },
        ],
      },
    }}
  >
    <Picture name="img_light" art="chosen" left={-1} top={-9} width={110} height={110} visible={false} />
    <Picture name="img_sign" art="refresh" left={18} top={9} width={72} height={72} pivot={middle} />
    <Text name="title" look="onDark" size={22} align="center" left={10} right={10} top={86} height={28}>
      自動
    </Text>
  </Component>
);

/** The player who struck the last blow, in the place of the boss. */
export const victor = (
  <Component width={520} height={330}>
    <Picture art="winnerLight" left={0} top={-110} touchable={false} />
    <Use name="btn_head" item="UILibNew/HeadItem_round" left={210} top={100} pivot={middle} scale={1.9} />
    <Column left={110} right={110} top={236} height={94} art="plaque" pad={[8, 20, 16, 20]} justify="center">
      <Text look="onDarkSmall" align="center">
        擊破首領
      </Text>
      <Text name="txt_name" look="onDark" align="center" />
    </Column>
  </Component>
);
