import { Button, Column, Component, ItemCell, List, Picture, Popup, RichText, Row, Text } from "../kit";

/** A book for heroes. */
export const useItem = (
  <Component width={592} height={148}>
    <Picture art="row" cover />
    <Row cover pad={[8, 18, 12, 18]} gap={18}>
      <ItemCell name="item" />
      <Column grow={1} gap={2}>
        <Text name="txt_name" look="heading" size={28} height={38} />
        <RichText name="txt_has" look="small" wrap={false} height={30} />
        <RichText name="txt_effect" look="small" wrap={false} height={30} />
      </Column>
      <Button name="btn_use" look="jade" small width={124}>
        使用
      </Button>
    </Row>
  </Component>
);

export default (
  <Popup title="培養道具" width={680} height={840} pad={[72, 44, 62, 44]}>
    <List name="list" item="useItem" virtual scroll="vertical" gap={8} grow={1} />
  </Popup>
);
