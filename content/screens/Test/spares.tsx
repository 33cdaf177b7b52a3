import { Button, Column, Component, Picture, Row, Use } from "../kit";

/** Two figures who fight, and the watch on its round. */
export const world = (
  <Component width={560} height={420}>
    <Picture art="inset" cover />
    <Component name="comp_ground" cover opaque scale={1.4} />
  </Component>
);

/** Pieces that no screen uses yet. */
export const spares = (
  <Component width={702} height={900}>
    <Column cover pad={[16, 0]} gap={18}>
      <Row gap={26} justify="center" height={140}>
        <Use name="item_many" item="Spare/simpleItem" />
        <Use name="item_one" item="Spare/simpleItem" />
        <Use name="comp_head" item="Spare/roundHead" />
        <Use name="comp_tips" item="Spare/commTips" />
      </Row>
      <Row gap={12} justify="center">
        <Button name="btn_label" look="jade" small>
          標籤
        </Button>
        <Button name="btn_equip" look="jade" small>
          衣冠
        </Button>
        <Button name="btn_split" small>
          拆分
        </Button>
        <Button name="btn_gains" small>
          小獎勵
        </Button>
      </Row>
      <Row gap={20} justify="center" align="start">
        <Use name="comp_entries" item="Spare/MainBtnEnteryView" />
        <Use name="comp_world" item="world" />
      </Row>
    </Column>
  </Component>
);
