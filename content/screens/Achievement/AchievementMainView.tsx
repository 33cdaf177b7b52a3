import { Component, Desk, List, Loader, Picture, Place, RedPoint, Scene, TargetRow, Text } from "../kit";

const edge = "39%";

/** A kind of deeds: its sign and name, on paper when it is chosen. */
export const kindTab = (
  <Component as="button" width={136} height={76} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={12} top={10} width={44} height={44} />
    <Text
      name="title"
      look="songDark"
      left={58}
      right={8}
      top={8}
      height={48}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={-2} top={-6} />
  </Component>
);

export const achievementItem = <TargetRow titled />;

/** What one has done in a life, by five kinds. */
export default (
  <Place title="成就" tint="Jade" scene={<Scene name="merit" height={560} stands={edge} foot={40} />}>
    <Desk
      edge={edge}
      pad={[24, 24, 0, 24]}
      head={
        <List
          name="list_tab"
          item="kindTab"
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
