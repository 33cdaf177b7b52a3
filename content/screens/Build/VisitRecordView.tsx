import {
  Button,
  Column,
  Component,
  List,
  Picture,
  PlayerRow,
  Popup,
  RichText,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

/** Who has visited the player's estate, and what they left. */
export default (
  <Popup
    title="來訪記錄"
    width={736}
    height={1000}
    pad={[72, 24, 44, 24]}
    controllers={{ c1: ["list", "nobody"] }}
    gap={14}
  >
    <Row height={72} art="card" pad={[0, 20]} gap={8}>
      <Text look="song">今日來訪加成</Text>
      <RichText name="txt_add" look="song" size={32} grow={1} wrap={false} />
      <RoundButton name="btn_tips" sign="help" />
    </Row>
    <List
      name="list"
      item="VisitItem"
      layout="column"
      scroll="vertical"
      virtual
      gap={6}
      grow={1}
      at={{ c1: { show: "list" } }}
    />
    <Column
      name="groupNoData"
      left={0}
      right={0}
      top={400}
      gap={16}
      align="center"
      at={{ c1: { show: "nobody" } }}
    >
      <Picture art="seatVisitors" scale={1.3} pivot={[0.5, 0.5]} />
      <Text look="song" align="center">
        今日尚無人來訪
      </Text>
    </Column>
  </Popup>
);

export const VisitItem = (
  <PlayerRow width={688} height={116} line={<Use name="titleCom" item="UILibNew/titleLine" />}>
    <Column width={178} gap={2}>
      <RichText name="txt_operate" look="body" size={22} align="right" wrap={false} width={178} height={34} />
      <Text name="txt_time" look="small" align="right" width={178} height={30} />
    </Column>
    <Button name="btn_visit" look="jade" small width={110}>
      拜訪
    </Button>
  </PlayerRow>
);

/** What a visit does for the host. */
export const VisitTipsView = (
  <Component width={690} height={236} opaque>
    <Picture art="card" cover />
    <Column left={28} right={28} top={20} gap={6}>
      {["txt_1", "txt_2", "txt_3"].map((name) => (
        <RichText name={name} look="body" size={24} height={62} valign="middle" />
      ))}
    </Column>
  </Component>
);
