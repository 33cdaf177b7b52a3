import { Component, ItemCell, Picture, Row, Text } from "../kit";
import { LetterPopup } from "../kit/war";

/** One of the letters with which somebody is challenged or wanted, and how many the player has. */
export const wantedItemSelect = (
  <Component as="button" width={180} height={232} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <ItemCell name="item" left={32} top={20} touchable={false} />
    <Text
      name="txt_name"
      look="onDark"
      align="center"
      left={12}
      right={12}
      top={142}
      height={34}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <Row art="chip" left={30} top={178} width={120} height={38} pad={[0, 10, 3, 10]}>
      <Text name="txt_count" look="song" align="center" grow={1} />
    </Row>
  </Component>
);

/** Lets the player choose the letter of a challenge. */
export default (
  <LetterPopup title="下戰帖" lines={3}>
    挑戰
  </LetterPopup>
);
