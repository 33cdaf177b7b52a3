import { Button, Component, Field, Loader, Picture, Row, Text } from "../kit";

export default (
  <Component panel="popup" width={560} height={380} opaque>
    <Component name="frame" cover>
      <Picture art="popup" left={0} right={0} top={34} bottom={0} />
      <Picture art="title" left={70} top={0} />
      <Text look="title" align="center" left={140} top={6} width={280} height={62}>
        拆分
      </Text>
      <Loader name="title" left={140} top={6} width={280} height={62} />
      <Text name="content" align="center" left={44} right={44} top={104} height={36} />
      <Row left={44} right={44} bottom={50} justify="center" gap={30}>
        <Button name="btn_cancel" look="paper">
          取消
        </Button>
        <Button name="btn_confirm">確定</Button>
      </Row>
    </Component>
    <Field
      name="inputTxt"
      align="center"
      restrict="0-9"
      maxLength={3}
      left={170}
      top={156}
      width={220}
      height={60}
    />
  </Component>
);
