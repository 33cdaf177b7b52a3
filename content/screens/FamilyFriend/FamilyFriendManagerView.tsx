import { Button, Column, List, Picture, PlayerRow, Popup, Row, Tabs, Text } from "../kit";

const inTab = (page: string) => ({ tab: { show: page } });

/** The families that are linked to the player's, and those that once were. */
export default (
  <Popup
    title="世交名冊"
    width={736}
    height={880}
    gap={12}
    pad={[66, 24, 40, 24]}
    controllers={{ tab: ["families", "history"], state: ["list", "nobody"] }}
  >
    <Tabs controller="tab" tabs={{ btn_families: "世交", btn_marriages: "聯姻往事" }} />
    <Row art="card" height={72} pad={[0, 24]}>
      <Text name="txt_des" look="small" size={24} align="center" grow={1} />
    </Row>
    <Row flow="stack" grow={1}>
      <List
        name="list"
        item="managerItem"
        layout="column"
        virtual
        scroll="vertical"
        gap={6}
        cover
        at={{ state: { show: "list" } }}
      />
      <Column cover center gap={12} touchable={false} at={{ state: { show: "nobody" } }}>
        <Picture art="mailRead" alpha={0.8} />
        <Text look="small" align="center" width={420} at={{ tab: { text: { history: "尚無聯姻往事" } } }}>
          尚無世交之家
        </Text>
      </Column>
    </Row>
  </Popup>
);

export const managerItem = (
  <PlayerRow
    width={688}
    height={112}
    line={<Text name="txt_title" look="small" grow={1} />}
    controllers={{ tab: ["families", "history"] }}
  >
    <Row flow="stack" width={116} height={66}>
      <Button name="btn_dissolve" look="paper" small width={116} at={inTab("families")}>
        解除
      </Button>
      <Text name="txt_marry" look="song" align="right" cover at={inTab("history")} />
    </Row>
    <Button name="btn_marry" look="jade" small width={110}>
      提親
    </Button>
  </PlayerRow>
);
