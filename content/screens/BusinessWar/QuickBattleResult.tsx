import { Column, Component, List, Picture, Popup, RichText, Row, Text, Use } from "../kit";

const won = { state: { show: "won" } };
const lost = { state: { show: "lost" } };

/** How one team has fared, and against whom. */
export const QuickBattleResultItem = (
  <Component as="button" width={640} height={212} controllers={{ state: ["won", "lost"] }} opaque>
    <Picture art="row" cover />
    <Row cover pad={[10, 18, 14, 18]} gap={14} align="stretch">
      <Column width={120} gap={4} align="center">
        <Text name="txt_title" look="heading" size={28} align="center" width={120} height={44} />
        <Use name="btn_head" item="UILibNew/HeadItem_row" />
        <Text name="txt_name" size={22} align="center" width={120} height={32} />
      </Column>
      <Column grow={1} gap={3} at={won}>
        <Row height={44} gap={6}>
          <RichText name="txt_conWin" look="small" wrap={false} grow={1}>
            連勝 [size=34][color=#c2361f]5[/color][/size] 場
          </RichText>
          <Text name="txt_multiple" look="song" align="right" width={130} />
        </Row>
        <Row height={32}>
          <Text name="txt_myScore" look="good" size={24} grow={1} />
          <Text name="txt_otherScore" look="bad" size={24} align="right" width={200} />
        </Row>
        <List
          name="list_reward"
          item={["UILibNew/GridItem_row", "UILibNew/HeadItem_row"]}
          layout="row"
          scroll="horizontal"
          gap={10}
          height={106}
        />
      </Column>
      <Row left={170} right={40} top={40} height={110} justify="center" at={lost}>
        <Text look="heading" size={52} color="#53708a" align="center" width={220}>
          惜敗
        </Text>
      </Row>
    </Row>
  </Component>
);

/** How all teams have fared. */
export default (
  <Popup title="戰果" width={720} height={1000} pad={[66, 40, 44, 40]}>
    <List name="list" item="QuickBattleResultItem" layout="column" scroll="vertical" gap={6} grow={1} />
  </Popup>
);
