import { Button, CheckBox, type Children, Column, List, Popup, RichText, Row, Use } from "../kit";

const Answers = () => (
  <Row justify="center" gap={48}>
    <Button name="btn_cancel" look="paper">
      取 消
    </Button>
    <Button name="btn_confirm">確 定</Button>
  </Row>
);

const Items = (place: { left?: number; right?: number; bottom?: number }) => (
  <List
    name="awardList"
    item="GridItem"
    layout="row"
    scroll="horizontal"
    align="center"
    gap={16}
    height={124}
    {...place}
  />
);

/** The text has the field to itself; items or the box to tick stand over its lower half. */
export const AlertView = (
  <Popup title="提示">
    <Column height={250}>
      <RichText name="content" align="center" lineSpacing={6} cover />
      <Items left={0} right={0} bottom={0} />
      <Row left={0} right={0} bottom={20} justify="center">
        <CheckBox name="btn_sel">今日不再提示</CheckBox>
      </Row>
    </Column>
    <Use item="btnResCostNoBG" name="cost" />
    <Answers />
  </Popup>
);

const itemDialog = (content: Children) => (
  <Popup title="提示" titleName="txt_title">
    {content}
    <Answers />
  </Popup>
);

export const AlertNewView = itemDialog([
  <Column height={110}>
    <RichText name="txt_desc" align="center" cover />
    <RichText name="txt_context" cover visible={false} />
  </Column>,
  <Items />,
]);

export const AlertSliderView = itemDialog([
  <RichText name="txt_desc" align="center" height={80} />,
  <Items />,
  <Use item="com_Slider" name="sliderComp" />,
]);
