import { Component, EdgeTab, List, Loader, Picture, Popup, placeArt, Row, Text } from "../kit";

const SCENE = { width: 632, height: 400 };
const onSale = { c1: { show: ["onSale", "expired"] } };

export const giftTab = <EdgeTab />;

/** The price: gold, or money of the player's own country. */
const BuyButton = () => (
  <Component
    as="button"
    name="btn_buy"
    width={330}
    height={92}
    controllers={{ button: ["up", "down"], price: ["gold", "money"] }}
    opaque
  >
    <Picture art="buttonGold" cover at={{ button: { icon: { down: "buttonGoldDown" } } }} />
    <Loader name="icon" left={80} top={14} width={54} height={54} at={{ price: { show: "gold" } }} />
    <Text
      name="title"
      look="buttonGold"
      align="center"
      left={20}
      right={20}
      top={4}
      bottom={14}
      at={{ price: { move: { gold: [26, 0] } } }}
    />
  </Component>
);

/** An offer of just what the player needs, from somebody at a stall of the fair. */
export default (
  <Popup width={680} height={764} pad={0} controllers={{ c1: ["onSale", "soldOut", "expired"] }}>
    <List
      name="list_tab"
      item="giftTab"
      layout="row"
      selection="single"
      scroll="horizontal"
      virtual
      gap={4}
      left={26}
      right={26}
      top={-44}
      height={66}
      stays
    />
    <Component name="comp_scene" left={24} top={26} {...SCENE} clip touchable={false}>
      <Loader art={placeArt("fairAtNight")} left={-118} top={-92} width={750} height={460} />
      <Component name="btn_spine" left={-10} width={330} top={0} height={520} />
      <Loader art={placeArt("merchantCounter")} left={-112} top={226} width={750} height={190} />
    </Component>
    <Picture
      art="cellOn"
      left={18}
      top={20}
      width={SCENE.width + 12}
      height={SCENE.height + 12}
      touchable={false}
    />
    <Loader name="loader_title" left={316} top={56} width={330} height={83} touchable={false} />
    <Loader name="loader_des" left={326} top={146} width={310} height={84} touchable={false} />
    <Row left={336} top={246} width={290} height={40} art="caption" pad={[0, 10, 2, 10]}>
      <Text name="txt_time" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
    </Row>
    <List
      name="list_reward"
      item="UILibNew/GridItem"
      layout="row"
      align="center"
      gap={22}
      left={30}
      right={30}
      top={452}
      height={120}
      at={{ c1: { alpha: { soldOut: 0.5 } } }}
    />
    <Row left={0} right={0} top={604} height={100} justify="center" at={onSale}>
      <BuyButton />
    </Row>
    <Picture art="soldOut" left={280} top={606} width={120} height={84} at={{ c1: { show: "soldOut" } }} />
  </Popup>
);
