import { Component, Cost, Desk, List, Picture, Place, Row, Rows, Shape, Spring, TabList, Text } from "../kit";
import { FOOT_RIM, goodsStates, NicheOfGoods, PriceTags, SHOP_EDGE, ShopHall, SoldOut } from "../kit/shop";

/** Size of the page on the desk, on a screen of the usual height. */
const PAGE = { width: 750, height: 754 };

export const ShopPropItem = <NicheOfGoods />;

export const ShopProp = (
  <Component {...PAGE}>
    <List
      name="list_show"
      item="ShopPropItem"
      layout="flowAcross"
      columns={3}
      virtual
      scroll="vertical"
      selection="none"
      pad={[0, 8, 0, 8]}
      left={7}
      right={7}
      top={0}
      bottom={0}
    />
  </Component>
);

/** Several items that are sold together, side by side on one board. */
export const ShopGigfItem = (
  <Component as="button" width={720} height={192} controllers={{ c1: goodsStates }}>
    <Picture art="nicheWide" left={0} top={0} />
    <List
      name="list_show"
      item="UILibNew/GridItem"
      layout="row"
      gap={10}
      left={20}
      width={500}
      top={16}
      height={118}
      at={{ c1: { grayed: { soldOut: true } } }}
    />
    <Picture art="cabinetBoard" left={-4} right={-4} top={134} height={50} />
    <Text name="title" look="songDark" left={24} width={320} top={142} height={34} />
    <Text
      name="txt_des"
      look="onDarkSmall"
      color="#f3d9a6"
      align="right"
      left={400}
      right={24}
      top={145}
      height={28}
      at={{ c1: { show: "limited" } }}
    />
    {[24, 126].map((x) => (
      <Shape fill="#d64a34" left={548 + x - 1.5} top={0} width={3} height={44} />
    ))}
    <PriceTags left={548} top={38} />
    <SoldOut left={210} top={26} />
  </Component>
);

export const ShopGiftBag = (
  <Component {...PAGE}>
    <Row art="caption" right={16} top={-64} height={42} gap={8} pad={[0, 12, 2, 16]}>
      <Text look="onDarkSmall" fit="both">
        刷新倒數
      </Text>
      <Text name="txt_time" look="onDark" size={22} width={104} />
    </Row>
    <Rows name="list_show" item="ShopGigfItem" left={15} right={15} top={0} bottom={0} gap={0} />
  </Component>
);

/** The merchant behind his counter, and his goods below. */
export default (
  <Place title="商店" tint="Jade" scene={<ShopHall name="merchantHall" />}>
    <Desk
      edge={SHOP_EDGE}
      pad={[10, 0, 0, 0]}
      head={<TabList name="list_tab" count={2} width={340} />}
      foot={[<Spring />, <Cost name="comp_coin_0" add />, <Cost name="comp_coin_1" add />]}
    >
      <Row flow="stack" grow={1}>
        <Component name="comp_stack" left={0} right={0} top={0} bottom={-FOOT_RIM} />
      </Row>
    </Desk>
  </Place>
);
