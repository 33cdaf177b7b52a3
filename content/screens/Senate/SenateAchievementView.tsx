import type { TransitionData } from "../../../src/platform/kit/format";
import { Component, Desk, List, Picture, Place, RedPoint, Scene, Shape, TargetRow, Text } from "../kit";

const edge = "40%";

/** A tier: its name on paper when it is chosen. */
export const tierTab = (
  <Component as="button" width={136} height={76} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <Text
      name="title"
      look="songDark"
      align="center"
      left={8}
      right={8}
      top={8}
      height={48}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={-2} top={-6} />
  </Component>
);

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
    <Desk
      edge={edge}
      pad={[24, 24, 0, 24]}
      head={
        <List
          name="list_tab"
          item="tierTab"
          layout="row"
          selection="single"
          gap={5}
          left={0}
          right={0}
          top={10}
          height={76}
        />
      }
    >
      <List name="list" item="achievementItem" gap={-4} grow={1} virtual scroll="vertical" />
    </Desk>
  </Place>
);
