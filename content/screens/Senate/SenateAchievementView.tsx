import type { TransitionData } from "../../../src/platform/kit/format";
import { ChoiceTab, DeedsDesk, Picture, Place, Scene, Shape, TargetRow } from "../kit";

const edge = "40%";

export const tierTab = <ChoiceTab />;

/** What can be claimed trembles. */
const t_shake: TransitionData = {
  times: -1,
  steps: [
    ...[4, -4, 4, -4, 0].map((x, i) => ({
      at: i * 60,
      target: "txt_desc",
      what: "place" as const,
      to: [x, 0] as [number, number],
      relative: true,
      duration: 60,
    })),
    { at: 1500, target: "txt_desc", what: "alpha", to: 1 },
  ],
};

export const achievementItem = <TargetRow transitions={{ t_shake }} />;

/** How often one was elected, and how far the fame of it reaches. */
export default (
  <Place
    title="元老成就"
    scene={
      <Scene name="senateHall" stands={edge} foot={1024}>
        <Picture name="pointImg" art="gleam" left={325} top={-305} width={100} height={100} />
      </Scene>
    }
  >
    <Shape name="line" fill="#ffe9a8" left={0} top={0} width={100} height={4} touchable={false} />
    <DeedsDesk edge={edge} tab="tierTab" />
  </Place>
);
