import type { TransitionData } from "../../../src/platform/kit/format";
import { Button, Component, EdgeTab, List, Picture, RoundButton, Row, SceneButton, Text, Use } from "../kit";

export const pageTab = <EdgeTab lockable />;

const turn: TransitionData = {
  steps: [
    { at: 0, target: "sign", what: "rotation", from: 0, to: 360, duration: 420, ease: "backInOut" },
    { at: 420, target: "sign", what: "rotation", to: 0 },
  ],
};

/** Exchanges an order for another one. */
export const exchangeButton = (
  <Component
    as="button"
    width={250}
    height={92}
    controllers={{ button: ["up", "down", "off"] }}
    transitions={{ t0: turn }}
  >
    <Picture
      art="buttonPaper"
      cover
      at={{ button: { icon: { down: "buttonPaperDown", off: "buttonPaperOff" } } }}
    />
    <Picture name="sign" art="renew" left={22} top={18} pivot={[0.5, 0.5]} />
    <Text
      name="title"
      look="buttonGold"
      size={30}
      align="center"
      left={72}
      right={16}
      top={6}
      bottom={14}
      at={{ button: { color: { off: "#54402c" } } }}
    />
  </Component>
);

const atQuay = { c2: { show: "order" } };

/** The harbour, and the table on which its orders lie. */
export default (
  <Component
    width={750}
    height={1334}
    controllers={{
      c1: ["first", "second", "third"],
      c2: ["order", "locked", "sailing"],
      c3: ["collecting", "back", "settled"],
    }}
  >
    <Use name="harbour" item="Harbour" cover />
    <Row name="group_up" left={0} right={0} top={0} height={150}>
      <Use name="mainTop" item="Main/MainTop" left={0} top={0} />
      <SceneButton name="btn_shop" art="tabShop" title="產物商店" left={632} top={160} />
    </Row>
    <Row name="table" cover>
      <Component left={0} right={0} bottom={0} height={532} opaque>
        <Picture art="desk" cover />
      </Component>
      <Row left={14} bottom={490} gap={4}>
        {["第一訂單", "第二訂單", "第三訂單"].map((title, index) => (
          <Use name={`btn_page_${index}`} item="pageTab" mode="radio" page={{ controller: "c1", index }}>
            {title}
          </Use>
        ))}
      </Row>
      <Row
        right={10}
        bottom={484}
        width={226}
        height={58}
        art="incomePlate"
        pad={[0, 14, 6, 12]}
        gap={2}
        at={{ ...atQuay, c3: { show: ["collecting", "settled"] } }}
      >
        <Picture art="time" width={42} height={42} />
        <Text name="txt_time" look="number" size={30} color="#ffe48a" align="center" grow={1}>
          00:00:00
        </Text>
      </Row>
      <List
        name="list_show"
        item="OrderItem"
        layout="row"
        scroll="horizontal"
        paged
        pageController="c1"
        left={0}
        right={0}
        bottom={148}
        height={300}
      />
      <RoundButton name="btn_back" sign="back" left={22} bottom={38} />
      <Row left={130} right={20} bottom={20} height={112} gap={12} justify="end" at={atQuay}>
        <Use name="btn_update" item="exchangeButton" at={{ c3: { show: "collecting" } }} />
        <Button name="btn_trade" width={324} height={104} at={{ c3: { show: "collecting" } }}>
          出航
        </Button>
      </Row>
      <Row
        left={130}
        right={20}
        bottom={20}
        height={112}
        justify="end"
        at={{ ...atQuay, c3: { show: "back" } }}
      >
        <Button name="btn_get" width={324} height={104}>
          領取
        </Button>
      </Row>
      <Text
        look="songDark"
        size={28}
        align="center"
        left={130}
        right={20}
        bottom={46}
        height={50}
        at={{ ...atQuay, c3: { show: "settled" } }}
      >
        貨已售罄，靜候下一張訂單
      </Text>
      <Component name="btn_finger" right={80} bottom={84} width={1} height={1} touchable={false} />
    </Row>
  </Component>
);
