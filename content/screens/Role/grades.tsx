import {
  Button,
  ClosingHint,
  Component,
  List,
  Loader,
  Picture,
  Progress,
  RichText,
  Row,
  Text,
  Use,
} from "../kit";
import { Flag } from "../kit/grades";
import type { Common } from "../kit/hosts";

/** What has to be done for the next grade. */
export const RoleUpLvlItem = (
  <Component
    width={702}
    height={98}
    controllers={{ state: ["doing", "done"] }}
    transitions={{
      stamp: {
        steps: [
          { at: 0, target: "img_done", what: "alpha", to: 0 },
          { at: 240, target: "img_done", what: "alpha", to: 1, duration: 60 },
          {
            at: 240,
            target: "img_done",
            what: "scale",
            from: [1.5, 1.5],
            to: [1, 1],
            duration: 140,
            ease: "quadIn",
          },
        ],
      },
    }}
  >
    <Picture art="row" cover at={{ state: { show: "doing" } }} />
    <Picture art="rowMine" cover at={{ state: { show: "done" } }} />
    <Text name="txt_desc" look="song" left={30} top={10} width={480} height={36} />
    <Progress name="pro_bar" look="jade" left={28} top={50} width={420} />
    <Picture
      name="img_done"
      art="gradeDone"
      right={30}
      top={6}
      pivot={[0.5, 0.5]}
      at={{ state: { show: "done" } }}
    />
    <Button name="btn_go" look="jade" small right={22} top={13} width={150} at={{ state: { show: "doing" } }}>
      前往
    </Button>
  </Component>
);

/** A benefit of a grade. */
export const RolePreviewInfoItem = (
  <Component width={400} height={40} controllers={{ gain: ["plain", "item"] }}>
    <Text name="txt_label" look="onDarkSmall" left={4} top={4} width={204} height={32} />
    <Loader name="loader_icon" left={210} top={1} width={38} height={38} at={{ gain: { show: "item" } }} />
    <RichText
      name="txt_value"
      look="number"
      wrap={false}
      left={214}
      top={3}
      width={140}
      height={34}
      at={{ gain: { move: { item: [38, 0] } } }}
    />
  </Component>
);

const Benefits = (props: Common) => (
  <List
    name="list"
    item="RolePreviewInfoItem"
    gap={2}
    scroll="vertical"
    width={400}
    height={252}
    {...props}
  />
);

/** The next grade: what it gives at once, what it brings and opens. */
export const RolePreviewItem2 = (
  <Component width={702} height={258}>
    <Picture art="insetDark" cover />
    <Use name="item_reward" item="UILibNew/GridItem_row" left={108} top={18} />
    <Text
      name="txt_unlock"
      look="onDarkSmall"
      wrap
      align="center"
      left={16}
      top={110}
      width={264}
      height={140}
    />
    <Benefits left={292} top={4} />
  </Component>
);

/** A grade in the list of all grades. */
export const RolePreviewItem = (
  <Component width={572} height={496}>
    <Picture art="insetDark" cover />
    <Flag name="comp_flag" left={12} top={10} />
    <Benefits left={160} top={18} />
    <Row
      name="group_reward"
      left={20}
      right={20}
      top={284}
      height={84}
      art="plaque"
      pad={[0, 30, 8, 30]}
      gap={10}
    >
      <Text look="onDarkSmall" width={96}>
        晉升獎勵
      </Text>
      <Loader name="loader_reward" width={56} height={56} />
      <Text name="txt_reward" look="onDark" grow={1} />
      <Text name="txt_count" look="number" size={30} color="#ffdf7a" align="right" width={100} />
    </Row>
    <Text name="txt_unlock" look="onDark" wrap align="center" left={20} right={20} top={372} height={110} />
  </Component>
);

/** A benefit, before and after the promotion. */
export const RoleUpLvlSucceedItem = (
  <Component width={560} height={44} controllers={{ gain: ["plain", "item"] }}>
    <Text name="txt_label" look="onDarkSmall" left={24} top={6} width={200} height={32} />
    <Loader name="loader_icon" left={218} top={3} width={38} height={38} at={{ gain: { show: "item" } }} />
    <RichText
      name="txt_before"
      look="number"
      wrap={false}
      align="center"
      left={256}
      top={5}
      width={110}
      height={34}
    />
    <Picture art="better" left={376} top={6} />
    <RichText
      name="txt_now"
      look="number"
      wrap={false}
      align="center"
      left={424}
      top={5}
      width={112}
      height={34}
    />
  </Component>
);

/** The message that a task for the next grade is done. */
export const RoleTaskComplete = (
  <Component width={640} height={96} touchable={false}>
    <Picture art="toast" cover />
    <Row cover center pad={[0, 0, 8, 0]}>
      <Text look="onPicture" size={28} align="center" width={420}>
        晉升任務已完成
      </Text>
    </Row>
  </Component>
);

/** The player has reached a new grade, and stands in the light between the old one and the new one. */
export const RoleUpLvlSucceed2 = (
  <Component
    panel="popup"
    width={640}
    height={900}
    opaque
    transitions={{
      enter: {
        steps: [
          {
            at: 0,
            target: "img_risen",
            what: "scale",
            from: [0.3, 0.3],
            to: [1, 1],
            duration: 420,
            ease: "backOut",
          },
          { at: 0, target: "comp_flag", what: "alpha", to: 0 },
          { at: 0, target: "comp_steps", what: "alpha", to: 0 },
          { at: 0, target: "comp_gains", what: "alpha", to: 0 },
          { at: 350, target: "comp_flag", what: "alpha", to: 1, duration: 120 },
          {
            at: 350,
            target: "comp_flag",
            what: "scale",
            from: [1, 0.1],
            to: [1, 1],
            duration: 420,
            ease: "backOut",
          },
          { at: 650, target: "comp_steps", what: "alpha", to: 1, duration: 80 },
          {
            at: 650,
            target: "comp_steps",
            what: "scale",
            from: [1.3, 1.3],
            to: [1, 1],
            duration: 160,
            ease: "quadIn",
          },
          { at: 850, target: "comp_gains", what: "alpha", to: 1, duration: 200 },
        ],
      },
    }}
  >
    <Component name="comp_effect" left={320} top={270} width={1} height={1} touchable={false} />
    <Flag name="comp_old" left={44} top={120} />
    <Flag name="comp_flag" right={44} top={120} />
    <Component name="comp_me" left={200} top={90} width={240} height={372} touchable={false} />
    <Picture name="img_risen" art="risen" left={100} top={-18} pivot={[0.5, 0.5]} />
    <Component name="comp_steps" left={140} right={140} top={456} height={84} pivot={[0.5, 0.5]}>
      <Row cover art="plaque" center gap={20} pad={[0, 20, 8, 20]}>
        <Text name="txt_from" look="number" size={38} align="right" width={80} />
        <Picture art="better" />
        <Text name="txt_to" look="number" size={46} color="#ffdf7a" width={80} />
      </Row>
    </Component>
    <Component name="comp_gains" left={40} right={40} top={552} height={290} art="insetDark" pad={[12, 0]}>
      <List name="list" item="RoleUpLvlSucceedItem" scroll="vertical" width={560} grow={1} />
    </Component>
    <ClosingHint bottom={-16} />
  </Component>
);
