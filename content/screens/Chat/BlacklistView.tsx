import { Button, Column, List, Picture, PlayerRow, Popup, RichText, Row, Text, Use } from "../kit";

/** The players whose messages are hidden. */
export default (
  <Popup
    title="黑名單"
    width={736}
    height={780}
    pad={[72, 24, 44, 24]}
    gap={14}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <RichText name="txt_desc" look="small" align="center" height={64} valign="middle" />
    <List
      name="list"
      item="BlacklistItem"
      virtual
      scroll="vertical"
      gap={6}
      grow={1}
      at={{ c1: { show: "list" } }}
    />
    <Column left={0} right={0} top={300} gap={16} align="center" at={{ c1: { show: "nobody" } }}>
      <Picture art="nobody" width={110} height={110} alpha={0.4} />
      <Text look="song" align="center">
        黑名單空空如也
      </Text>
    </Column>
  </Popup>
);

export const BlacklistItem = (
  <PlayerRow
    width={688}
    line={
      <Row grow={1} gap={12}>
        <Text name="txt_level" look="small" width={70} />
        <Use name="titleCom" item="UILibNew/titleLine" />
      </Row>
    }
  >
    <Button name="btn_del" look="paper" small width={120}>
      移除
    </Button>
  </PlayerRow>
);
