import { Desk, EdgeTab, List, Place, Row } from "../kit";
import { FOOT_RIM, NicheOfGoods, SHOP_EDGE, ShopHall } from "../kit/shop";

export const shopTypeItem = <EdgeTab />;

export const ShopExchangeItem = <NicheOfGoods />;

/** The same hall by lamplight: here people pay with what they have earned somewhere. */
export default (
  <Place title="商店" tint="Clay" scene={<ShopHall name="merchantHallByLamps" />}>
    <Desk
      edge={SHOP_EDGE}
      pad={[10, 0, 0, 0]}
      head={
        <List
          name="list_tab"
          item="shopTypeItem"
          layout="row"
          scroll="horizontal"
          selection="single"
          gap={4}
          pad={[0, 24]}
          left={-24}
          right={-24}
          top={0}
          bottom={0}
        />
      }
      foot={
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
        />
      }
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
