import { Button, CheckBox, List, Nobody, Popup, Row, Spring } from "../kit";

/** Lets the player choose the pets that go back into the wild. */
export default (
  <Popup title="放歸" width={690} height={960} controllers={{ c_noItem: ["list", "nobody"] }}>
    <Row flow="stack" grow={1}>
      <List
        name="list_pet"
        item="petItem2"
        layout="flowAcross"
        columns={3}
        virtual
        scroll="vertical"
        selection="multiple"
        gap={[18, 18]}
        pad={[8, 4, 8, 4]}
        cover
        at={{ c_noItem: { show: "list" } }}
      />
      <Nobody art="lostPet" at={{ c_noItem: { show: "nobody" } }}>
        暫無可放歸的猛獸
      </Nobody>
    </Row>
    <Row gap={14}>
      <CheckBox name="btn_all">全選</CheckBox>
      <Spring />
      <Button name="btn_get" look="paper" small>
        獲取
      </Button>
      <Button name="btn_release" look="red">
        放歸
      </Button>
    </Row>
  </Popup>
);
