import { Component, MapButton, Row } from "../kit";

/** Over the castle on the map. */
export default (
  <Component width={240} height={112}>
    <Row cover gap={32} justify="center">
      <MapButton name="btn_goto" art="arrowUp" title="升級" />
      <MapButton name="btn_ent" art="tabEstate" title="入府" />
    </Row>
  </Component>
);
