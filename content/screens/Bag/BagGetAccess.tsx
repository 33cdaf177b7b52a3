import { Component, ItemCell, List, Picture, Popup, RichText, Row, Text } from "../kit";

/** A place where the item can be got; a tap leads there. */
export const jumpItem = (
  <Component as="button" width={532} height={84} opaque>
    <Picture art="row" cover />
    <Text name="title" left={26} right={120} top={0} bottom={4} />
    <Row right={20} top={0} bottom={4} gap={4}>
      <Text look="good" width={56}>
        前往
      </Text>
      <Picture art="arrowRight" width={36} height={36} />
    </Row>
  </Component>
);

export default (
  <Popup title="獲取途徑" width={620} height={720} pad={[72, 44, 72, 44]}>
    <Row gap={20} art="inset" pad={[14, 18]}>
      <ItemCell name="grid" />
      <RichText name="txt_num" wrap={false} grow={1} />
    </Row>
    <List name="list" item="jumpItem" virtual scroll="vertical" gap={12} grow={1} />
  </Popup>
);
