import { Component, Loader, Text } from "./elements";
import type { Common } from "./hosts";

const turn = (at: number, to: number, duration: number) => ({
  at,
  what: "rotation" as const,
  to,
  duration,
  ease: "sineInOut",
});

/** The flag of a grade: number in the seal, title on the cloth. The transition "beat" makes it wave. */
export const Flag = (place: Common) => (
  <Component
    width={136}
    height={262}
    touchable={false}
    pivot={[0.5, 0]}
    transitions={{
      beat: {
        times: -1,
        steps: [
          turn(0, 2.4, 420),
          turn(420, -1.6, 520),
          turn(940, 1, 420),
          turn(1360, 0, 380),
          { at: 0, what: "scale", to: [0.95, 1.02], duration: 420, ease: "sineInOut" },
          { at: 420, what: "scale", to: [1, 1], duration: 700, ease: "sineInOut" },
          { at: 2200, what: "rotation", to: 0 },
        ],
      },
    }}
    {...place}
  >
    <Loader name="loader_flag" cover />
    <Text
      name="txt_lvl"
      look="number"
      size={36}
      color="#ffdf7a"
      align="center"
      left={20}
      right={20}
      top={51}
      height={46}
    />
    <Text name="txt_title" look="title" align="center" left={20} right={20} top={122} height={60} />
  </Component>
);
