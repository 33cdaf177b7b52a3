import { Desk, List, Place, Scene, TargetRow } from "../kit";

const edge = "40%";

export const achievementItem = <TargetRow titled />;

/** What a gaoler has done. */
export default (
  <Place title="大牢成就" tint="Ash" scene={<Scene name="jailByNight" stands={edge} foot={780} />}>
    <Desk edge={edge} pad={[24, 24, 0, 24]}>
      <List name="list" item="achievementItem" gap={-4} grow={1} virtual scroll="vertical" selection="none" />
    </Desk>
  </Place>
);
