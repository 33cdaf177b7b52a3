import { Button, Column, Component, List, Loader, Picture, RichText, Row, Text, Use } from "../kit";

const width = 404;
const sheet = 92;
const unfolded = 452;
const inner = width - 48;

/** One task, with the way to it or its reward. */
export const TaskDetailsItem = (
  <Component
    as="button"
    width={inner}
    height={84}
    controllers={{ c1: ["main", "branch"], state: ["doing", "complete"] }}
    opaque
  >
    <Component name="img_bg" cover controllers={{ c2: ["main", "branch"] }} at={{ state: { show: "doing" } }}>
      <Picture art="rowOn" cover at={{ c2: { show: "main" } }} />
      <Picture art="row" cover at={{ c2: { show: "branch" } }} />
    </Component>
    <Picture art="rowMine" cover at={{ state: { show: "complete" } }} />
    <Row cover pad={[4, 10, 10, 12]} gap={8}>
      <Row flow="stack" width={46} height={46}>
        <Picture art="tabTasks" width={46} height={46} at={{ c1: { show: "main" } }} />
        <Loader name="loader_flag" width={46} height={46} at={{ c1: { show: "branch" } }} />
      </Row>
      <RichText
        name="txt_desc"
        look="song"
        size={22}
        lineSpacing={-4}
        fit="shrink"
        valign="middle"
        grow={1}
        height={56}
      />
      <Row flow="stack" width={92} height={64}>
        <Button name="btn_taskGet" look="jade" small width={92} fontSize={22} touchable={false}>
          領取
        </Button>
        <Button name="btn_taskGoto" look="paper" small width={92} fontSize={22} touchable={false}>
          前往
        </Button>
      </Row>
    </Row>
    <Component
      as="button"
      name="btn_taskMain"
      left={2}
      top={-6}
      width={36}
      height={36}
      at={{ c1: { show: "main" } }}
    >
      <Picture art="arrowUp" cover />
    </Component>
  </Component>
);

/** The main tasks pass by in the upper row, the others stand below. */
export const TaskDetails = (
  <Component width={width} height={unfolded} opaque>
    <Picture art="taskSheet" cover />
    <Column left={24} top={20} width={inner} height={unfolded - 44} gap={8}>
      <Component name="com_passing" height={88} clip>
        <Row name="group_mainTask" left={0} top={4} width={inner * 2} height={84}>
          <Use name="com_mainTask" item="TaskDetailsItem" left={0} top={0} />
          <Use name="com_mainTask2" item="TaskDetailsItem" left={inner} top={0} />
        </Row>
      </Component>
      <List name="list" item="TaskDetailsItem" virtual scroll="vertical" gap={6} grow={1} />
    </Column>
  </Component>
);

/** The sheet with the current task; its tab unrolls the list of all. */
export default (
  <Component width={width} height={unfolded + 30} controllers={{ crtl_taskDetails: ["folded", "unfolded"] }}>
    <Component
      name="com_task1"
      left={0}
      bottom={0}
      width={width}
      height={sheet}
      controllers={{ c2: ["strip", "list"] }}
    >
      <Component name="taskComBg" cover opaque controllers={{ state: ["doing", "complete"] }}>
        <Picture art="taskSheet" cover at={{ state: { show: "doing" } }} />
        <Picture art="taskSheetDone" cover at={{ state: { show: "complete" } }} />
        <Picture art="income" right={22} top={16} width={50} height={50} at={{ state: { show: "doing" } }} />
        <Picture art="rewardGift" right={20} top={14} at={{ state: { show: "complete" } }} />
        <Text
          look="song"
          size={24}
          color="#a8401c"
          align="right"
          right={88}
          top={43}
          width={120}
          at={{ state: { show: "complete" } }}
        >
          領取獎勵
        </Text>
      </Component>
      <Text
        name="txt_doc"
        look="song"
        size={26}
        fit="shrink"
        left={32}
        top={10}
        width={width - 116}
        height={34}
      />
      <Text name="txt_step" look="good" size={24} fit="both" left={32} top={43} />
      <Use
        name="com_task"
        item="foldButton"
        left={330}
        top={-26}
        at={{ c2: { move: { list: [0, sheet - unfolded] }, tween: 200 } }}
      />
    </Component>
    <Component name="com_effect" left={0} bottom={0} width={width} height={sheet} touchable={false} />
    <Component name="com_finger" left={356} bottom={44} width={1} height={1} touchable={false} />
    <Use
      name="com_taskDetails"
      item="TaskDetails"
      left={0}
      bottom={0}
      pivot={[0.5, 1]}
      visible={false}
      at={{ crtl_taskDetails: { scale: { folded: [1, 0.2] }, tween: 200 } }}
    />
  </Component>
);
