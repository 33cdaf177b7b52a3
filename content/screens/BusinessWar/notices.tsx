import { Button, Column, Component, Picture, RichText, Row, Text, Use } from "../kit";

/** An attack that the whole town talks about. */
export const gonggaoItem = (
  <Component as="button" width={650} height={142} opaque>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 8, 18]} gap={14}>
      <Use name="btn_head" item="UILibNew/HeadItem_row" />
      <Column grow={1}>
        <Row gap={8} height={38}>
          <Text name="txt_name" width={170} />
          <Text name="txt_title" look="small" grow={1} />
          <Text name="txt_time" look="small" align="right" width={80} />
        </Row>
        <RichText name="txt_des" size={24} wrap={false} height={36} />
        <RichText name="txt_count" size={24} wrap={false} height={36} />
      </Column>
      <Button name="btn_battle" look="red" small>
        挑戰
      </Button>
    </Row>
  </Component>
);
