import {
  Button,
  Column,
  Component,
  CostButton,
  Input,
  Picture,
  Popup,
  RoundButton,
  Row,
  Stack,
  Text,
} from "../kit";

const on = (...pages: string[]) => ({ mode: { show: pages } });
const LINE = { lineSpacing: 16, valign: "top" } as const;

/** One sheet of paper: letters are read on it one after the other, and answered. */
export default (
  <Popup
    title="書信"
    close="btn_close"
    width={690}
    height={880}
    gap={0}
    pad={[66, 40, 34, 40]}
    controllers={{ mode: ["read", "write", "none"] }}
  >
    <Stack height={540}>
      <Picture art="letterPaper" left={0} top={0} />
      <Row left={40} right={40} top={24} height={44} gap={10} at={on("read", "write")}>
        <Text look="song">致</Text>
        <Text name="txt_to" size={28} grow={1} />
      </Row>
      <Component as="scroll" name="comp_msg" left={40} right={40} top={78} height={338} at={on("read")}>
        <Text name="txt_msg" wrap fit="height" {...LINE} left={0} right={0} top={0} />
      </Component>
      <Input name="input_msg" {...LINE} left={40} right={40} top={78} height={338} at={on("write")} />
      <Column right={128} width={360} top={428} height={76} gap={2} at={on("read", "write")}>
        <Text name="txt_from" size={28} align="right" height={40} />
        <Text name="txt_time" look="small" align="right" height={32} />
      </Column>
      <Picture art="houseSeal" right={38} top={430} touchable={false} at={on("read", "write")} />
      <Column cover center gap={14} touchable={false} at={on("none")}>
        <Picture art="mailRead" scale={1.4} pivot={[0.5, 0.5]} alpha={0.85} />
        <Text look="small" align="center" margin={[20, 0, 0, 0]}>
          還沒有來信
        </Text>
      </Column>
    </Stack>
    <Row height={70} justify="center" gap={30} margin={[12, 0, 0, 0]}>
      <RoundButton name="btn_left" sign="previous" />
      <Text name="txt_count" look="heading" align="center" width={120}>
        0/0
      </Text>
      <RoundButton name="btn_right" sign="next" />
    </Row>
    <Stack height={112} margin={[10, 0, 0, 0]}>
      <Row cover center gap={30} at={on("read", "none")}>
        <Button name="btn_write" look="paper" width={230} at={{ mode: { move: { none: [150, 0] } } }}>
          寫信
        </Button>
        <Button name="btn_reply" width={270} at={on("read")}>
          回信
        </Button>
      </Row>
      <Row cover center at={on("write")}>
        <CostButton name="btn_send">寄出</CostButton>
      </Row>
    </Stack>
  </Popup>
);
