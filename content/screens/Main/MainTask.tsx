import { Column, Component, List, Loader, Picture, RichText, Row, Text, Use } from "../kit";

const width = 400;

/** One task, with the way to it or its reward. */
export const TaskDetailsItem = (
  <Component as="button" width={width - 16} height={82} controllers={{ c1: ["main", "branch"] }} opaque>
    <Component name="img_bg" cover controllers={{ c2: ["main", "branch"] }}>
      <Picture art="rowOn" cover at={{ c2: { show: "main" } }} />
      <Picture art="row" cover at={{ c2: { show: "branch" } }} />
    </Component>
    <Row cover pad={[6, 12, 8, 14]} gap={8}>
      <Row flow="stack" width={46} height={46}>
        <Picture art="tabTasks" width={46} height={46} at={{ c1: { show: "main" } }} />
        <Loader name="loader_flag" width={46} height={46} at={{ c1: { show: "branch" } }} />
      </Row>
      <RichText name="txt_desc" look="small" size={20} color="#3d2115" grow={1} height={62} />
      <Row flow="stack" width={90} height={50}>
        <Use name="btn_taskGet" item="UILibNew/button_gold_small" width={90} height={48} fontSize={20}>
          領取
        </Use>
        <Use
          name="btn_taskGoto"
          item="UILibNew/button_jade_small"
          width={90}
          height={48}
          fontSize={20}
          touchable={false}
        >
          前往
        </Use>
      </Row>
    </Row>
    <Component
      as="button"
      name="btn_taskMain"
      left={-4}
      top={-6}
      width={40}
      height={40}
      at={{ c1: { show: "main" } }}
    >
      <Picture art="arrowUp" cover />
    </Component>
  </Component>
);

/** The main tasks pass by in the upper row, the others stand below. */
export const TaskDetails = (
  <Component width={width} height={400} clip opaque>
    <Picture art="cardDark" cover />
    <Column cover pad={[10, 8, 12, 8]} gap={8}>
      <Row name="group_mainTask" height={82}>
        <Use name="com_mainTask" item="TaskDetailsItem" left={0} top={0} />
        <Use name="com_mainTask2" item="TaskDetailsItem" left={width - 16} top={0} />
      </Row>
      <List name="list" item="TaskDetailsItem" virtual scroll="vertical" gap={6} grow={1} />
    </Column>
  </Component>
);

/** The strip with the current task; its scroll end unfolds the list over it. */
export default (
  <Component width={width + 50} height={400} controllers={{ crtl_taskDetails: ["folded", "unfolded"] }}>
    <Component
      name="com_task1"
      left={0}
      bottom={0}
      width={width + 50}
      height={88}
      controllers={{ c2: ["strip", "list"] }}
    >
      <Component name="taskComBg" left={0} top={0} width={width} height={88} opaque>
        <Picture art="taskScroll" cover />
      </Component>
      <Text name="txt_doc" look="body" size={22} left={30} top={8} width={width - 60} height={36} />
      <Text name="txt_step" look="good" size={20} left={30} top={44} width={width - 60} height={30} />
      <Component as="button" name="com_task" left={width - 10} top={12} width={60} height={64}>
        <Picture art="sideTabOn" cover />
        <Picture
          name="img_rotate"
          art="arrowUp"
          left={12}
          top={12}
          width={36}
          height={36}
          pivot={[0.5, 0.5]}
        />
      </Component>
    </Component>
    <Component name="com_effect" left={0} bottom={0} width={width} height={88} touchable={false} />
    <Component name="com_finger" left={width / 2} bottom={44} width={1} height={1} touchable={false} />
    <Use
      name="com_taskDetails"
      item="TaskDetails"
      left={0}
      bottom={0}
      visible={false}
      at={{ crtl_taskDetails: { move: { folded: [-width, 0] }, tween: 200 } }}
    />
  </Component>
);
