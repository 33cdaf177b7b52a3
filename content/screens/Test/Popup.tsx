import { Button, Field, Popup, Row, Text } from "../kit";

export default (
  <Popup title="改名" close="btn_close">
    <Text align="center">請輸入新的名字</Text>
    <Field name="txt_name" prompt="最多八個字" maxLength={8} />
    <Row justify="center" gap={40}>
      <Button name="btn_cancel" look="paper">
        取消
      </Button>
      <Button name="btn_ok">確定</Button>
    </Row>
  </Popup>
);
