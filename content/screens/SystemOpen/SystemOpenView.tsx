import { Button, Component, Loader, Picture, Row, Text } from "../kit";

/** A new feature: its picture in a burst of light, and its name. */
export default (
  <Component width={640} height={760} opaque>
    <Picture art="rowDark" left={0} right={0} top={190} bottom={180} />
    <Component name="btn_eff1" left={320} top={320} width={1} height={1} touchable={false} />
    <Loader name="loadTitle" left={100} right={100} top={40} height={110} />
    <Loader name="iconLoad" left={210} top={210} width={220} height={220} />
    <Component name="btn_eff2" left={320} top={320} width={1} height={1} touchable={false} />
    <Row left={120} right={120} top={456} art="banner" height={84} center>
      <Text name="txt_name" look="title" align="center" width={300} />
    </Row>
    <Row left={0} right={0} top={610} justify="center" gap={50}>
      <Button name="btn_cancel" look="paper">
        取消
      </Button>
      <Button name="btn_ok">確定</Button>
    </Row>
    <Text
      name="group_clickTip"
      look="onDarkSmall"
      align="center"
      left={0}
      right={0}
      bottom={10}
      visible={false}
    >
      點擊任意處關閉
    </Text>
  </Component>
);
