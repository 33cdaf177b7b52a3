import { Component, Loader, Picture, Row, Text } from "./elements";
import type { Common } from "./hosts";
import { Scene } from "./place";
import type { Children } from "./ScreenElement";

/** Where the desk begins below the counter. */
export const SHOP_EDGE = 432;

/** Height of the foot's upper rim, under which lists go on. */
export const FOOT_RIM = 18;

const HALL = 440;
const COUNTER = 190;

/** The merchant's hall; `ShopKeeper` of the client puts somebody behind its counter. */
export const ShopHall = ({ name }: { name: string }) => (
  <Scene name={name} height={HALL} stands={0} foot={HALL}>
    <Component name="comp_keeper" left={95} width={560} top={0} height={690} touchable={false} />
    <Loader
      art="resource/assets/image/place/merchantCounter.png"
      left={0}
      top={HALL - COUNTER}
      width={750}
      height={COUNTER}
      touchable={false}
    />
  </Scene>
);

/** The states of an item for sale, as pages of its controller "c1". */
export const goodsStates = ["unlimited", "limited", "soldOut", "locked"] as const;
const gone = { c1: { show: "soldOut" } };

/** A price tag that hangs on two cords; a jade one for what is free. */
export const PriceTags = (place: Common) => (
  <Row flow="stack" width={150} height={62} {...place}>
    <Component as="button" name="btn_free" cover opaque>
      <Picture art="priceFree" cover />
      <Text name="title" look="buttonJade" size={26} align="center" left={0} right={0} top={0} bottom={10}>
        免費
      </Text>
    </Component>
    <Component as="button" name="btn_buy" cover opaque at={{ c1: { grayed: { soldOut: true } } }}>
      <Picture art="priceTag" cover />
      <Loader name="icon" left={18} top={7} width={40} height={40} />
      <Text
        name="title"
        look="song"
        color="#5a2410"
        align="center"
        left={56}
        right={14}
        top={10}
        height={34}
      />
    </Component>
  </Row>
);

const GuestMark = (place: Common) => (
  <Row
    name="group_vip"
    left={0}
    top={0}
    height={36}
    width={78}
    art="guestMark"
    pad={[0, 14, 4, 4]}
    {...place}
  >
    <Text name="txt_vip" look="number" size={22} align="center" grow={1}>
      VIP3
    </Text>
  </Row>
);

export const SoldOut = (place: Common) => <Picture art="soldOut" at={gone} touchable={false} {...place} />;

const isThere = { c1: { show: goodsStates } };

/** An item for sale in its niche, with the name on the board and the price below. Some niches are empty. */
export const NicheOfGoods = ({ children }: { children?: Children }) => (
  <Component
    as="button"
    width={240}
    height={222}
    controllers={{ c1: [...goodsStates, "empty"], c2: ["jade", "wine", "night"] }}
    opaque
  >
    <Picture
      art="niche0"
      left={7}
      top={0}
      width={226}
      height={132}
      at={{ c2: { icon: { wine: "niche1", night: "niche2" } } }}
    />
    <Picture art="cabinetPost" left={-8} top={0} width={16} height={222} />
    <Picture art="cabinetPost" right={-8} top={0} width={16} height={222} />
    <Loader
      name="loader_item"
      left={65}
      top={18}
      width={110}
      height={110}
      touchable={false}
      at={{ c1: { show: goodsStates, grayed: { soldOut: true, locked: true } } }}
    />
    <Text
      name="txt_count"
      look="number"
      size={24}
      align="right"
      left={130}
      right={22}
      top={94}
      height={30}
      at={isThere}
    />
    <Picture art="cabinetBoard" left={0} right={0} top={124} height={50} />
    <Text
      name="title"
      look="songDark"
      align="center"
      left={10}
      right={10}
      top={132}
      height={34}
      at={isThere}
    />
    <Text
      name="txt_des"
      look="onDarkSmall"
      color="#f3d9a6"
      align="right"
      left={80}
      right={16}
      top={2}
      height={28}
      at={{ c1: { show: ["limited", "locked"], color: { locked: "#ff9a86" } } }}
    />
    <GuestMark at={isThere} />
    <SoldOut left={60} top={34} />
    {children}
    <PriceTags left={45} top={164} at={isThere} />
  </Component>
);
