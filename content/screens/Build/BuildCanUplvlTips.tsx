import { Component, Row, Text } from "../kit";

/** A hint over a building, while the player holds another of the same kind and level over it. */
export default (
  <Component width={300} height={52} touchable={false}>
    <Row cover art="caption" pad={[0, 16]}>
      <Text name="tips" look="onDark" size={24} align="center" grow={1} />
    </Row>
  </Component>
);
