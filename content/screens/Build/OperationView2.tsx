import { Component, Row, SceneButton } from "../kit";

/** The buttons over the castle on the map. */
export default (
  <Component width={240} height={122}>
    <Row cover gap={24} justify="center">
      <SceneButton name="btn_goto" art="arrowUp" title="升級" />
      <SceneButton name="btn_ent" art="tabEstate" title="入府" />
    </Row>
  </Component>
);
