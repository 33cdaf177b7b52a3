import {
  Button,
  ChoiceTab,
  ChoiceTabs,
  Column,
  Component,
  List,
  Picture,
  Progress,
  RichText,
  Row,
  Rows,
  TargetActs,
  Text,
} from "../kit";
import { OfferPage } from "../kit/offers";

const CELL = 80;
const rewards = { name: "list_reward", item: "UILibNew/GridItem_row", selection: "none" } as const;

/** What the page is about, on a plate before the fair. */
const About = ({ counted }: { counted?: boolean }) => (
  <Column left={20} width={420} top={counted ? 236 : 262} art="caption" pad={[8, 18, 10, 18]} gap={2}>
    <Text name="txt_des" look="songDark" size={24} height={36} />
    {counted && <RichText name="txt_des1" look="onDark" size={22} height={32} wrap={false} />}
    <Text name="txt_time" look="onDarkSmall" color="#fff1cf" height={30} />
  </Column>
);

/** A target; its rewards may take several lines. */
export const RechargeItem = (
  <Component width={702} height={154} controllers={{ state: ["doing", "complete", "end"] }}>
    <Picture art="row" cover at={{ state: { show: ["doing", "end"] } }} />
    <Picture art="rowMine" cover at={{ state: { show: "complete" } }} />
    <Row cover pad={[0, 20, 6, 26]} gap={14} at={{ state: { alpha: { end: 0.74 } } }}>
      <Column grow={1} gap={6}>
        <Row height={40} gap={10}>
          <Text name="txt_desc" look="song" grow={1} />
          <Progress name="pro_bar" look="jade" width={210} />
        </Row>
        <List
          {...rewards}
          layout="flowAcross"
          columns={4}
          gap={[10, 10]}
          width={4 * (CELL + 10) - 10}
          height={CELL}
        />
      </Column>
      <TargetActs />
    </Row>
  </Component>
);

const Ladder = () => (
  <OfferPage scene={<About counted />} pad={[34, 24, 0, 24]}>
    <Rows item="RechargeItem" gap={-4} grow={1} />
  </OfferPage>
);

export const RechargeEveryDay = <Ladder />;
export const CumulRecharge = <Ladder />;
export const DayTotalRecharge = <Ladder />;

export const bagTab = <ChoiceTab />;

/** A bag of gifts at a price, or for free. */
export const PreferentialItem = (
  <Component width={702} height={140} controllers={{ c1: ["buy", "claim", "had"] }}>
    <Picture art="row" cover at={{ c1: { show: ["buy", "had"] } }} />
    <Picture art="rowMine" cover at={{ c1: { show: "claim" } }} />
    <Row cover pad={[0, 18, 6, 24]} gap={10} at={{ c1: { alpha: { had: 0.74 } } }}>
      <Column grow={1} gap={2}>
        <Text name="txt_title" look="heading" size={28} height={38} />
        <Row height={32} gap={4}>
          <Picture name="img_vip" art="guest" width={28} height={28} />
          <Text name="txt_vip" look="good" size={22} grow={1} />
        </Row>
        <Text name="txt_limit" look="small" height={30} />
      </Column>
      <List {...rewards} layout="row" gap={8} width={3 * (CELL + 8) - 8} height={CELL} />
      <Row flow="stack" width={186} height={80} center>
        <Button name="btn_buy" look="paper" small width={186} at={{ c1: { show: "buy" } }}>
          $49.99搶購
        </Button>
        <Button name="btn_get" look="jade" small width={160} at={{ c1: { show: "claim" } }}>
          領取
        </Button>
        <Picture art="had" at={{ c1: { show: "had" } }} />
      </Row>
    </Row>
  </Component>
);

export const PreferentialGiftBag = (
  <OfferPage
    scene={<About />}
    head={<ChoiceTabs name="list_tab" item="bagTab" scroll="horizontal" />}
    pad={[24, 24, 0, 24]}
  >
    <Rows item="PreferentialItem" gap={-4} grow={1} />
  </OfferPage>
);
