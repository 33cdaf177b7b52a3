import { Button, CheckBox, Row, Spring } from "../kit";
import { WarAppointment } from "../kit/war";

/** Lets the player choose who goes to war. */
export default (
  <WarAppointment title="選擇出戰英雄">
    <Row height={90} pad={[0, 0, 0, 8]}>
      <CheckBox name="btn_times">使用次數×3</CheckBox>
      <Spring />
      <Button name="btn_fight" width={240}>
        出戰
      </Button>
    </Row>
  </WarAppointment>
);
