import {
  AwardList,
  Button,
  CandidateList,
  Column,
  Component,
  JobTabs,
  List,
  Loader,
  Nobody,
  Picture,
  Popup,
  Row,
  SeatList,
  Stack,
  Tabs,
  Text,
  Vignette,
} from "../kit";

const Told = () => (
  <Row height={132} art="inset" pad={[10, 22]}>
    <Text name="txt_des" look="body" wrap lineSpacing={4} valign="middle" grow={1} height={110} />
  </Row>
);

/** The person whom the player has met, at a fork in the road. */
const Met = ({ height }: { height: number }) => (
  <Vignette
    place="crossroads"
    view={[-14, Math.round((height - 460) * 0.6), 580, 470]}
    holder="btn_bossSpine"
    half
    width={552}
    height={height}
  />
);

/** One of two ways to choose from. */
const Signpost = ({ side, index, title }: { side: "Left" | "Right"; index: number; title: string }) => (
  <Component
    as="button"
    name={`btn_handle_${index}`}
    {...(side === "Left" ? { left: 8 } : { right: 8 })}
    bottom={6}
    width={212}
    height={130}
  >
    <Picture art={`signpost${side}`} cover />
    <Text
      name="title"
      look="song"
      size={28}
      align="center"
      {...(side === "Left" ? { left: 30, right: 6 } : { left: 6, right: 30 })}
      top={16}
      height={50}
    >
      {title}
    </Text>
  </Component>
);

/** An event that waits for an answer. */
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

/** All events of the road that wait for an answer. */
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
      <Nobody art="signEvent" at={{ c1: { show: "nothing" } }}>
        一路平安，沒有待處理的事件
      </Nobody>
    </Row>
    <Row height={84} justify="center">
      <Button name="btn_oneKey" at={{ c1: { show: "some" } }}>
        一鍵處理
      </Button>
    </Row>
  </Popup>
);

/** An event that brings something, or one that has turned out well. */
export const PassEventNormal = (
  <Popup titleName="txt_title" title="奇遇" gap={14} controllers={{ c1: ["claim", "outcome"] }}>
    <Met height={300} />
    <Told />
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

/** An event in which the player has to choose one of two ways. */
export const PassEventOption = (
  <Popup titleName="txt_title" title="奇遇" gap={14}>
    <Stack width={552} height={440}>
      <Met height={440} />
      <Signpost side="Left" index={0} title="走官道" />
      <Signpost side="Right" index={1} title="抄近路" />
    </Stack>
    <Told />
    <Row justify="center">
      <Button name="btn_handle_2" look="paper">
        稍後處理
      </Button>
    </Row>
  </Popup>
);

/** A star, lit for each seat that is filled as the event asks. */
export const PassStar = (
  <Component width={44} height={44} controllers={{ c1: ["lit", "unlit"] }}>
    <Picture art="star" cover at={{ c1: { show: "lit" } }} />
    <Picture art="starOff" cover at={{ c1: { show: "unlit" } }} />
  </Component>
);

const Stars = () => (
  <List name="list_star" item="PassStar" layout="row" gap={4} width={240} height={44} align="center" />
);

/** An event in which somebody needs the player's heroes or confidants. */
export const PassEventAppoint = (
  <Popup titleName="txt_title" title="奇遇" gap={12}>
    <Met height={234} />
    <Told />
    <Row justify="center">
      <Text name="txt_des_1" look="song" align="center" width={540} />
    </Row>
    <Row justify="center">
      <Stars />
    </Row>
    <Row height={128} art="insetDark" pad={[8, 0, 0, 0]} justify="center">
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

/** Lets the player choose who goes. */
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
