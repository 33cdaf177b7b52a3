import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { curtainSize, fanSize, guardSize } from "../../art/places/talkStage";
import { Column, Component, Loader, Picture, Popup, RichText, Row, Shape, Text, Use, Vignette } from "../kit";
import { listenerSize } from "./duel";

/** Where the talkers stand, on the screen and in the picture of the stage. */
const FLOOR = 1140;
const FLOOR_IN_PICTURE = FLOOR + (screen.tall - screen.height) / 2;
/** Of a talker who is as sure as the other one. */
const TALL = 585;
/** Of the fan, above the floor. */
const PIN = 235;
/** The curtains hang this high above it. */
const RAIL = FLOOR + 150;

const place = (name: string) => `resource/assets/image/place/${name}.png`;

const looks = ["weakLeft", "weakRight", "sharpLeft", "sharpRight"] as const;
const artOf = (look: string) => `talk${look.charAt(0).toUpperCase()}${look.slice(1)}`;
const sharp = ["sharpLeft", "sharpRight"];

const ink = { width: 660, height: 300, top: -56 };
const stroke = (target: string): TransitionStep => ({
  at: 0,
  target,
  what: "scale",
  from: [0.1, 0.9],
  to: [1, 1],
  duration: 120,
  ease: "quadOut",
});

/** Springs out of the mouth; behind a sharp word a stroke of ink runs towards the other one. */
const pop: TransitionData = {
  steps: [
    { at: 0, what: "scale", from: [0.6, 0.6], to: [1.05, 1.05], duration: 120, ease: "quadOut" },
    { at: 120, what: "scale", to: [1, 1], duration: 60 },
    stroke("img_inkLeft"),
    stroke("img_inkRight"),
  ],
};

/** What one of them says. The class gives it the size that its tone asks for. */
export const MarkTalk = (
  <Component width={290} height={172} controllers={{ look: looks }} transitions={{ pop }} touchable={false}>
    <Picture
      name="img_inkLeft"
      art="inkStroke"
      left={-62}
      {...ink}
      pivot={[0.1, 0.5]}
      at={{ look: { show: "sharpLeft" } }}
    />
    <Picture
      name="img_inkRight"
      art="inkStroke"
      flipX
      right={-62}
      {...ink}
      pivot={[0.9, 0.5]}
      at={{ look: { show: "sharpRight" } }}
    />
    {looks.map((look) => (
      <Picture art={artOf(look)} cover at={{ look: { show: look } }} />
    ))}
    <Text
      name="txt_talk"
      look="heading"
      align="center"
      wrap
      left={24}
      right={24}
      top={14}
      bottom={48}
      at={{
        look: {
          fontSize: Object.fromEntries(sharp.map((look) => [look, 44])),
          color: Object.fromEntries(sharp.map((look) => [look, "#7a1d12"])),
        },
      }}
    />
  </Component>
);

/** Words fail. */
const sweat: TransitionData = {
  steps: [
    { at: 0, target: "img_sweat", what: "alpha", from: 1, to: 1 },
    {
      at: 0,
      target: "img_sweat",
      what: "scale",
      from: [0.3, 0.3],
      to: [1, 1],
      duration: 200,
      ease: "backOut",
    },
    { at: 1100, target: "img_sweat", what: "alpha", to: 0, duration: 260 },
  ],
};

const enter = (from: number): TransitionData => ({
  steps: [
    {
      at: 0,
      target: "comp_figure",
      what: "place",
      from: [from, 0],
      to: [0, 0],
      relative: true,
      duration: 420,
      ease: "quadOut",
    },
  ],
});

/** Somebody with an opinion. The class makes him grow and shrink on his soles. */
export const talker = (
  <Component
    width={410}
    height={TALL}
    controllers={{ side: ["left", "right"] }}
    transitions={{ sweat, enterleft: enter(-420), enterright: enter(420) }}
    touchable={false}
  >
    <Picture art="talkerShade" left={55} bottom={-30} />
    <Component name="comp_figure" cover />
    <Picture
      name="img_sweat"
      art="sweat"
      top={20}
      left={80}
      alpha={0}
      at={{ side: { move: { right: [180, 0] } } }}
    />
  </Component>
);

