import { Component, Picture, Row } from "../kit";

const choice = (name: string, art: string, size: number) => (
  <Component as="button" name={name} width={size} height={size}>
    <Picture art={art} cover />
  </Component>
);

/** The buttons over a building that stands already. */
export const OperationFlipView = (
  <Component width={184} height={96}>
    <Row cover gap={20} justify="center" align="end">
      {choice("btn_cancel", "placeNo", 72)}
      {choice("btn_filp", "placeFlip", 92)}
    </Row>
  </Component>
);

/** The buttons at the end of a road that was just laid. */
export const OperationRoadView = (
  <Component width={184} height={96}>
    <Row cover gap={20} justify="center" align="end">
      {choice("btn_cancel", "placeNo", 72)}
      {choice("btn_ok", "placeOk", 92)}
    </Row>
  </Component>
);

/** The buttons over a building that waits to be built. */
export default (
  <Component width={276} height={96}>
    <Row cover gap={20} justify="center" align="end">
      {choice("btn_cancel", "placeNo", 72)}
      {choice("btn_ok", "placeOk", 92)}
      {choice("btn_flip", "placeFlip", 72)}
    </Row>
  </Component>
);
