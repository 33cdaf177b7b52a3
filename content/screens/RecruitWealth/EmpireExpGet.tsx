import { Popup, Row, Rows, TargetRow, Text } from "../kit";

export const EmpireExpItem = <TargetRow gains={1} width={640} />;

/** The tasks of this week. */
export default (
  <Popup title="第1周" width={716} height={900} pad={[70, 38, 58, 38]} gap={12}>
    <Row art="inset" height={48} pad={[0, 16]} justify="center">
      <Text name="txt_time" align="center" grow={1} />
    </Row>
    <Rows item="EmpireExpItem" gap={-4} grow={1} />
  </Popup>
);
