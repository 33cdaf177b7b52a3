import { PlayerRow, Popup, Row, Rows, Text } from "../kit";

export const memberItem = (
  <PlayerRow ranked width={620}>
    <Text name="txt_exp" look="heading" align="right" width={150} />
  </PlayerRow>
);

/** What each member has done for a guild in the race. */
export default (
  <Popup title="公會成員" width={710} height={880} gap={10} pad={[72, 45, 40, 45]} close="btn_close">
    <Row height={56} art="inset" center pad={[0, 20]}>
      <Text name="txt_des0" look="heading" align="center" grow={1} />
    </Row>
    <Rows name="list_show" item="memberItem" gap={4} grow={1} />
  </Popup>
);
