import {
  Button,
  Column,
  Component,
  CostButton,
  List,
  Loader,
  Picture,
  Popup,
  Progress,
  RichText,
  RoundButton,
  Row,
  Text,
} from "../kit";

/** What one kind of business has to sell. */
export const productItem = (
  <Component as="button" width={174} height={150}>
    <Picture art="card" cover />
    <Loader name="icon" left={51} top={8} width={72} height={72} fit="contain" />
    <Text name="title" look="song" size={22} align="center" left={8} right={8} top={80} height={28} />
    <Picture art="income" left={14} bottom={13} width={28} height={28} />
    <Text name="txt_val" look="good" size={26} align="center" left={42} right={12} bottom={10} height={34} />
  </Component>
);

/** What the businesses have made since the last sale. */
export const BuildTradeView = (
  <Popup title="莊園收益" width={660} gap={14} controllers={{ goods: ["some", "none"] }}>
    <Row height={64} gap={8}>
      <Text look="small" width={90}>
        產出
      </Text>
      <Text name="txt_gdp" look="song" grow={1} />
      <Button name="btn_all" look="jade" small width={170}>
        產業一覽
      </Button>
      <RoundButton name="btn_tip" sign="help" margin={[0, 0, 0, 8]} />
    </Row>
    <Row height={490} art="inset" pad={[10, 10]}>
      <List
        name="list"
        item="productItem"
        layout="flowAcross"
        columns={3}
        scroll="vertical"
        align="center"
        gap={[8, 8]}
        grow={1}
        height={470}
      />
      <Column cover center gap={14} touchable={false} at={{ goods: { show: "none" } }}>
        <Text look="small" fit="both">
          還沒有產業
        </Text>
      </Column>
    </Row>
    <Row height={112} gap={20}>
      <Column grow={1} gap={4}>
        <Row height={40}>
          <Text look="small" width={90}>
            已累積
          </Text>
          <Text name="txt_time" look="song" align="right" grow={1} />
        </Row>
        <Progress name="bar_time" look="jade" height={26} />
      </Column>
      <CostButton name="btn_sell" width={282}>
        全部售出
      </CostButton>
    </Row>
  </Popup>
);

const answer = (title: string, name: string) => (
  <Column art="card" pad={[14, 22]} gap={4}>
    <Text look="song" height={38}>
      {title}
    </Text>
    <RichText name={name} look="small" height={72} />
  </Column>
);

/** Explains how the income comes about. */
export const BuildTradeTipsView = (
  <Popup title="收益說明" width={600} gap={14}>
    {answer("莊園收益", "txt_lingdishouyi")}
    {answer("貿易", "txt_maoyi")}
  </Popup>
);
