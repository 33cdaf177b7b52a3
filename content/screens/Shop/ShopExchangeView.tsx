import { Component, Desk, EdgeTab, List, Loader, Picture, Place, Popup, Row, Tabs, Text, Use } from "../kit";
import { FOOT_RIM, NicheOfGoods, SHOP_EDGE, ShopHall } from "../kit/shop";

export const shopTab = <EdgeTab width={145} />;

export const ShopExchangeItem = <NicheOfGoods />;

/** The merchant's hall by lamplight, where players pay with what they have earned in other features. */
export default (
  <Place
    title="商店"
    tint="Clay"
    controllers={{ c_setTab: ["all", "sorted"], c_sort: ["goods", "materials", "monthly"] }}
    scene={<ShopHall name="merchantHallByLamps" />}
  >
    <Desk
      edge={SHOP_EDGE}
      pad={[10, 0, 0, 0]}
      head={[
        <List
          name="list_tab"
          item="shopTab"
          layout="row"
          scroll="horizontal"
          selection="single"
          gap={4}
          pad={[0, 24]}
          left={-24}
          right={84}
          top={0}
          bottom={0}
          stays
        />,
        <Use name="btn_all" item="shopTab" right={-24} top={0} width={104}>
          全部
        </Use>,
      ]}
      foot={[
        <List
          name="list_cost"
          item="UILibNew/btnResAdd"
          layout="flowAcross"
          columns={3}
          selection="none"
          gap={[6, 8]}
          scale={0.9}
          left={150}
          top={26}
          width={642}
          height={104}
          align="right"
          valign="middle"
        />,
        <Tabs
          controller="c_sort"
          tabs={{ btn_goods: "道具", btn_materials: "食材", btn_monthly: "月限购" }}
          left={118}
          width={396}
          top={44}
          at={{ c_setTab: { show: "sorted" } }}
        />,
      ]}
    >
      <Row flow="stack" grow={1}>
        <List
          name="list"
          item="ShopExchangeItem"
          layout="flowAcross"
          columns={3}
          virtual
          scroll="vertical"
          selection="none"
          pad={[0, 8, 0, 8]}
          left={7}
          right={7}
          top={0}
          bottom={-FOOT_RIM}
        />
      </Row>
    </Desk>
  </Place>
);

/** A shop to choose, with its coin and how many of them the player has. */
export const shopTypeItem = (
  <Component as="button" width={290} height={104} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="row" cover at={{ button: { icon: { selected: "rowMine" } } }} />
    <Loader name="icon" left={16} top={14} width={72} height={72} />
    <Text name="title" look="heading" size={28} left={100} right={10} top={12} height={40} />
    <Text name="txt_count" look="song" size={24} left={100} right={10} top={54} height={32} />
  </Component>
);

/** All shops that take other things than money. */
export const ShopDoExchange = (
  <Popup title="兌換商店" width={690}>
    <List
      name="list"
      item="shopTypeItem"
      layout="flowAcross"
      columns={2}
      selection="single"
      align="center"
      gap={[10, 10]}
      height={452}
    />
  </Popup>
);
