import { Button, Component, Loader, MaskShape, RoundButton, Row, Text } from "../kit";

export const simpleItem = (
  <Component as="button" width={84} height={84}>
    <Loader name="icon" cover />
    <Text name="num" look="number" align="right" left={0} right={2} bottom={0} />
  </Component>
);

export const roundHead = (
  <Component width={100} height={134}>
    <Loader name="headLoad" fit="cover" left={0} top={0} width={100} height={100} mask="round" />
    <MaskShape name="round" kind="ellipse" left={0} top={0} width={100} height={100} />
    <Text name="txt_name" look="songDark" size={24} align="center" left={-10} right={-10} bottom={0} />
  </Component>
);

export const commTips = (
  <Component width={170} height={66}>
    <Button name="btn_tips" small look="paper" />
  </Component>
);

/** Turns the pages of a list. */
export const listPage = (
  <Component width={260} height={60}>
    <Row cover justify="between">
      <RoundButton name="btn_left" sign="previous" />
      <Text name="txt_page" align="center" grow={1} />
      <RoundButton name="btn_right" sign="next" />
    </Row>
  </Component>
);
