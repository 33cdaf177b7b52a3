import { Button, CheckBox, Cost, Row, Spring, Text } from "../kit";
import { WarAppointment } from "../kit/war";

/** Lets the player choose who comes along to a challenge; tells what each letter would bring. */
export default (
  <WarAppointment title="挑戰對手">
    <Row height={52} pad={[0, 0, 0, 8]} gap={20}>
      <CheckBox name="btn_gj">銀帖</CheckBox>
      <CheckBox name="btn_tj">金帖</CheckBox>
      <Text name="txt_factor" look="bad" align="right" grow={1} />
    </Row>
    <Row height={90} pad={[0, 0, 0, 8]}>
      <Cost name="btn_cost" />
      <Spring />
      <Button name="btn_fight" look="red" width={240}>
        挑戰
      </Button>
    </Row>
  </WarAppointment>
);
