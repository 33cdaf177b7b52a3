import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Button,
  Column,
  Component,
  List,
  Picture,
  Popup,
  RedPoint,
  RichText,
  Row,
  Stack,
  Tabs,
  Text,
} from "../kit";

const waits = { c1: { show: ["gift", "sealed"] } };
const isDone = { c1: { show: ["taken", "read"] } };

/** A letter in the list. Its picture tells whether it was read and its gift taken; a row that is done looks worn. */
export const MailItem = (
  <Component as="button" width={576} height={112} controllers={{ c1: ["gift", "taken", "sealed", "read"] }}>
    <Picture art="row" cover at={waits} />
    <Picture art="rowRead" cover at={isDone} />
    <Picture
      art="letterGift"
      left={20}
      top={6}
      width={94}
      height={94}
      at={{ c1: { icon: { taken: "letterOpen", sealed: "letterSealed", read: "letterOpen" } } }}
    />
    <RedPoint visible right={460} top={4} at={waits} />
    <Text
      name="txt_title"
      look="song"
      left={130}
      width={424}
      top={14}
      height={40}
      at={{ c1: { color: { taken: "#8a6f55", read: "#8a6f55" } } }}
    />
    <Text name="txt_time" look="small" left={130} top={58} width={200} height={32} />
    <Text name="txt_day" look="small" align="right" right={26} width={180} top={58} height={32} />
  </Component>
);

/** The pigeon comes with the letters. */
const land: TransitionData = {
  autoPlay: true,
  steps: [
    { at: 0, target: "img_pigeon", what: "alpha", from: 0, to: 0 },
    { at: 240, target: "img_pigeon", what: "alpha", to: 1, duration: 120 },
    {
      at: 240,
      target: "img_pigeon",
      what: "place",
      from: [-170, -110],
      to: [0, 0],
      relative: true,
      duration: 420,
      ease: "quadOut",
    },
    { at: 240, target: "img_pigeon", what: "rotation", from: -14, to: 0, duration: 560, ease: "backOut" },
  ],
};

export default (
  <Popup
    title="郵件"
    close="btn_closeView"
    width={660}
    height={990}
    pad={[66, 26, 60, 26]}
    gap={0}
    controllers={{ ctr_kind: ["daily", "sys"], ctr_state: ["list", "nothing"] }}
    transitions={{ land }}
  >
    <Row height={70} margin={[0, 16, -3, 14]} gap={14}>
      <Tabs controller="ctr_kind" tabs={{ btn_daily: "日常", btn_sys: "系統" }} width={356} />
      <RichText name="txt_count" look="small" align="right" grow={1} wrap={false} />
    </Row>
    <Stack grow={1}>
      <Picture art="shelf" cover />
      <List
        name="list"
        item="MailItem"
        virtual
        scroll="vertical"
        gap={2}
        left={16}
        right={16}
        top={8}
        bottom={8}
        at={{ ctr_state: { show: "list" } }}
      />
      <Column cover center gap={20} at={{ ctr_state: { show: "nothing" } }}>
        <Picture art="letterOpen" width={104} height={104} />
        <Text look="songDark" align="center">
          信匣空空，靜候佳音
        </Text>
      </Column>
    </Stack>
    <Row justify="between" margin={[24, 14, 0, 14]}>
      <Button name="btn_deleteRead" look="paper" width={256}>
        刪除已讀
      </Button>
      <Button name="btn_getAll" width={292}>
        一鍵領取
      </Button>
    </Row>
    <Picture
      name="img_pigeon"
      art="pigeon"
      left={-52}
      top={-128}
      width={190}
      height={180}
      pivot={[0.6, 0.9]}
      touchable={false}
    />
  </Popup>
);
