import { Desk, Loader, Place, Rows, Scene, TargetRow } from "../kit";

const edge = "40%";

export const achievementItem = <TargetRow titled />;

/** The player's achievements as a gaoler; the turnkey keeps the tally in chalk. */
export default (
  <Place
    title="大牢成就"
    tint="Ash"
    scene={
      <Scene name="tallyWall" height={700} stands={edge} foot={20}>
        {[0, 1, 2, 3].map((i) => (
          <Loader
            name={`loader_tally${i}`}
            left={64 + i * 102}
            top={-247}
            width={96}
            height={96}
            touchable={false}
          />
        ))}
      </Scene>
    }
  >
    <Desk edge={edge} pad={[24, 24, 0, 24]}>
      <Rows item="achievementItem" gap={-4} grow={1} />
    </Desk>
  </Place>
);
