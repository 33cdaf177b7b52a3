import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { houseFrame, inTown, sites } from "../../art/places/inspectedTown";
import modules from "../../tables/CMercyBuilding.json";
import { Component, Entrance, inScene, Loader, Picture, sway } from "../kit";

/** Where the boards hang, in pixels of the painting; by the number of the module. */
const boards: Record<number, { sign: string; x: number; y: number }> = {
  1: { sign: "Study", x: 146, y: 757 },
  2: { sign: "Port", x: 646, y: 1103 },
  3: { sign: "Work", x: 640, y: 749 },
  4: { sign: "Farm", x: 112, y: 1037 },
  5: { sign: "Walls", x: 424, y: 631 },
};
const [WIDE, HIGH] = [200, 190];

const swing = (at: number, to: number): TransitionStep => ({ at, what: "rotation", to, duration: 70 });

/** The board of a place shakes now and then while something can be done there. */
const t1: TransitionData = {
  times: -1,
  steps: [swing(0, 4), swing(70, -4), swing(140, 3), swing(210, -2), swing(280, 0), swing(1500, 0)],
};

const drift = (target: string, from: number, to: number, duration: number): TransitionStep => ({
  ...{ at: 0, target, what: "place", from: [from, 0], to: [to, 0], relative: true, duration },
});

/** Shadows of clouds cross the town; the clouds themselves hardly move. */
const shadows: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: ["img_shade0", "img_shade1"].flatMap((target) => [
    drift(target, 0, 1300, 60_000),
    { at: 60_000, target, what: "place", to: [0, 0], relative: true },
  ]),
};
const clouds: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [0, 1, 2].flatMap((i) => [
    { ...drift(`img_cloud${i}`, 0, 24 + i * 14, 15_000), ease: "sineInOut" },
    { ...drift(`img_cloud${i}`, 24 + i * 14, 0, 15_000), at: 15_000, ease: "sineInOut" },
  ]),
};

const nearness = (module: number) => (sites[module]?.x ?? 0) + (sites[module]?.y ?? 0);
const fromFar = [1, 2, 3, 4, 5].sort((a, b) => nearness(a) - nearness(b));

/** The town on a windy forenoon. What stands in it belongs to places of the painting. */
export const Scene_Town = (
  <Component
    width={750}
    height={1334}
    opaque
    transitions={{
      ...{ shadows, clouds },
      kite0: sway("img_kite0", 4, 2100),
      kite1: sway("img_kite1", 4, 1700),
      boat: sway("img_boat", 3, 1900),
    }}
  >
    <Loader
      name="loader_bg"
      art="resource/assets/image/bigBg/shi_cha_bg.jpg"
      {...inScene(0, 0, 750, 1624)}
      touchable={false}
    />
    {fromFar.map((module) => {
      const { x, y } = sites[module] ?? { x: 0, y: 0 };
      const [left, top] = inTown(x, y);
      return (
        <Loader
          name={`loader_house_${module}`}
          {...inScene(left - houseFrame.x, top - houseFrame.y, houseFrame.width, houseFrame.height)}
          touchable={false}
        />
      );
    })}
    <Loader
      name="img_boat"
      art="resource/assets/image/place/riverOuting.png"
      {...inScene(336, 1062, 190, 180)}
      pivot={[0.5, 0.8]}
      touchable={false}
    />
    <Component name="comp_people" {...inScene(0, 0, 750, 1624)} touchable={false} />
    <Picture name="img_shade0" art="cloudShade" {...inScene(-500, 760, 420, 190)} touchable={false} />
    <Picture name="img_shade1" art="cloudShade" {...inScene(-260, 1040, 420, 190)} touchable={false} />
    {[
      [-60, 262],
      [212, 230],
      [560, 258],
    ].map(([x = 0, y = 0], i) => (
      <Picture name={`img_cloud${i}`} art="skyCloud" {...inScene(x, y, 230, 112)} touchable={false} />
    ))}
    <Picture
      name="img_kite0"
      art="kiteRed"
      {...inScene(506, 323, 200, 480)}
      pivot={[0.18, 0.99]}
      touchable={false}
    />
    <Picture
      name="img_kite1"
      art="kiteGreen"
      {...inScene(26, 345, 206, 460)}
      pivot={[0.97, 0.99]}
      touchable={false}
    />
    {fromFar.map((module) => (
      <Entrance
        name={`btn_type_${module}`}
        title={modules.find(({ id }) => id === module)?.building ?? ""}
        {...(boards[module] as (typeof boards)[number])}
        wide={WIDE}
        high={HIGH}
        pivot={[0.5, HIGH / (HIGH + 31)]}
        transitions={{ t1 }}
      >
        {[0, 1, 2, 3, 4].map((i) => (
          <Picture name={`img_lamp${i}`} art="visitLamp" left={82 + i * 19} top={HIGH + 20} visible={false} />
        ))}
      </Entrance>
    ))}
  </Component>
);
