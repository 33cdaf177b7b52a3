import type { TransitionData } from "../../../src/platform/kit/format";
import { Component, Loader, Picture, Text } from "../kit";

/** It can hardly wait. */
const wobble: TransitionData = {
  times: -1,
  steps: [0, 1, 2, 3, 4].map((i) => ({
    at: i * 110,
    target: "loader_egg",
    what: "rotation" as const,
    to: [7, -7, 5, -4, 0][i],
    duration: i === 4 ? 900 : 110,
    ease: "sineInOut" as const,
  })),
};

/** What the ship has brought home. */
export default (
  <Component panel="popup" width={750} height={700} transitions={{ t0: wobble }}>
    <Loader art="resource/assets/image/place/boatman.png" left={20} top={0} width={710} height={560} />
    <Component
      as="button"
      name="loader_egg"
      left={386}
      top={214}
      width={220}
      height={260}
      pivot={[0.5, 0.95]}
    >
      <Picture art="lacquerEgg" cover />
    </Component>
    <Component name="btn_effect" left={386} top={214} width={220} height={248} touchable={false} />
    <Text
      name="txt_des"
      look="onPicture"
      size={32}
      align="center"
      wrap
      left={60}
      right={60}
      top={590}
      height={90}
    />
  </Component>
);
