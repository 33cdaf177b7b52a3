import {
  CardWorth,
  Component,
  List,
  Loader,
  Picture,
  Popup,
  Row,
  Spring,
  Stack,
  Tabs,
  Text,
  Use,
} from "../kit";
import { goodsStates, PriceTags, SoldOut } from "../kit/shop";

/** Where stamps begin: below the face. */
const LOWER = 150;

/** A hero or confidant who comes for a number of coins. */
export const ShopServantItem = (
  <Component
    as="button"
    width={220}
    height={388}
    controllers={{ c1: goodsStates, who: ["away", "here"], kind: ["hero", "confidant"] }}
  >
    <Use name="comp_item" item="UILibNew/item_hero_bg" left={0} top={0} />
    <Text
      name="txt_name"
      look="onPicture"
      align="center"
      left={10}
      right={10}
      top={238}
      height={38}
      touchable={false}
    />
    <Row
      left={11}
      right={11}
      top={204}
      height={36}
      justify="between"
      touchable={false}
      at={{ kind: { show: "confidant" } }}
    >
      <CardWorth art="influence" name="txt_friend" />
      <CardWorth art="charm" name="txt_charm" />
    </Row>
    <Picture art="had" left={50} top={LOWER} touchable={false} at={{ who: { show: "here" } }} />
    <SoldOut left={50} top={LOWER} />
    <PriceTags left={35} top={286} />
    <Text
      name="txt_des"
      look="small"
      align="center"
      left={4}
      right={4}
      top={346}
      height={30}
      at={{ c1: { show: ["limited", "soldOut"] } }}
    />
  </Component>
);

/** Heroes and confidants for the coins of the lucky draw. */
export default (
  <Popup
    title="幸運商店"
    width={730}
    height={1010}
    pad={[66, 24, 36, 24]}
    gap={10}
    controllers={{ c1: ["servant", "bosom"] }}
  >
    <Row height={70}>
      <Tabs controller="c1" tabs={{ btn_servant: "英雄", btn_bosom: "貴族" }} width={330} />
      <Spring />
      <Component as="button" name="btn_showTips" width={176} height={52} opaque>
        <Picture art="purse" cover />
        <Loader name="load_item" left={4} top={2} width={46} height={46} />
        <Text name="txt_count" look="number" align="center" left={50} right={14} top={8} height={34} />
      </Component>
    </Row>
    <Stack grow={1}>
      <List
        name="list"
        item="ShopServantItem"
        layout="flowAcross"
        columns={3}
        virtual
        scroll="vertical"
        selection="none"
        gap={[11, 8]}
        cover
      />
    </Stack>
  </Popup>
);
