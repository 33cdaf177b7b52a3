import { Button, Column, Component, List, Picture, Popup, Row, Spring, Tabs, Text, Use } from "../kit";
import { LetterStock } from "../kit/war";

const fights = { c1: { show: "fights" } };
/** Room for what makes somebody wanted. */
const BOARD_FOOT = 90;
const wanted = { c1: { show: "wanted" } };

/** Somebody who is wanted. */
export const WantedItem = (
  <Component as="button" width={636} height={142} opaque>
    <Picture art="row" cover />
    <Row cover pad={[0, 18, 8, 18]} gap={14}>
      <Use name="btn_head" item="UILibNew/HeadItem_row" />
      <Column grow={1}>
        <Row gap={8} height={38}>
          <Text name="txt_name" width={170} />
          <Text name="txt_title" look="small" grow={1} />
        </Row>
        <Text name="txt_publisher" look="small" height={34} />
        <Row gap={8} height={36}>
          <Picture art="time" width={30} height={30} />
          <Text name="txt_time" look="bad" size={24} grow={1} />
        </Row>
      </Column>
      <Button name="btn_look" look="jade" small>
        查看
      </Button>
    </Row>
    <Picture name="img_chased" art="chased" right={146} top={46} touchable={false} />
  </Component>
);

/** What the town talks about: fights, and who is wanted. */
export default (
  <Popup
    titleName="txt_title"
    title="戰事公告"
    close="closeButton"
    width={716}
    height={980}
    gap={12}
    pad={[70, 40, 40, 40]}
    controllers={{ c1: ["fights", "wanted"], c2: ["filled", "empty"] }}
  >
    <Tabs controller="c1" tabs={{ tab0: "戰事", tab1: "通緝" }} />
    <Row flow="stack" grow={1}>
      <List
        name="list_notice"
        item="gonggaoItem"
        layout="column"
        virtual
        scroll="vertical"
        gap={6}
        left={0}
        right={0}
        top={0}
        bottom={50}
        at={fights}
      />
      <List
        name="list_wanted"
        item="WantedItem"
        layout="column"
        virtual
        scroll="vertical"
        gap={6}
        left={0}
        right={0}
        top={0}
        bottom={BOARD_FOOT + 50}
        at={wanted}
      />
      <Column cover center gap={12} touchable={false} at={{ c2: { show: "empty" } }}>
        <Picture art="quietTown" alpha={0.8} />
        <Text look="small" align="center" width={420}>
          城裡風平浪靜
        </Text>
      </Column>
      <Text
        name="txt_des"
        look="small"
        align="center"
        left={0}
        right={0}
        bottom={0}
        height={36}
        at={{ c1: { move: { wanted: [0, -BOARD_FOOT] } } }}
      />
      <Row left={0} right={0} bottom={0} height={84} pad={[0, 4]} at={wanted}>
        <LetterStock />
        <Spring />
        <Button name="btn_publish" look="red" width={220}>
          發布通緝
        </Button>
      </Row>
    </Row>
  </Popup>
);
