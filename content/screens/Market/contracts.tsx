import {
  Button,
  type Children,
  Column,
  Component,
  Heading,
  ItemCell,
  List,
  Loader,
  Picture,
  Popup,
  RichText,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

/** A project that can be founded, and what its contract takes. */
export const MarketContractItem = (
  <Component as="button" width={592} height={118} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="row" cover at={{ button: { show: "up" } }} />
    <Picture art="rowMine" cover at={{ button: { show: "selected" } }} />
    <Row cover pad={[0, 22, 8, 20]} gap={16}>
      <Use name="item" item="UILibNew/GridItem_row" />
      <Loader name="loader_type" width={42} height={42} margin={[0, -8, 0, 0]} touchable={false} />
      <Text name="txt_name" look="heading" grow={1} />
      <RoundButton name="btn_info" sign="help" scale={0.8} />
    </Row>
  </Component>
);

/** How the number of contracts comes about. */
const Breakdown = () => (
  <Component name="group_detail" as="button" cover opaque visible={false}>
    <Component name="comp_box" right={36} top={130} width={330} height={158} art="cardDark" opaque>
      <Column cover pad={[22, 26, 26, 26]} gap={8}>
        <Row gap={10}>
          <Text look="onDark" grow={1}>
            可承包
          </Text>
          <Text name="txt_max" look="number" align="right" width={90} />
        </Row>
        <Text name="txt_base" look="onDarkSmall" />
        <Text name="txt_guest" look="onDarkSmall" />
      </Column>
    </Component>
  </Component>
);

export const MarketContract = (
  <Popup title="承包項目" width={680} height={1000}>
    <Row gap={10} height={56}>
      <Text name="txt_count" look="song" size={28} grow={1} />
      <RoundButton name="btn_tips" sign="help" scale={0.8} />
    </Row>
    <Heading name="txt_choose" />
    <Column grow={1}>
      <List
        name="list"
        item="MarketContractItem"
        layout="column"
        virtual
        scroll="vertical"
        selection="single"
        gap={4}
        grow={1}
      />
    </Column>
    <Text name="txt_hint" look="small" align="center" />
    <Row justify="center">
      <Button name="btn_contract" width={260}>
        簽訂
      </Button>
    </Row>
    <Breakdown />
  </Popup>
);

export const MarketIntroduce = (
  <Popup title="項目" titleName="txt_name">
    <Text name="txt_desc" look="body" align="center" wrap height={140} lineSpacing={10} />
  </Popup>
);

/** How many contracts the project gets: the more, the longer it runs. */
export const MarketSign = (
  <Popup title="簽訂合約">
    <Row gap={20} art="inset" pad={[16, 18]}>
      <ItemCell name="item" />
      <Column grow={1} gap={8}>
        <Text name="txt_name" look="heading" />
        <Text name="txt_has" look="small" />
      </Column>
    </Row>
    <Text name="txt_dec" wrap valign="top" lineSpacing={8} height={76} margin={[0, 8]} />
    <Row gap={8} art="inset" pad={[10, 16]}>
      <RichText name="txt_qua" grow={1} />
      <RoundButton name="btn_tips" sign="help" scale={0.7} />
    </Row>
    <RichText name="txt_time" align="center" />
    <Row justify="center">
      <Use name="sliderComp" item="UILibNew/com_Slider" />
    </Row>
    <Row justify="center">
      <Button name="btn_use" width={240}>
        使用
      </Button>
    </Row>
  </Popup>
);

export const MarketContractSucceed = (
  <Popup title="簽約成功" width={640}>
    <Row justify="center">
      <Picture art="signedContract" />
    </Row>
    <RichText name="txt_name" align="center" size={32} />
    <Text name="txt_desc" align="center" wrap />
    <Row gap={24} justify="center">
      <Button name="btn_close" look="paper" width={220}>
        稍後再去
      </Button>
      <Button name="btn_go" width={220}>
        前往項目
      </Button>
    </Row>
  </Popup>
);

// --- what raises the qualification ---

/** A line of the tip, such as "VIP2:1次". */
export const vipTipItem = (
  <Component as="button" width={240} height={36}>
    <Text name="title" look="onDarkSmall" cover />
  </Component>
);

const Facts = ({ name, height }: { name: string; height: number }) => (
  <List
    name={name}
    item="vipTipItem"
    layout="flowAcross"
    columns={2}
    selection="none"
    scroll="vertical"
    gap={[20, 6]}
    height={height}
  />
);

const Tip = ({ children }: { children: Children }) => (
  <Component panel="popup" width={600} art="cardDark" opaque>
    <Column pad={[30, 34, 34, 34]} gap={10}>
      {children}
    </Column>
  </Component>
);

export const tip2 = (
  <Tip>
    <RichText name="txt_base" look="onDark" />
    <RichText name="txt_identity" look="onDark" />
    <RichText name="txt_title" look="onDark" />
    <Text name="txt_vip" look="onDark" color="#ffe08a" margin={[10, 0, 0, 0]} />
    <Facts name="list" height={206} />
  </Tip>
);

export const tip3 = (
  <Tip>
    <Text look="onDark" color="#ffe08a">
      身份加成
    </Text>
    <Facts name="list_identity" height={290} />
    <Text look="onDark" color="#ffe08a" margin={[10, 0, 0, 0]}>
      稱號加成
    </Text>
    <Facts name="list_title" height={206} />
  </Tip>
);
