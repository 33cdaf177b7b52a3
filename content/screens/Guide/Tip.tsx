import { Component, Picture, Row, Text } from "../kit";

/** What the guide says, beside the thing it points at. */
export default (
  <Component width={400} height={150} touchable={false}>
    <Picture art="bubble" cover />
    <Row cover pad={[10, 22, 28, 18]} gap={12}>
      <Picture art="tabFriends" width={84} height={84} />
      <Text name="txt_desc" size={23} wrap grow={1} height={100}>
        點這裡，掌櫃！
      </Text>
    </Row>
  </Component>
);
