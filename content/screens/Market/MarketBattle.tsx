import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { curtainSize, fanSize, guardSize } from "../../art/places/talkStage";
import {
  Component,
  Loader,
  Picture,
  Popup,
  placeArt,
  RichText,
  Row,
  Shape,
  Text,
  Use,
  Vignette,
} from "../kit";
import { listenerSize } from "./duel";

/** Where the talkers stand, on the screen and in the picture of the stage. */
const FLOOR = 1140;
const FLOOR_IN_PICTURE = FLOOR + (screen.tall - screen.height) / 2;
/** Height of the fan's pin above the floor. */
const PIN = 235;
/** How high above the floor the curtains hang. */
const RAIL = FLOOR + 150;

/** Where the listeners sit, from the back row to the front. */
const seats = [
  [196, 60],
  [596, 54],
  [40, 58],
  [716, 66],
  [316, 22],
  [116, 20],
  [520, 8],
  [418, 12],
  [656, 0],
] as const;

const slideIn = (target: string, from: number): TransitionStep => ({
  at: 100,
  target,
  what: "place",
  from: [from, 0],
  to: [0, 0],
  relative: true,
  duration: 380,
  ease: "backOut",
});
const drawn = (target: string): TransitionStep => ({
  at: 0,
  target,
  what: "scale",
  from: [1.7, 1],
  to: [1, 1],
  duration: 620,
  ease: "quadInOut",
});

/** The curtain opens, both merchants come in, and the title is called out. */
const intro: TransitionData = {
  steps: [
    slideIn("comp_boardLeft", -300),
    slideIn("comp_boardRight", 300),
    { at: 0, target: "img_title", what: "alpha", to: 0 },
    { at: 380, target: "img_title", what: "alpha", to: 1, duration: 100 },
    {
      at: 380,
      target: "img_title",
      what: "scale",
      from: [2.2, 2.2],
      to: [1, 1],
      duration: 220,
      ease: "quadIn",
    },
    { at: 1600, target: "img_title", what: "alpha", to: 1 },
  ],
};

/** The sign of the victory lands over the loser, who is small by now. */
const decided: TransitionData = {
  steps: [
    { at: 0, target: "img_win", what: "scale", from: [2, 2], to: [0.8, 0.8], duration: 240, ease: "quadIn" },
    { at: 0, target: "img_win", what: "alpha", from: 0, to: 1, duration: 160 },
  ],
};

/** The stage before the talkers come: the fan is folded, the curtain closed. Its origin is on the floor. */
export const talkStage = (
  <Component
    width={1}
    height={1}
    transitions={{ open: { steps: [drawn("loader_curtainLeft"), drawn("loader_curtainRight")] } }}
    touchable={false}
  >
    <Loader
      name="loader_bg"
      art={placeArt("talkStage")}
      left={-screen.width / 2}
      top={-FLOOR_IN_PICTURE}
      width={screen.width}
      height={screen.tall}
    />
    {[true, false].map((clockwise) => (
      <Loader
        name={clockwise ? "loader_fanRight" : "loader_fanLeft"}
        art={placeArt("talkFan")}
        left={-fanSize / 2}
        top={-PIN - fanSize / 2}
        width={fanSize}
        height={fanSize}
        fit="stretch"
        fill={{ method: "ring", amount: 0.25, clockwise }}
      />
    ))}
    {["Left", "Right"].map((side) => (
      <Loader
        name={`loader_guard${side}`}
        art={placeArt("talkFanGuard")}
        left={-guardSize.width / 2}
        top={-PIN - guardSize.height + 16}
        {...guardSize}
        pivot={[0.5, 1 - 16 / guardSize.height]}
        rotation={side === "Left" ? -84 : 84}
      />
    ))}
    <Loader
      name="loader_curtainLeft"
      art={placeArt("talkCurtainBlue")}
      left={-screen.width / 2}
      top={-RAIL}
      {...curtainSize}
      pivot={[0, 0]}
    />
    <Loader
      name="loader_curtainRight"
      art={placeArt("talkCurtainRed")}
      left={screen.width / 2 - curtainSize.width}
      top={-RAIL}
      {...curtainSize}
      pivot={[1, 0]}
    />
  </Component>
);

/** The listeners before the stage. */
export const talkListeners = (
  <Component width={screen.width} height={190} touchable={false}>
    {seats.map(([x, up], i) => (
      <Picture art={`listener${i}`} left={x - listenerSize.width / 2} bottom={up - 78} />
    ))}
  </Component>
);

/** A duel of words: two merchants on a stage, before their listeners. */
export default (
  <Component panel="screen" width={screen.width} height={screen.height} transitions={{ intro }} opaque>
    <Use name="comp_stage" item="talkStage" left={screen.width / 2} top={FLOOR} />
    <Use name="comp_talkers" item="talkers" left={screen.width / 2} top={FLOOR} />
    <Use name="comp_listeners" item="talkListeners" left={0} bottom={0} />

    <Row name="group_up" left={12} right={12} top={22} justify="between">
      <Use name="comp_boardLeft" item="talkerBoard" />
      <Use name="comp_boardRight" item="talkerBoard" />
    </Row>

    <Picture name="img_title" art="duelTitle" left={215} top={190} pivot={[0.5, 0.5]} />
    <Component name="comp_versus" left={screen.width / 2} top={560} width={1} height={1} />

    <Component name="comp_result" cover transitions={{ decided }} visible={false} touchable={false}>
      <Shape cover fill="#0a0408" fillAlpha={0.36} />
      <Component name="img_win" width={520} height={520} left={254} top="5%" pivot={[0.5, 0.5]}>
        <Picture art="winnerLight" left={0} top={0} />
        <Picture art="winnerSun" left={95} top={95} />
        <Text
          look="title"
          size={190}
          color="#b3241c"
          align="center"
          left={110}
          top={120}
          width={300}
          height={230}
        >
          勝
        </Text>
        <Picture art="winnerRibbon" left={-16} top={330} />
        <Text look="title" size={44} align="center" left={100} top={352} width={320} height={64}>
          舌戰得勝
        </Text>
      </Component>
      <Text look="onPicture" align="center" left={0} right={0} bottom={64} height={40}>
        點擊繼續
      </Text>
    </Component>
  </Component>
);

/** The player has lost a duel of words; the loser still trembles. */
export const MarketBattleFail = (
  <Popup title="舌戰落敗" width={620} gap={10}>
    <Vignette
      width={420}
      height={340}
      self="center"
      place="talkStage"
      view={[-53, -600, 525, 1137]}
      holder="comp_figure"
    />
    <RichText name="txt_desc" look="heading" size={28} align="center" height={96} />
  </Popup>
);
