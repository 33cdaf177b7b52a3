import {
  Button,
  Column,
  Component,
  List,
  Loader,
  MaskShape,
  Picture,
  Popup,
  RedPoint,
  Row,
  Text,
} from "../kit";

const image = (path: string) => `resource/assets/image/${path}.png`;

export const PassTrafficItem = (
  <Component
    as="button"
    width={172}
    height={176}
    controllers={{ button: ["up", "selected"], c1: ["idle", "used"] }}
    opaque
  >
    <Picture art="row" cover at={{ button: { show: "up" } }} />
    <Picture art="rowOn" cover at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={26} top={10} width={120} height={116} />
    <Text name="title" look="song" size={24} align="center" left={6} right={6} top={128} height={34} />
    <Picture art="tick" left={122} top={6} at={{ c1: { show: "used" } }} />
    <RedPoint />
  </Component>
);

/** The carriages with which the player can travel. */
export default (
  <Popup
    title="車馬"
    width={680}
    height={930}
    gap={12}
    controllers={{ c1: ["used", "otherWay", "locked", "usable"], c2: ["effects", "none"] }}
  >
    <Component name="comp_view" grow={1} clip>
      <MaskShape name="round" left={4} right={4} top={4} bottom={4} radius={14} />
      <Loader
        name="loader_BG"
        left={-79}
        bottom={-160}
        width={750}
        height={700}
        art={image("bg/carriage_land")}
        fit="cover"
        mask="round"
      />
      <Loader
        name="loader_traffic"
        left={76}
        top={6}
        width={440}
        bottom={-6}
        art={image("full/carriage_1")}
      />
      <Picture art="cellOn" cover />
    </Component>
    <Row height={40} justify="center" gap={16}>
      <Text name="txt_effect0" look="good" size={24} fit="both" at={{ c2: { show: "effects" } }}>
        貿易銀兩消耗-5%
      </Text>
      <Text name="txt_effect1" look="good" size={24} fit="both" at={{ c2: { show: "effects" } }}>
        貿易見識產出+5%
      </Text>
    </Row>
    <Row height={200} art="inset" pad={[8, 14]}>
      <List
        name="list_show"
        item="PassTrafficItem"
        layout="row"
        selection="single"
        scroll="horizontal"
        gap={8}
        grow={1}
        height={180}
      />
    </Row>
    <Row height={84} justify="center" flow="stack">
      <Row cover justify="center">
        <Button name="btn_use" at={{ c1: { show: ["otherWay", "usable"] } }}>
          使用
        </Button>
      </Row>
      <Row cover justify="center">
        <Text
          name="txt_use"
          look="song"
          align="center"
          width={540}
          at={{ c1: { show: ["locked", "used"] } }}
        />
      </Row>
    </Row>
    <Column align="center" gap={2}>
      <Text name="txt_des0" look="small" align="center" width={540} />
      <Text name="txt_des1" look="small" align="center" width={540} />
    </Column>
  </Popup>
);
