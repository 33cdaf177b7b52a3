import { Button, Column, Fact, List, Picture, Popup, RichText, Row, Tabs, Text } from "../kit";
import { Townsman } from "../kit/war";

/** An attack on the player. */
export const ReportItem = (
  <Townsman
    time={<Text name="txt_time" look="small" align="right" width={110} />}
    lines={
      <Row height={42} gap={4}>
        <RichText name="txt_des" size={22} wrap={false} grow={1} />
        <Row name="group_score" width={92} gap={4}>
          <Text look="small" fit="both">
            積分
          </Text>
          <Text name="txt_score" look="bad" size={24} grow={1} />
        </Row>
      </Row>
    }
  >
    <Row width={110}>
      <Button name="btn_replay" look="jade" small width={110}>
        回放
      </Button>
    </Row>
  </Townsman>
);

/** A player who has attacked this one, with the sum of all his attacks. */
export const ReportItem2 = (
  <Townsman
    lines={
      <Row height={42} gap={8}>
        <Fact name="txt_score" label="積分" look="song" width={130} />
        <Fact name="txt_attacks" label="來犯" look="bad" width={104} />
        <Fact name="txt_returns" label="反擊" look="good" grow={1} />
      </Row>
    }
  >
    <Button name="btn_battle" look="red" small width={110}>
      反擊
    </Button>
  </Townsman>
);

/** What rivals did to the player. */
export default (
  <Popup
    title="商戰戰報"
    width={716}
    height={900}
    gap={12}
    pad={[70, 40, 44, 40]}
    controllers={{ tabC: ["defence", "enemies"] }}
  >
    <Tabs controller="tabC" tabs={{ tab0: "防守", tab1: "敵人" }} />
    <Row flow="stack" grow={1}>
      <List
        name="list0"
        item="ReportItem"
        layout="column"
        virtual
        scroll="vertical"
        gap={6}
        cover
        at={{ tabC: { show: "defence" } }}
      />
      <List
        name="list1"
        item="ReportItem2"
        layout="column"
        virtual
        scroll="vertical"
        gap={6}
        cover
        at={{ tabC: { show: "enemies" } }}
      />
      <Column cover center gap={12} touchable={false}>
        <Picture name="img_empty" art="quietTown" alpha={0.8} />
        <Text name="txt_empty" look="small" align="center" width={420} />
      </Column>
    </Row>
  </Popup>
);
