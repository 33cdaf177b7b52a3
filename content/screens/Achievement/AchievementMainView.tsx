import { ChoiceTab, DeedsDesk, Place, Scene, TargetRow } from "../kit";

const edge = "39%";

export const kindTab = <ChoiceTab signed />;
export const achievementItem = <TargetRow titled />;

/** The player's achievements, by five kinds. */
export default (
  <Place title="成就" tint="Jade" scene={<Scene name="merit" height={640} stands={edge} foot={40} />}>
    <DeedsDesk edge={edge} tab="kindTab" />
  </Place>
);
