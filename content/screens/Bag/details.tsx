import { Button, type Children, Column, Cost, ItemCell, Popup, Row, Text, Use } from "../kit";

/** What an item is and how many there are. */
const About = ({ children }: { children?: Children }) => (
  <Column gap={14}>
    <Row gap={20} art="inset" pad={[16, 18]}>
      <ItemCell name="item" />
      <Column grow={1} gap={8}>
        <Text name="txt_name" look="heading" />
        <Text name="txt_num" look="small" />
      </Column>
      {children}
    </Row>
    <Text name="txt_desc" wrap valign="top" lineSpacing={8} height={84} margin={[0, 8]} />
  </Column>
);

const HowMany = () => (
  <Row justify="center">
    <Use name="sliderComp" item="UILibNew/com_Slider" />
  </Row>
);

export const BagDetailView = (
  <Popup title="道具" controllers={{ c_use: ["use", "look"] }}>
    <About>
      <Button name="btn_get" look="jade" small>
        獲取途徑
      </Button>
    </About>
    <Row flow="stack" height={206}>
      <Column cover gap={20} justify="end" at={{ c_use: { show: "use" } }}>
        <HowMany />
        <Row justify="center">
          <Button name="btn_use">使用</Button>
        </Row>
      </Column>
      <Row cover justify="center" align="end" at={{ c_use: { show: "look" } }}>
        <Button name="btn_ok">確定</Button>
      </Row>
    </Row>
  </Popup>
);

export const BagBuyView = (
  <Popup title="購買">
    <About />
    <HowMany />
    <Row justify="center">
      <Cost name="cost" plain />
    </Row>
    <Row justify="center">
      <Button name="btn_use">購買</Button>
    </Row>
  </Popup>
);
