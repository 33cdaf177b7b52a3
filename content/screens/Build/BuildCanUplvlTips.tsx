import { Component, Row, Text } from "../kit";

/** Over a building on which its twin is held. */
export default (
  <Component width={300} height={52} touchable={false}>
    <Row cover art="caption" pad={[0, 16]}>
      <Text name="tips" look="onDark" size={24} align="center" grow={1} />
    </Row>
  </Component>
);
