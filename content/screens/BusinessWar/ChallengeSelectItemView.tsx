import { Button, Column, Component, ItemCell, List, Picture, Popup, Row, Text } from "../kit";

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
    <Text name="txt_count" look="song" align="center" left={12} right={12} top={176} height={34} />
  </Component>
);

/** With which letter somebody is challenged. */
export default (
  <Popup title="下戰帖" width={680} close="btn_close">
    <List
      name="list"
      item="wantedItemSelect"
      layout="row"
      selection="single"
      gap={14}
      width={568}
      height={236}
      self="center"
    />
    <Column art="inset" pad={[16, 22]} gap={6}>
      {[0, 1, 2].map((line) => (
        <Row gap={10} height={36}>
          <Picture art="tick" width={26} height={26} />
          <Text name={`txt_des${line}`} size={24} grow={1} />
        </Row>
      ))}
    </Column>
    <Row justify="center">
      <Button name="btn_ok" look="red" width={240}>
        挑戰
      </Button>
    </Row>
  </Popup>
);
