import { Component, List, Picture, PlayerHead, Popup, Row, Text } from "../kit";

/** A hero who has come home stronger. */
export const winTotalItem = (
  <Component as="button" width={98} height={120}>
    <PlayerHead small name="btn_head" left={3} top={0} touchable={false} />
  </Component>
);

/** The heroes who have come home stronger. In the middle, the power of all of them counts up. */
export default (
  <Popup title="越戰越強" width={700} height={484} gap={0} align="center">
    <Text name="txt_des" look="heading" size={26} align="center" width={612} height={44} />
    <Row grow={1}>
      <Picture art="divider" />
    </Row>
    <List
      name="list_hero"
      item="winTotalItem"
      layout="row"
      virtual
      scroll="horizontal"
      align="center"
      gap={4}
      width={612}
      height={122}
    />
  </Popup>
);
