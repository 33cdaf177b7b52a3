import { Button, Column, List, Picture, Popup, Row, Spring, Tabs, Text } from "../kit";
import { LetterStock, Townsman } from "../kit/war";

const fights = { c1: { show: "fights" } };
/** Room below the board for the letters that make somebody wanted. */
const BOARD_FOOT = 90;
const wanted = { c1: { show: "wanted" } };

/** A wanted player. */
export const WantedItem = (
  <Townsman
    lines={[
      <Text name="txt_publisher" look="small" height={34} />,
      <Row gap={8} height={36}>
        <Picture art="time" width={30} height={30} />
        <Text name="txt_time" look="bad" size={24} grow={1} />
      </Row>,
    ]}
  >
    <Picture name="img_chased" art="chased" right={176} top={44} touchable={false} />
    <Button name="btn_look" look="jade" small>
      查看
    </Button>
  </Townsman>
);

const rows = {
  layout: "column",
  virtual: true,
  scroll: "vertical",
  gap: 6,
  left: 0,
  right: 0,
  top: 0,
} as const;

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
      <List name="list_notice" item="gonggaoItem" {...rows} bottom={50} at={fights} />
      <List name="list_wanted" item="WantedItem" {...rows} bottom={BOARD_FOOT + 50} at={wanted} />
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
