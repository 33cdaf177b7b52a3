import {
  Button,
  Column,
  Component,
  DropDown,
  List,
  Nobody,
  Picture,
  Popup,
  Row,
  Spring,
  Text,
  Use,
} from "../kit";

/** What a pet would bring the hero. */
const Gain = () => (
  <Column grow={1} gap={4}>
    <Text name="txt_name" look="heading" size={28} />
    <Row gap={6}>
      <Picture art="power" width={34} height={34} />
      <Text name="txt_gain" look="good" width={130} />
      <Text look="small" fit="both">
        匹配
      </Text>
      <Text name="txt_match" look="song" grow={1} />
    </Row>
  </Column>
);

/** A pet to choose; one that another hero wears changes over. */
export const PetSelectItem = (
  <Component
    as="button"
    width={612}
    height={140}
    opaque
    controllers={{ c_use: ["free", "worn"], c_price: ["free", "gold"] }}
  >
    <Picture art="row" cover />
    <Row cover pad={[8, 18, 14, 16]} gap={16}>
      <Use name="head" item="petHeadItem" touchable={false} />
      <Gain />
      <Column width={180} align="center" gap={2}>
        <Row flow="stack" width={180} height={66}>
          <Button name="btn_use" small left={15} top={0} at={{ c_use: { show: "free" } }}>
            使用
          </Button>
          <Button name="btn_change" look="paper" small left={15} top={0} at={{ c_use: { show: "worn" } }}>
            替換
          </Button>
        </Row>
        <Row flow="stack" width={180} height={48}>
          <Text name="txt_free" look="tiny" align="center" cover at={{ c_price: { show: "free" } }} />
          <Use
            name="cost"
            item="UILibNew/btnResCostNoBG"
            left={0}
            top={0}
            width={180}
            at={{ c_price: { show: "gold" } }}
          />
        </Row>
      </Column>
    </Row>
    <Row left={12} top={-6} height={30} art="caption" pad={[0, 10, 2, 10]} at={{ c_use: { show: "worn" } }}>
      <Text look="onDarkSmall" fit="both">
        使用中
      </Text>
    </Row>
  </Component>
);

/** Lets the player choose the pet that a hero wears. */
export default (
  <Popup
    title="更換猛獸"
    width={700}
    height={992}
    controllers={{ c_now: ["pet", "nobody"], c_noItem: ["list", "nobody"] }}
  >
    <Row height={140} art="inset" pad={[14, 18]} flow="stack">
      <Row name="group_now" cover pad={[14, 18]} gap={16} at={{ c_now: { show: "pet" } }}>
        <Use name="head" item="petHeadItem" touchable={false} />
        <Gain />
      </Row>
      <Row cover center at={{ c_now: { show: "nobody" } }}>
        <Text look="small" fit="both">
          尚未裝備猛獸
        </Text>
      </Row>
    </Row>
    <Row flow="stack" grow={1}>
      <List
        name="list_pet"
        item="PetSelectItem"
        virtual
        scroll="vertical"
        selection="single"
        gap={10}
        pad={[8, 0, 0, 0]}
        cover
        at={{ c_noItem: { show: "list" } }}
      />
      <Nobody art="lostPet" at={{ c_noItem: { show: "nobody" } }}>
        暫無可裝備的猛獸
      </Nobody>
    </Row>
    <Row>
      <Spring />
      <DropDown name="combo_quality" width={180} />
    </Row>
  </Popup>
);
