import { Button, Row } from "../kit";
import { WarAppointment } from "../kit/war";

/** Lets the player choose who goes after the wanted player. */
export default (
  <WarAppointment title="追擊人選">
    <Row height={90} justify="center">
      <Button name="btn_fight" look="red" width={240}>
        出戰
      </Button>
    </Row>
  </WarAppointment>
);