/** Who it is. */
export const talkerBoard = (
  <Component width={256} height={104} controllers={{ side: ["left", "right"] }} touchable={false}>
    <Picture art="talkerLeft" cover at={{ side: { show: "left" } }} />
    <Picture art="talkerRight" cover at={{ side: { show: "right" } }} />
    <Column cover pad={[10, 18, 14, 18]} gap={0} align="center" justify="center">
      <Text name="txt_title" look="songDark" color="#ffe08a" align="center" width={216} height={38} />
      <Text name="txt_name" look="onDark" color="#ffffff" align="center" width={216} height={36} />
    </Column>
    <Row name="group_level" art="chip" width={58} height={36} bottom={-22} left={99} pad={[0, 6, 3, 6]}>
      <Text name="txt_level" look="number" size={24} color="#ffe08a" align="center" grow={1} />
    </Row>
  </Component>
);

/** From the back row to the front. */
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

/** The curtain opens, both come in, and what is going to happen is called out. */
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

/** Over the loser, who is small by now. */
const decided: TransitionData = {
  steps: [
    { at: 0, target: "img_win", what: "scale", from: [2, 2], to: [0.8, 0.8], duration: 240, ease: "quadIn" },
    { at: 0, target: "img_win", what: "alpha", from: 0, to: 1, duration: 160 },
  ],
};

/** Before the talkers come: the fan is folded, the curtain closed. It stands on the floor of its picture. */
export const talkStage = (
  <Component
    width={1}
    height={1}
    transitions={{ open: { steps: [drawn("loader_curtainLeft"), drawn("loader_curtainRight")] } }}
    touchable={false}
  >
    <Loader
      name="loader_bg"
      art={place("talkStage")}
      left={-screen.width / 2}
      top={-FLOOR_IN_PICTURE}
      width={screen.width}
      height={screen.tall}
    />
    {[true, false].map((clockwise) => (
      <Loader
        name={clockwise ? "loader_fanRight" : "loader_fanLeft"}
        art={place("talkFan")}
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
        art={place("talkFanGuard")}
        left={-guardSize.width / 2}
        top={-PIN - guardSize.height + 16}
        {...guardSize}
        pivot={[0.5, 1 - 16 / guardSize.height]}
        rotation={side === "Left" ? -84 : 84}
      />
    ))}
    <Loader
      name="loader_curtainLeft"
      art={place("talkCurtainBlue")}
      left={-screen.width / 2}
      top={-RAIL}
      {...curtainSize}
      pivot={[0, 0]}
    />
    <Loader
      name="loader_curtainRight"
      art={place("talkCurtainRed")}
      left={screen.width / 2 - curtainSize.width}
      top={-RAIL}
      {...curtainSize}
      pivot={[1, 0]}
    />
  </Component>
);

/** Both on the floor, and over each the place for what he says. */
export const talkers = (
  <Component width={1} height={1} touchable={false}>
    <Use name="comp_right" item="talker" left={-20} top={-TALL} pivot={[0.5, 1]} />
    <Use name="comp_left" item="talker" left={-375} top={-TALL} pivot={[0.5, 1]} />
    <Component name="comp_talkLeft" left={-361} top={-TALL} width={1} height={1} />
    <Component name="comp_talkRight" left={361} top={-TALL} width={1} height={1} />
  </Component>
);

/** The house looks on. */
export const talkListeners = (
  <Component width={screen.width} height={190} touchable={false}>
    {seats.map(([x, up], i) => (
      <Picture art={`listener${i}`} left={x - listenerSize.width / 2} bottom={up - 78} />
    ))}
  </Component>
);

/** Two merchants have words on a stage, and the house looks on. */
export default (
  <Component width={screen.width} height={screen.height} transitions={{ intro }} opaque>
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
      <Component name="img_win" width={520} height={520} left={254} top="10%" pivot={[0.5, 0.5]}>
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

/** Whoever was talked down still trembles. */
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
