import { Button, Column, Component, ItemCell, List, Picture, PlayerHead, Popup, Row, Text } from "../kit";

/** A hero or confidant, with the numbers that tell how strong they are. */
export const selectItem = (
  <Component as="button" width={592} height={140} opaque>
    <Picture art="row" cover />
    <Row cover pad={[10, 18, 12, 16]} gap={18}>
      <PlayerHead name="head" touchable={false} />
      <Column grow={1} gap={8}>
        <Text name="txt_name" look="heading" size={28} />
        <Row gap={6}>
          <Text name="txt_type" look="small" width={84} />
          <Text name="txt_val" look="good" grow={1} />
        </Row>
      </Column>
      <Button name="btn_use" small>
        選擇
      </Button>
    </Row>
  </Component>
);

/** Lets the player choose who gets the item. */
export default (
  <Popup title="選擇英雄" width={680} height={960} controllers={{ c1: ["list", "nobody"] }}>
    <Row gap={20} art="inset" pad={[14, 18]}>
      <ItemCell name="item" />
      <Column grow={1} gap={6}>
        <Row gap={10}>
          <Text name="txt_name" look="heading" grow={1} />
          <Text name="txt_num" look="heading" align="right" width={100} />
        </Row>
        <Text name="txt_eff" look="small" wrap height={60} />
      </Column>
    </Row>
    <Row flow="stack" grow={1}>
      <List
        name="list"
        item="selectItem"
        virtual
        scroll="vertical"
        gap={10}
        cover
        at={{ c1: { show: "list" } }}
      />
      <Column cover center gap={14} at={{ c1: { show: "nobody" } }}>
        <Picture art="tabHeroes" width={120} height={120} alpha={0.5} />
        <Text look="small" align="center" width={400}>
          尚無合適的人選
        </Text>
      </Column>
    </Row>
  </Popup>
);
