import { Button, Row } from "../kit";
import { WarAppointment } from "../kit/war";

/** Lets the player choose the heroes of a team. */
export default (
  <WarAppointment title="編組隊伍">
    <Row height={90} justify="center">
      <Button name="btn_save" width={240}>
        保存
      </Button>
    </Row>
  </WarAppointment>
);
