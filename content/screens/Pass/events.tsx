import {
  AwardList,
  Button,
  CandidateList,
  Column,
  Component,
  JobTabs,
  List,
  Loader,
  Picture,
  Popup,
  Row,
  SeatList,
  Tabs,
  Text,
  Vignette,
} from "../kit";

const Told = ({ height = 190 }: { height?: number }) => (
  <Row height={height} art="inset" pad={[14, 22]} grow={1}>
    <Text name="txt_des" look="body" wrap lineSpacing={6} valign="middle" grow={1} height={height - 30} />
  </Row>
);

/** Whoever was met, on the way. */
const Met = () => (
  <Vignette place="moonGate" view={[-118, -318, 500, 1083]} holder="btn_bossSpine" height={312} />
);

/** One that waits for an answer. */
export const PassEventItem = (
  <Component width={540} height={112}>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 4, 18]} gap={14}>
      <Loader name="icon" width={72} height={72} />
      <Column grow={1} gap={2}>
        <Text name="title" look="heading" size={28} />
        <Text name="txt_time" look="small" />
      </Column>
      <Button name="btn_handle" look="jade" small>
        處理
      </Button>
    </Row>
  </Component>
);

/** What was met on the way and waits for an answer. */
export const PassEvent = (
  <Popup title="奇遇" gap={14} controllers={{ c1: ["some", "nothing"] }}>
    <Row justify="center">
      <Text name="txt_count" look="song" align="center" width={420} />
    </Row>
    <Row height={560} art="inset" pad={[10, 0]} justify="center">
      <List
        name="list_show"
        item="PassEventItem"
        virtual
        scroll="vertical"
        gap={8}
        width={540}
        height={540}
      />
      <Row cover justify="center" touchable={false} at={{ c1: { show: "nothing" } }}>
        <Text look="small" align="center" fit="both">
          一路平安，沒有待處理的事件
        </Text>
      </Row>
    </Row>
    <Row height={84} justify="center">
      <Button name="btn_oneKey" at={{ c1: { show: "some" } }}>
        一鍵處理
      </Button>
    </Row>
  </Popup>
);

/** Something is found, or has turned out well. */
export const PassEventNormal = (
  <Popup titleName="txt_title" title="奇遇" gap={14} controllers={{ c1: ["claim", "outcome"] }}>
    <Row>
      <Told />
    </Row>
    <Row height={150}>
      <AwardList name="list_reward" item="UILibNew/GridItem" left={20} right={20} top={6} bottom={0} />
    </Row>
    <Row height={84} justify="center" gap={44}>
      <Button name="btn_cancel" look="paper" at={{ c1: { show: "claim" } }}>
        稍後
      </Button>
      <Button name="btn_sure" at={{ c1: { show: "claim" } }}>
        領取
      </Button>
    </Row>
  </Popup>
);

/** Somebody asks for a decision. */
export const PassEventOption = (
  <Popup titleName="txt_title" title="奇遇" gap={16}>
    <Row gap={14}>
      <Met />
      <Told height={300} />
    </Row>
    <Column gap={10} align="center">
      <Button name="btn_handle_0" width={420}>
        走官道
      </Button>
      <Button name="btn_handle_1" look="jade" width={420}>
        抄近路
      </Button>
      <Button name="btn_handle_2" look="paper" width={420}>
        稍後處理
      </Button>
    </Column>
  </Popup>
);

/** Lit for each seat that is filled as it was asked for. */
export const PassStar = (
  <Component width={44} height={44} controllers={{ c1: ["lit", "unlit"] }}>
    <Picture art="star" cover at={{ c1: { show: "lit" } }} />
    <Picture art="starOff" cover at={{ c1: { show: "unlit" } }} />
  </Component>
);

const Stars = () => (
  <List name="list_star" item="PassStar" layout="row" gap={4} width={240} height={44} align="center" />
);

/** Somebody needs people of the player's. */
export const PassEventAppoint = (
  <Popup titleName="txt_title" title="奇遇" gap={12}>
    <Row gap={14}>
      <Met />
      <Told height={300} />
    </Row>
    <Row justify="center">
      <Text name="txt_des_1" look="song" align="center" width={540} />
    </Row>
    <Row justify="center">
      <Stars />
    </Row>
    <Row height={136} art="insetDark" pad={[8, 0, 0, 0]} justify="center">
      <SeatList name="list_appoint" width={512} scroll="none" align="center" />
    </Row>
    <Row justify="center" gap={44}>
      <Button name="btn_cancel" look="paper">
        稍後
      </Button>
      <Button name="btn_sure">出發</Button>
    </Row>
  </Popup>
);

/** The choice of who goes. */
export const PassAppoint = (
  <Popup title="委任" width={700} height={980} gap={8} controllers={{ c1: ["servant", "bosom"] }}>
    <Row justify="center">
      <Text name="txt_des_1" look="song" align="center" width={540} />
    </Row>
    <Row justify="center">
      <Stars />
    </Row>
    <Row height={136} art="insetDark" pad={[8, 0, 0, 0]} justify="center">
      <SeatList name="list_appoint" width={512} scroll="none" align="center" />
    </Row>
    <Row justify="center">
      <Tabs controller="c1" tabs={{ btn_servant: "英雄", btn_bosom: "貴族" }} width={360} />
    </Row>
    <Row justify="center">
      <JobTabs />
    </Row>
    <Row flow="stack" grow={1} art="inset">
      <CandidateList align="center" left={14} right={14} top={8} bottom={8} />
    </Row>
    <Row justify="center" gap={44}>
      <Button name="btn_oneKey" look="jade">
        一鍵選擇
      </Button>
      <Button name="btn_appoint">委任</Button>
    </Row>
  </Popup>
);
