import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { Component, Loader, Picture, Row, Shape, Text } from "./elements";
import { unrollName } from "./motion";
import { ClosingHint } from "./pieces";
import { placeArt } from "./place";

const { width } = screen;
const middle: [number, number] = [0.5, 0.5];

/** When the gate opens, and when somebody stands before it, in milliseconds. */
const OPENS = 350;
const STANDS = 1050;

const hidden = (target: string): TransitionStep => ({ at: 0, target, what: "alpha", to: 0 });
const opens = (target: string): TransitionStep[] => [
  { at: 0, target, what: "scale", to: [1, 1] },
  { at: OPENS, target, what: "scale", from: [1, 1], to: [0.17, 1], duration: 800, ease: "quartOut" },
];

/** A gate opens, and somebody steps out of the light. */
const enter: TransitionData = {
  steps: [
    ...opens("door_left"),
    ...opens("door_right"),
    { at: 0, target: "shine", what: "scale", from: [0.1, 1], to: [0.4, 1], duration: OPENS },
    { at: 0, target: "shine", what: "alpha", from: 0, to: 1, duration: OPENS },
    { at: OPENS, target: "shine", what: "scale", to: [5, 1.4], duration: 450, ease: "quadOut" },
    { at: OPENS + 300, target: "shine", what: "alpha", to: 0, duration: 700 },
    hidden("comp_hero"),
    { at: 0, target: "comp_hero", what: "color", to: "#1a0a06" },
    { at: OPENS + 100, target: "comp_hero", what: "alpha", to: 1, duration: 250 },
    {
      at: OPENS + 100,
      target: "comp_hero",
      what: "scale",
      from: [0.7, 0.7],
      to: [1, 1],
      duration: 700,
      ease: "backOut",
    },
    { at: OPENS + 450, target: "comp_hero", what: "color", to: "#ffffff", duration: 450 },
    ...unrollName(STANDS),
  ],
};

const turning: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [{ at: 0, target: "loader_rays", what: "rotation", from: 0, to: 360, duration: 60_000 }],
};

/** For pictures that show their middle on short screens and grow on tall ones. */
const upright = { top: 0, bottom: 0, fit: "cover", touchable: false } as const;
const RAYS = 1500;

interface ArrivalProps {
  /** Pictures in the folder of places: the place behind the gate, and the gate's left half. */
  place: string;
  leaf: string;
}

/** The screen that introduces somebody new; the client's class `Arrival` fills it. */
export const Arrival = ({ place, leaf }: ArrivalProps) => (
  <Component width={width} height={screen.height} opaque clip transitions={{ enter, turning }}>
    <Shape fill="#5a1014" cover />
    <Loader art={placeArt(place)} left={0} width={width} {...upright} />
    <Loader
      name="loader_rays"
      art={placeArt("rays")}
      left={(width - RAYS) / 2}
      top="46%"
      width={RAYS}
      height={RAYS}
      margin={[-RAYS / 2, 0, 0, 0]}
      pivot={middle}
      alpha={0.55}
      touchable={false}
    />
    <Loader
      name="door_left"
      art={placeArt(leaf)}
      align="right"
      left={0}
      width={width / 2}
      pivot={[0, 0.5]}
      {...upright}
    />
    <Loader
      name="door_right"
      art={placeArt(leaf)}
      align="left"
      flipX
      left={width / 2}
      width={width / 2}
      pivot={[1, 0.5]}
      {...upright}
    />
    <Picture
      name="shine"
      art="shine"
      left={width / 2 - 150}
      top="46%"
      width={300}
      height={1300}
      margin={[-650, 0, 0, 0]}
      pivot={middle}
      touchable={false}
    />
    <Component
      name="comp_hero"
      left={60}
      right={60}
      top="14%"
      bottom="23%"
      pivot={[0.5, 1]}
      touchable={false}
    >
      <Picture art="footShade" left={155} bottom={-22} width={320} height={50} />
    </Component>
    <Component name="comp_name" left={145} top="78%" width={460} height={92} pivot={middle} touchable={false}>
      <Picture art="title" cover />
      <Row cover center gap={12} pad={[0, 0, 10, 0]}>
        <Loader name="loader_job" width={50} height={50} />
        <Text name="txt_name" look="title" fit="both">
          陸文清
        </Text>
      </Row>
    </Component>
    <Loader
      name="loader_quality"
      fit="none"
      left={width / 2 - 60}
      top="75%"
      width={120}
      height={40}
      pivot={middle}
      touchable={false}
    />
    <ClosingHint bottom="4%" />
  </Component>
);
