import { Button, Column, Field, List, Picture, Popup, RichText, Row, Tabs, Text } from "../kit";
import { Townsman } from "../kit/war";

/** A player who has tried to take this one's seat. */
export const MarketReportItem = (
  <Townsman
    height={156}
    time={<Text name="txt_time" look="small" align="right" width={120} />}
    lines={<RichText name="txt_desc" size={22} height={68} valign="top" />}
  >
    <Picture name="img_win" art="kept" width={104} height={74} />
  </Townsman>
);

/** A project of somebody for whom the player has searched. */
export const MarketReportItem2 = (
  <Townsman height={128} lines={<RichText name="txt_desc" size={22} wrap={false} height={36} />}>
    <Button name="btn_go" look="jade" small width={120}>
      前往
    </Button>
  </Townsman>
);

const list = { layout: "column", virtual: true, scroll: "vertical", selection: "none", gap: 6 } as const;

/** The players who have challenged the player, and a search for the seats of others. */
export default (
  <Popup
    title="挑戰戰報"
    width={716}
    height={900}
    gap={12}
    pad={[70, 40, 44, 40]}
    controllers={{ tabC: ["reports", "search"], c1: ["list", "nobody"] }}
  >
    <Tabs controller="tabC" tabs={{ tab0: "戰報", tab1: "搜尋" }} />
    <Row flow="stack" grow={1}>
      <List name="list0" item="MarketReportItem" {...list} cover at={{ tabC: { show: "reports" } }} />
      <Column cover gap={14} at={{ tabC: { show: "search" } }}>
        <Row gap={12}>
          <Field name="txt_search" prompt="輸入掌櫃的編號" maxLength={24} grow={1} />
          <Button name="btn_search" small width={130}>
            搜尋
          </Button>
        </Row>
        <List name="list1" item="MarketReportItem2" {...list} grow={1} />
      </Column>
      <Column cover center gap={16} touchable={false} at={{ c1: { show: "nobody" } }}>
        <Picture art="coldTea" />
        <Text name="txt_empty" look="body" align="center" width={480} />
      </Column>
    </Row>
  </Popup>
);
