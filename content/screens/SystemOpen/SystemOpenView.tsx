import { Button, ClosingHint, Component, Loader, Picture, Row, Text } from "../kit";

const middle = 320;
const light = { left: middle, top: 330, width: 1, height: 1, touchable: false };

/** A new feature: its picture in a burst of light, and its name. */
export default (
  <Component panel="popup" width={640} height={760} opaque>
    <Picture art="toast" left={-55} right={-55} top={190} bottom={180} />
    <Component name="btn_eff1" {...light} />
    <Loader name="iconLoad" left={middle - 108} top={216} width={216} height={216} />
    <Loader name="loadTitle" left={100} right={100} top={60} height={110} />
    <Row left={120} right={120} top={440} art="banner" height={96} center>
      <Text name="txt_name" look="title" align="center" width={260} />
    </Row>
    <Component name="btn_eff2" {...light} />
    <Row left={0} right={0} top={606} justify="center" gap={50}>
      <Button name="btn_cancel" look="paper">
        取消
      </Button>
      <Button name="btn_ok">確定</Button>
    </Row>
    <ClosingHint bottom={10}>點擊空白處關閉</ClosingHint>
  </Component>
);
