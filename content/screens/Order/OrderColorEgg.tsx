import type { TransitionData } from "../../../src/platform/kit/format";
import { Component, Loader, Picture, Row, Text } from "../kit";

/** The egg wobbles once in a while, as if it were about to open. */
const wobble: TransitionData = {
  times: -1,
  steps: [
    ...[7, -7, 5, -4, 0].map((to, i) => ({
      at: i * 110,
      target: "loader_egg",
      what: "rotation" as const,
      to,
      duration: 110,
      ease: "sineInOut" as const,
    })),
    { at: 1600, target: "loader_egg", what: "rotation", to: 0 },
  ],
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
    <Row name="group_des" left={60} top={584} width={630} height={64} art="chip" pad={[0, 24, 5, 24]}>
      <Text name="txt_des" look="onPicture" size={30} align="center" grow={1} />
    </Row>
  </Component>
);
