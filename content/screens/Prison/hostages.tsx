import {
  Button,
  Column,
  Component,
  Cost,
  List,
  Loader,
  Nobody,
  Picture,
  Popup,
  RichText,
  RoundButton,
  Row,
  Spring,
  Tabs,
  Text,
  Use,
} from "../kit";
import type { Common } from "../kit/hosts";

const row = { width: 652, height: 136 } as const;

const Heads = (place: Common) => (
  <Row art="inset" height={150} pad={[10, 20]} {...place}>
    <List
      name="list"
      item="UILibNew/HeadItem_1"
      layout="row"
      scroll="horizontal"
      virtual
      selection="none"
      gap={18}
      grow={1}
      height={126}
    />
  </Row>
);

/** Offers captives for a ransom to those from whom they were taken. */
export const PrisonHostageView = (
  <Popup title="索要贖金" width={640} gap={18}>
    <Heads />
    <Text name="txt_desc" look="body" align="center" wrap height={72} />
    <Row justify="center">
      <Cost name="cost" touchable={false} />
    </Row>
    <Row justify="center" gap={24}>
      <Button name="btn_cancel" look="paper" width={200}>
        取消
      </Button>
      <Button name="btn_confirm" width={230}>
        索要
      </Button>
    </Row>
  </Popup>
);

/** A captive for whom a ransom is wanted. */
export const hostageItem = (
  <Component {...row}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={20} top={10} touchable={false} />
    <Text name="txt_owner" size={26} left={132} top={16} width={222} height={36}>
      原主人：沈萬三
    </Text>
    <Row left={128} top={58} width={180} height={48} gap={6}>
      <Loader name="loader_price" width={44} height={44} />
      <Text name="txt_price" look="heading" size={28} grow={1}>
        240
      </Text>
    </Row>
    <Column name="group_time" left={360} top={24} width={130} gap={2}>
      <Text look="small" align="center" height={30}>
        等待贖金
      </Text>
      <Text name="txt_time" look="song" size={26} align="center" height={36}>
        23:59:59
      </Text>
    </Column>
    <Picture name="img_free" art="stampFree" left={362} top={24} />
    <Picture name="img_lost" art="stampLost" left={362} top={24} />
    <Button name="btn_get" look="jade" small right={20} top={32} width={140}>
      領取
    </Button>
    <Picture name="img_had" art="had" right={28} top={24} />
  </Component>
);

const pending = { c1: { show: "pending" } };
const over = { c1: { show: "over" } };

/** A player who wants a ransom for this one's people. */
export const hostageNoticeItem = (
  <Component
    as="button"
    {...row}
    height={120}
    controllers={{ c1: ["pending", "over"], c2: ["pending", "free", "late", "dead"] }}
    opaque
  >
    <Picture art="rowMine" cover at={pending} />
    <Picture art="row" cover at={over} />
    <Picture
      art="jailRansom"
      left={24}
      top={16}
      width={80}
      height={80}
      at={{ c1: { alpha: { over: 0.6 } } }}
    />
    <Text name="title" look="heading" size={30} left={124} top={14} width={300} height={40}>
      贖人告示
    </Text>
    <Text name="txt_sender" look="small" size={24} left={124} top={60} width={300} height={34}>
      沈萬三
    </Text>
    <Text name="txt_time" look="song" size={26} align="right" right={28} top={36} width={210} height={38}>
      剩余:23:59:59
    </Text>
    <Picture art="stampFree" right={36} top={14} at={{ c2: { show: "free" } }} />
    <Picture art="stampLost" right={36} top={14} at={{ c2: { show: ["late", "dead"] } }} />
  </Component>
);

const list = { scroll: "vertical", virtual: true, selection: "none", gap: 6, cover: true } as const;

/** The captives for whom the player wants a ransom, and the players who want one from him. */
export const PrisonHostageListView = (
  <Popup
    title="贖人"
    width={716}
    height={920}
    pad={[72, 32, 40, 32]}
    gap={12}
    controllers={{ c1: ["hostages", "notices"], c2: ["list", "empty"] }}
  >
    <Tabs controller="c1" tabs={{ btn_hostages: "人質", btn_notices: "告示" }} />
    <Row flow="stack" grow={1}>
      <List name="list_hostages" item="hostageItem" {...list} at={{ c1: { show: "hostages" } }} />
      <List name="list_notices" item="hostageNoticeItem" {...list} at={{ c1: { show: "notices" } }} />
      <Nobody at={{ c2: { show: "empty" } }} art="jailRansom">
        眼下無人等候贖金。
      </Nobody>
    </Row>
    <Row flow="stack" height={84}>
      <Row cover center at={{ c1: { show: "hostages" } }}>
        <Button name="btn_onekey" width={250}>
          全部領取
        </Button>
      </Row>
      <Row cover gap={12} at={{ c1: { show: "notices" } }}>
        <Row name="group_cost" gap={8} height={48}>
          <Text look="small" size={24} fit="both">
            贖金
          </Text>
          <Loader name="loader_cost" width={44} height={44} />
          <Text name="txt_cost" look="heading" size={30} width={180}>
            240
          </Text>
        </Row>
        <Spring />
        <Button name="btn_redeem" width={250}>
          全部贖回
        </Button>
      </Row>
    </Row>
  </Popup>
);

/** A demand for ransom, with the captives whom it is about. */
export const PrisonHostageRedeemView = (
  <Popup title="贖人告示" width={640} gap={14}>
    <Row height={40}>
      <Text look="small" size={24} fit="both">
        扣押者：
      </Text>
      <Text name="txt_sender" look="song" size={28} grow={1}>
        沈萬三
      </Text>
      <Text name="txt_date" look="song" size={26} align="right" width={180}>
        23:59:59
      </Text>
    </Row>
    <Heads />
    <Row flow="stack" height={48}>
      <Text name="txt_desc" look="body" left={0} right={0} top={6} height={36}>
        共有2名夥計被俘，贖金：
      </Text>
      <Loader name="loader_price" left={300} top={11} width={25} height={25} />
    </Row>
    <Row height={48} gap={10}>
      <Text look="body" fit="both">
        工坊產出
      </Text>
      <Text name="txt_eff" look="bad" size={28} width={104}>
        -14%
      </Text>
      <RoundButton name="btn_tips_eff" sign="help" width={44} height={44} />
    </Row>
    <Row flow="stack" height={86}>
      <Row cover gap={16}>
        <Cost name="cost" add={false} touchable={false} />
        <Spring />
        <Button name="btn_redeem" width={240}>
          贖回
        </Button>
      </Row>
      <Picture name="img_free" art="stampFree" left={40} top={0} />
      <Picture name="img_lost" art="stampLost" left={40} top={0} />
    </Row>
  </Popup>
);

/** Tells what a factory loses while its people are held captive. */
export const PrisonCurrentView = (
  <Component art="tooltip" width={520} height={150} touchable={false}>
    <Column left={20} right={20} top={16} gap={6}>
      <RichText name="txt_effDesc" look="onDark" size={26} align="center" wrap={false} height={36} />
      <Text name="txt_desc1" look="onDarkSmall" align="center" height={30} />
      <Text name="txt_desc2" look="onDarkSmall" align="center" height={30} />
    </Column>
  </Component>
);
