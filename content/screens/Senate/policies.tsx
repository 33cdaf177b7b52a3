import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  ClosingHint,
  Column,
  Component,
  Cost,
  Field,
  List,
  Picture,
  Popup,
  RichText,
  RoundButton,
  Row,
  Rows,
  Stack,
  Text,
} from "../kit";
import { popIn } from "../kit/motion";
import { SenatorName, SenatorTitle, StageOf } from "../kit/senate";

const whole = { width: screen.width, height: screen.height, opaque: true, clip: true } as const;

/** A senator answers a petition. */
export const SenateVishView = (
  <Component panel="screen" {...whole}>
    <StageOf scene="senateSeat" edge={318} soles={76} />
    <Component name="btn_next" cover opaque />
    <Row left={45} top={64} width={660} height={116} art="card" center pad={[0, 36, 8, 36]} touchable={false}>
      <Text name="txt_talk" look="song" size={30} align="center" grow={1} wrap />
    </Row>
    <SenatorName left={115} bottom={262} />
    <Row left={0} right={0} bottom={150} height={64} justify="center" gap={24}>
      <Cost name="costAward" />
      <Cost name="costAward2" />
    </Row>
    <ClosingHint visible bottom={64} touchable={false} />
  </Component>
);

/** A senator has been elected, and the town celebrates. */
export const SenateNewTiltleView = (
  <Component panel="screen" {...whole} transitions={{ enter: popIn("img_writing", 420) }}>
    <StageOf scene="proclamation" edge={400} soles={0} />
    <Picture name="img_writing" art="elected" left={155} top={44} pivot={[0.5, 0.5]} touchable={false} />
    <SenatorTitle left={235} top={152} />
    <SenatorName left={115} bottom={300} />
    <Row left={0} right={0} bottom={150} justify="center">
      <Button name="btn_goto" width={260}>
        前往
      </Button>
    </Row>
    <ClosingHint bottom={70} />
  </Component>
);

/** What a proclamation has brought. */
export const recordItem = (
  <Component width={592} height={70}>
    <RichText name="txt_des" look="body" size={26} wrap={false} left={14} top={14} width={420} height={38} />
    <Text name="txt_time" look="small" align="right" right={14} top={16} width={140} height={34} />
    <Picture name="img_tail" art="divider" left={60} right={60} bottom={-12} />
  </Component>
);

/** Lets a senator proclaim a policy. */
export const GuoceAlertView = (
  <Popup
    title="頒布國策"
    width={700}
    gap={14}
    pad={[70, 40, 40, 40]}
    close="btn_closeView"
    controllers={{ c1: ["list", "nothing"] }}
  >
    <Row height={52}>
      <RichText name="txt_count" look="body" align="center" wrap={false} grow={1} height={40} />
      <RoundButton name="btn_Tips" sign="help" width={52} height={52} />
    </Row>
    <Field name="txt_zc" maxLength={40} />
    <Column art="inset" height={250} pad={14}>
      <Stack grow={1}>
        <Rows name="list_record" item="recordItem" cover at={{ c1: { show: "list" } }} gap={0} />
        <Column cover center touchable={false} at={{ c1: { show: "nothing" } }}>
          <Text look="small" align="center" width={460}>
            尚未頒布過國策
          </Text>
        </Column>
      </Stack>
    </Column>
    <Row justify="center" gap={48}>
      <Button name="btn_cancel" look="paper">
        取消
      </Button>
      <Button name="btn_confirm">頒布</Button>
    </Row>
    <Component name="btn_closeTips" cover opaque visible={false} />
    <Row
      name="group_tips"
      left={60}
      right={60}
      top={128}
      height={136}
      art="tooltip"
      pad={[0, 32]}
      visible={false}
      touchable={false}
    >
      <Text name="txt_desc" look="onDark" align="center" wrap grow={1} />
    </Row>
  </Popup>
);

/** A title that flies in beside its bearer. */
export const titleItem = (
  <Component width={280} height={64}>
    <SenatorTitle left={0} top={4} />
  </Component>
);

/** A cheer of the crowd that flies by. */
export const SenateTxtItem = (
  <Component as="label" width={420} height={48} touchable={false}>
    <Text name="title" look="number" size={30} color="#fff6dc" fit="both" left={0} top={4} />
  </Component>
);

const shine: TransitionData = popIn("comp_declaration", 360);

/** A policy is proclaimed before everybody. */
export const SenateZCView = (
  <Component panel="screen" {...whole} transitions={{ t0: shine }}>
    <StageOf scene="proclamation" edge={420} soles={0}>
      <Component name="comp_txt" left={0} right={0} top={110} height={350} touchable={false} />
    </StageOf>
    <Component name="comp_zs" cover touchable={false} />
    <List
      name="list_title"
      item="titleItem"
      layout="column"
      scroll="vertical"
      selection="none"
      left={16}
      top="38%"
      width={280}
      height={200}
      touchable={false}
    />
    <SenatorName left={115} bottom={326} />
    <Component
      name="comp_declaration"
      left={30}
      bottom={152}
      width={690}
      height={172}
      pivot={[0.5, 0.5]}
      touchable={false}
    >
      <Picture art="declaration" cover />
      <Row cover pad={[0, 64, 14, 64]}>
        <Text name="txt_zc" look="body" size={30} color="#8a2418" align="center" wrap grow={1} />
      </Row>
    </Component>
    <Row left={0} right={0} bottom={0} height={138} pad={[20, 22, 0, 24]} gap={16}>
      <Picture art="foot" left={0} bottom={0} />
      <Row art="field" height={72} pad={[4, 20]} grow={1}>
        <Text name="txt_input" look="body" grow={1} />
      </Row>
      <Button name="btn_send" width={210}>
        發送
      </Button>
    </Row>
    <Row name="group_up" right={18} top={30}>
      <Button name="btn_skip" look="paper" small width={120}>
        跳過
      </Button>
    </Row>
  </Component>
);
