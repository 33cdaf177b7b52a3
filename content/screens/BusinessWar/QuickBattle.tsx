import { Button, CheckBox, Column, Component, Cost, List, Picture, Popup, Row, Spring, Text } from "../kit";
import { SeatList } from "../kit/choosing";

/** A saved team, or an empty place where the player can put a new one together. */
export const QuickBattleItem = (
  <Component
    as="button"
    width={640}
    height={204}
    controllers={{ state: ["ready", "spent", "resting"] }}
    opaque
  >
    <Picture art="row" cover />
    <Column cover pad={[8, 14, 16, 22]} gap={4}>
      <Row height={48} gap={10}>
        <Text name="txt_title" look="heading" size={28} width={84} />
        <Text name="txt_power" size={24} grow={1} />
        <Text
          name="txt_times"
          look="song"
          align="right"
          width={108}
          at={{ state: { color: { ready: "#2f7d3c", spent: "#c22f22", resting: "#7d5b40" } } }}
        />
        <CheckBox name="btn_inspire">鼓舞</CheckBox>
      </Row>
      <SeatList width={604} gap={5} scroll="none" />
    </Column>
  </Component>
);

/** Sends all saved teams out at once. */
export default (
  <Popup title="快速戰鬥" width={720} height={1080} gap={10} pad={[64, 40, 40, 40]}>
    <Picture art="drumPrint" left={130} bottom={164} />
    <Text name="txt_des" look="small" align="center" height={34} />
    <List name="list" item="QuickBattleItem" layout="column" virtual scroll="vertical" gap={6} grow={1} />
    <Row height={96} gap={14} pad={[0, 20]}>
      <Column gap={6} align="start">
        <Text name="txt_count" look="song" width={220} />
        <Cost name="btn_cost" />
      </Column>
      <Spring />
      <Button name="btn_fight" width={240}>
        出戰
      </Button>
    </Row>
  </Popup>
);
