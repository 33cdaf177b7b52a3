// The map of rivals: six isles, what may be found there, and the lens that looks for it.
import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { castleSize, view } from "../../art/places/warMap";
import { Component, Loader, MaskShape, Picture, Shape, Use } from "../kit";

/** The middle of each isle on a screen of the usual height. */
const isles = [
  [112, 306],
  [352, 292],
  [606, 320],
  [122, 532],
  [366, 526],
  [618, 546],
] as const;
const shown = (target: string, at: number, to: number, duration: number): TransitionStep => ({
  ...{ at, target, what: "alpha", to, duration },
});

/** A rival is found: the stronghold rises out of the mist, and a face looks out. */
const t0: TransitionData = {
  steps: [
    shown("img_mist", 0, 0, 400),
    shown("icon", 0, 1, 300),
    { at: 0, target: "icon", what: "place", from: [0, 26], to: [0, 0], relative: true, duration: 300 },
    {
      at: 200,
      target: "btn_head",
      what: "scale",
      from: [0, 0],
      to: [1.25, 1.25],
      duration: 260,
      ease: "backOut",
    },
  ],
};
/** The face gives way to the owner's seal at the wall. */
const t1: TransitionData = {
  steps: [
    { at: 0, target: "btn_head", what: "scale", to: [0, 0], duration: 180, ease: "quadIn" },
    { at: 100, target: "btn_owner", what: "scale", from: [0, 0], to: [1, 1], duration: 260, ease: "backOut" },
  ],
};

/** A rival's face, without the frame that players choose. */
export const rivalFace = (
  <Component width={92} height={92} touchable={false}>
    <MaskShape name="round" kind="ellipse" left={6} top={6} width={80} height={80} />
    <Shape kind="ellipse" fill="#2f8590" left={6} top={6} width={80} height={80} />
    <Loader name="loader_head" fit="cover" left={6} top={6} width={80} height={80} mask="round" />
    <Picture art="faceRing" cover />
  </Component>
);

/** A stronghold where a rival may be found. */
export const btn_castle_item = (
  <Component
    as="button"
    width={castleSize.width}
    height={castleSize.height}
    controllers={{ c1: ["mist", "found"] }}
    transitions={{ t0, t1 }}
  >
    <Loader name="icon" cover at={{ c1: { show: "found" } }} />
    <Picture name="img_mist" art="mist" left={0} top={castleSize.centre[1] - 110} />
    <Use name="btn_owner" item="rivalFace" left={126} top={186} pivot={[0.5, 0.5]} />
    <Use name="btn_head" item="rivalFace" left={74} top={40} pivot={[0.5, 0.5]} />
  </Component>
);
const Castle = ({ index }: { index: number }) => {
  const [x, y] = isles[index] as readonly [number, number];
  const { centre } = castleSize;
  return (
    <Use
      name={`btn_castle_${index}`}
      item="btn_castle_item"
      left={x - centre[0]}
      top={y - centre[1]}
      icon={`resource/assets/image/place/castle_${index}.png`}
      touchable={false}
    />
  );
};

const lensSearch: TransitionData = {
  steps: [
    shown("img_magni", 0, 1, 150),
    ...[
      [60, 40],
      [330, 20],
      [560, 70],
      [480, 270],
      [230, 250],
      [70, 290],
    ].map(
      (to, i): TransitionStep => ({
        ...{ at: i * 330, target: "img_magni", what: "place", to: [to[0] ?? 0, (to[1] ?? 0) + view.top] },
        ...{ duration: 330, ease: "sineInOut" },
      }),
    ),
    shown("img_magni", 1900, 0, 250),
  ],
};

/** The strongholds, and the way to one of them. */
export const rivalMap = (
  <Component
    width={screen.width}
    height={view.top + view.height}
    transitions={{ t0: lensSearch }}
    touchable={false}
  >
    {[0, 1, 2].map((index) => (
      <Castle index={index} />
    ))}
    <Component name="comp_way" cover />
    {[3, 4, 5].map((index) => (
      <Castle index={index} />
    ))}
    <Picture name="img_magni" art="lens" left={60} top={view.top + 40} alpha={0} />
  </Component>
);
