import { Button, Column, Component, ItemCell, Picture, Row, Text, Use } from "../kit";
import type { Common } from "../kit/hosts";

const HEIGHT = 134;
const HEAD = { top: 6, scale: 0.78 } as const;

const Income = ({ name = "txt_money", ...place }: Common) => (
  <Row gap={6} {...place}>
    <Picture art="income" width={36} height={36} />
    <Text name={name} look="heading" size={28} width={150} />
  </Row>
);

/** A grown child of the house: waiting, married, or happy alone. */
export const marryItem = (
  <Component
    width={702}
    height={HEIGHT}
    controllers={{ marrryStatus: ["waiting", "married", "single"], c_tiqinstatu: ["offered", "free"] }}
  >
    <Picture art="row" cover />
    <Picture art="tie" left={90} top={14} at={{ marrryStatus: { show: "married" } }} />
    <Use name="btn_headLeft" item="UILibNew/headCircle" left={16} {...HEAD} />
    <Use
      name="btn_headRight"
      item="UILibNew/headCircle"
      left={150}
      {...HEAD}
      at={{ marrryStatus: { show: "married" } }}
    />
    <Column left={150} top={22} width={330} gap={8} at={{ marrryStatus: { move: { married: [140, 0] } } }}>
      <Text name="txt_name" look="body" size={28} height={38} />
      <Income at={{ marrryStatus: { show: ["waiting", "single"] } }} />
      <Text
        name="txt_date"
        look="small"
        size={22}
        left={0}
        top={46}
        width={220}
        height={32}
        at={{ marrryStatus: { show: "married" } }}
      />
    </Column>
    <Income name="txt_household" right={18} top={44} width={196} at={{ marrryStatus: { show: "married" } }} />
    <Row left={340} top={64} width={180} height={34} gap={8} at={{ c_tiqinstatu: { show: "offered" } }}>
      <Text name="txt_state" look="good" size={22} width={120} />
    </Row>
    <Text
      name="txt_time"
      look="good"
      size={22}
      left={340}
      top={26}
      width={170}
      height={34}
      at={{ c_tiqinstatu: { show: "offered" } }}
    />
    <Button
      name="btn_marry"
      look="jade"
      small
      right={22}
      top={32}
      width={150}
      at={{ marrryStatus: { show: "waiting" } }}
    >
      聯姻
    </Button>
  </Component>
);

/** A grown child of another house who looks for a partner. */
export const marryItem2 = (
  <Component width={672} height={HEIGHT}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/headCircle" left={16} {...HEAD} />
    <Column left={150} top={18} width={330} gap={4}>
      <Row gap={14}>
        <Text name="txt_name" look="body" size={28} width={130} />
        <Text name="txt_parentName" look="small" size={22} width={180} />
      </Row>
      <Income />
    </Column>
    <Button name="btn_marry" look="jade" small right={22} top={32} width={140}>
      聯姻
    </Button>
  </Component>
);

/** A family, or a child for whom a family asks. */
export const playItem = (
  <Component
    width={672}
    height={118}
    controllers={{ c_hasRefuse: ["family", "proposal"], c1: ["vip", "plain"] }}
  >
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={14} />
    <Column left={122} top={12} width={280} gap={2}>
      <Text name="txt_name" look="body" size={28} height={38} />
      <Income />
    </Column>
    <Text name="txt_time" look="good" size={22} left={276} top={62} width={130} height={34} />
    <Button
      name="btn_cancel"
      look="paper"
      small
      right={154}
      top={24}
      width={110}
      at={{ c_hasRefuse: { show: "proposal" } }}
    >
      婉拒
    </Button>
    <Button name="btn_marry" look="jade" small right={20} top={24} width={124}>
      提親
    </Button>
  </Component>
);

/** A child of the player's who could be the partner. */
export const pupilSelectItem = (
  <Component width={622} height={HEIGHT}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/headCircle" left={16} {...HEAD} />
    <Column left={150} top={22} width={280} gap={6}>
      <Text name="txt_name" look="body" size={28} height={38} />
      <Income />
    </Column>
    <Button name="btn_select" look="jade" small right={22} top={32} width={140}>
      選定
    </Button>
  </Component>
);

export const marryRankItem = (
  <Component width={672} height={HEIGHT} controllers={{ c1: ["first", "second", "third", "other"] }}>
    <Picture art="row" cover />
    {["first", "second", "third"].map((page, i) => (
      <Picture art={`place${i + 1}`} left={14} top={34} at={{ c1: { show: page } }} />
    ))}
    <Text
      name="txt_rank"
      look="heading"
      size={34}
      color="#8a4a24"
      align="center"
      left={12}
      width={66}
      top={40}
      height={50}
      at={{ c1: { show: "other" } }}
    />
    <Use name="btn_head" item="UILibNew/headCircle" left={88} {...HEAD} />
    <Text name="txt_playname" look="body" size={28} left={226} top={44} width={200} height={40} />
    <Income right={18} top={44} width={196} />
  </Component>
);

interface LineProps {
  label: string;
  labelName?: string;
  name: string;
}
const Line = ({ label, labelName, name }: LineProps) => (
  <Row gap={10} height={34}>
    <Text name={labelName} look="onDarkSmall" width={100}>
      {label}
    </Text>
    <Text name={name} look="onDark" align="right" grow={1} />
  </Row>
);

/** Details about the child whose head was tapped. */
export const MarryHeadDetail = (
  <Component width={350} height={372} touchable={false}>
    <Column art="tooltip" cover pad={[24, 28]} gap={6}>
      <Line label="姓名" name="txt_name" />
      <Line label="摯親：" labelName="txt_label" name="txt_teacher" />
      <Line label="資質" name="txt_quality" />
      <Line label="職業" name="txt_job" />
      <Line label="收益" name="txt_money" />
      <Row gap={14} height={116} justify="center" name="group_dowry">
        <Text look="onDarkSmall" width={60}>
          陪嫁
        </Text>
        <ItemCell name="item_jiazhuang" />
      </Row>
    </Column>
  </Component>
);

/** The number of all grown children, and their income. */
export const MarryDetial = (
  <Component width={320} touchable={false}>
    <Column art="tooltip" pad={[24, 28]} gap={6}>
      <Line label="後裔人數" name="txt_allNum" />
      <Line label="總收益" name="txt_allMoney" />
    </Column>
  </Component>
);
