import {
  Button,
  CheckBox,
  Column,
  Component,
  List,
  Loader,
  Picture,
  Popup,
  Progress,
  Row,
  ShelvedItem,
  TabList,
  Text,
} from "../kit";

/** Over a shop's roof: what the shop is making, how many of them, and how far the next one is. */
export const OperationProductQueueView = (
  <Component as="button" width={84} height={98}>
    <Picture art="bubble" cover />
    <Picture name="progressImg" art="bubbleRing" left={0} top={0} fill={{ method: "ring", amount: 0 }} />
    <Loader name="productLoad" left={20} top={20} width={44} height={44} />
    <Picture art="countSeal" left={56} top={-4} />
    <Text name="txt_queue" look="number" size={22} align="center" left={56} top={-4} width={34} height={32} />
    <Component name="mask_bg" cover opaque />
  </Component>
);

/** Over goods that aren't ready yet: how long they take. */
export const ProductCdView = (
  <Component width={190} height={112} touchable={false}>
    <Picture art="mapNote" left={0} right={0} top={0} height={92} />
    <Picture art="mapNoteTail" left={77} top={84} />
    <Text name="txt_name" look="song" align="center" left={14} right={14} top={10} height={34} />
    <Text name="txt_cd" look="good" align="center" left={14} right={14} top={44} height={34} />
  </Component>
);

/** Over goods that the player holds down: a ring that fills until they are thrown away. */
export const OperationProgressView = (
  <Component width={96} height={96} touchable={false}>
    <Picture art="holdGround" cover />
    <Picture name="progressImg" art="holdRing" cover fill={{ method: "ring", amount: 0 }} />
  </Component>
);

const reading = { c1: { show: "reading" } };
const editing = { c1: { show: "editing" } };

/** All goods on the map, by the shops that make them. */
export const BuildProductListView = (
  <Popup
    title="產物"
    width={690}
    gap={12}
    controllers={{ c1: ["reading", "editing"], goods: ["some", "none"] }}
  >
    <TabList name="tabList" scroll="horizontal" height={70} />
    <Row height={356} art="inset" pad={[10, 8]}>
      <List
        name="list"
        item="productItem2"
        layout="column"
        scroll="vertical"
        selection="single"
        gap={2}
        grow={1}
        height={336}
      />
      <Column cover center gap={14} touchable={false} at={{ goods: { show: "none" } }}>
        <Picture art="tabBag" width={110} height={110} alpha={0.5} />
        <Text look="small" fit="both">
          還沒有貨物
        </Text>
      </Column>
    </Row>
    <Row height={40} justify="center">
      <Text name="txt_desc" look="small" align="center" cover at={reading} />
    </Row>
    <Row height={92} gap={20} at={{ goods: { show: "some" } }}>
      <Button name="btn_edit" look="paper" width={180}>
        編輯
      </Button>
      <Text name="txt_time" look="good" size={28} align="center" grow={1} at={reading} />
      <Row width={220} height={92}>
        <Button name="btn_get" width={220} left={0} top={0} at={reading}>
          收取
        </Button>
        <Button name="btn_del" look="red" width={220} left={0} top={0} at={editing}>
          丟棄
        </Button>
      </Row>
    </Row>
  </Popup>
);

export const productItem2 = (
  <Component as="button" width={584} height={112} opaque controllers={{ button: ["up", "selected"] }}>
    <Picture art="row" cover at={{ button: { show: "up" } }} />
    <Picture art="rowOn" cover at={{ button: { show: "selected" } }} />
    <Loader name="loadPrdouct" left={24} top={10} width={96} height={84} fit="contain" />
    <Text name="txt_name" look="song" left={136} width={300} top={16} height={36} />
    <Progress name="proTime" look="jade" left={136} width={340} top={58} height={26} />
    <CheckBox name="btn_sel" right={26} top={26} />
  </Component>
);

/** An item on its board. */
export const storeItem = <ShelvedItem niche="niche2" />;

/** What the shops and fields have brought in. */
export const BuildStoreView = (
  <Popup title="倉 庫 " width={690} controllers={{ c1: ["some", "none"] }}>
    <Row height={590} art="insetDark" pad={[10, 6]}>
      <List
        name="list"
        item="storeItem"
        layout="flowAcross"
        columns={4}
        virtual
        scroll="vertical"
        selection="single"
        align="center"
        gap={[0, 6]}
        grow={1}
        height={566}
      />
      <Row cover center touchable={false} at={{ c1: { show: "none" } }}>
        <Row art="caption" pad={[10, 40, 12, 40]}>
          <Text look="onDark" fit="both">
            倉庫裡還沒有貨物
          </Text>
        </Row>
      </Row>
    </Row>
  </Popup>
);
