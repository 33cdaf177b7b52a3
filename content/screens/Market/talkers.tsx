// Two merchants who have words, and what they say.
import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { Column, Component, Picture, Row, Text, Use } from "../kit";

/** Height of a talker who is as sure as the other one. */
const TALL = 585;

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

/** What is said springs out of the mouth; behind a sharp word, a stroke of ink runs towards the other talker. */
const pop: TransitionData = {
  steps: [
    { at: 0, what: "scale", from: [0.6, 0.6], to: [1.05, 1.05], duration: 120, ease: "quadOut" },
    { at: 120, what: "scale", to: [1, 1], duration: 60 },
    stroke("img_inkLeft"),
    stroke("img_inkRight"),
  ],
};

/** What a talker says. The class gives it the size that its tone asks for. */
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

/** A talker whom words fail sweats. */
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

/** One of the two merchants. The class makes him grow and shrink on his soles. */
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

/** The board with a talker's name and title. */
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

/** Both talkers on the floor, and over each the place for what he says. */
export const talkers = (
  <Component width={1} height={1} touchable={false}>
    <Use name="comp_right" item="talker" left={-20} top={-TALL} pivot={[0.5, 1]} />
    <Use name="comp_left" item="talker" left={-375} top={-TALL} pivot={[0.5, 1]} />
    <Component name="comp_talkLeft" left={-361} top={-TALL} width={1} height={1} />
    <Component name="comp_talkRight" left={361} top={-TALL} width={1} height={1} />
  </Component>
);
