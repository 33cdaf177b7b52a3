import { Button, CheckBox, type Children, Column, List, Popup, RichText, Row, Use } from "../kit";

const Answers = () => (
  <Row justify="center" gap={48}>
    <Button name="btn_cancel" look="paper">
      取 消
    </Button>
    <Button name="btn_confirm">確 定</Button>
  </Row>
);

const Items = () => (
  <List
    name="awardList"
    item="GridItem"
    layout="row"
    scroll="horizontal"
    align="center"
    gap={16}
    height={124}
    left={0}
    right={0}
    bottom={0}
  />
);

/** A question to confirm. The text fills the field; items, a box to tick or a price stand over its lower part. */
export const AlertView = (
  <Popup title="提示">
    <Column height={236}>
      <RichText name="content" align="center" lineSpacing={6} cover />
      <Items />
      <Row left={0} right={0} top={126} justify="center">
        <CheckBox name="btn_sel">本次不再提示</CheckBox>
      </Row>
      <Row left={0} right={0} bottom={0} justify="center">
        <Use item="btnResCostNoBG" name="cost" />
      </Row>
    </Column>
    <Answers />
  </Popup>
);

const itemDialog = (content: Children, more?: Children) => (
  <Popup title="提示" titleName="txt_title">
    <Column height={236}>
      {content}
      <Items />
    </Column>
    {more}
    <Answers />
  </Popup>
);

export const AlertNewView = itemDialog([
  <RichText name="txt_desc" align="center" lineSpacing={6} cover />,
  <RichText name="txt_context" lineSpacing={6} cover visible={false} />,
]);

export const AlertSliderView = itemDialog(
  <RichText name="txt_desc" align="center" lineSpacing={6} cover />,
  <Use item="com_Slider" name="sliderComp" />,
);
