import { Button, Component, List, Loader, Picture, Progress, Row, Text, Use } from "../kit";

const cells = ["cell5", "cell2", "cell3", "cell4"];

/** One kind of goods that the ship waits for. */
export const OrderDemandItem = (
  <Component
    as="button"
    width={702}
    height={94}
    controllers={{ c1: ["open", "aboard", "back", "settled"], c2: ["first", "second", "third", "fourth"] }}
  >
    <Picture art="tableSheet" cover />
    {cells.map((art, index) => (
      <Picture art={art} left={16} top={7} width={76} height={76} at={{ c2: { show: index } }} />
    ))}
    <Loader name="loader_res_0" left={21} top={12} width={66} height={66} />
    <Component as="button" name="btn_clickTips" left={16} top={7} width={76} height={76} opaque />
    <Text name="txt_itemName" look="song" size={30} left={110} top={8} width={160} height={40} />
    <Text name="txt_itemNeed" look="good" left={110} top={48} width={170} height={34} />
    <Progress
      name="bar_need"
      look="jade"
      left={280}
      top={36}
      width={230}
      height={22}
      at={{ c1: { show: ["open", "aboard"] } }}
    />
    <Button name="btn_go" look="jade" small right={20} top={13} width={140} at={{ c1: { show: "open" } }}>
      前往
    </Button>
    <Row right={22} top={16} width={140} height={58} art="loadedSeal" center at={{ c1: { show: "aboard" } }}>
      <Text look="good" color="#2f8a5a" size={30} align="center" width={120}>
        已備齊
      </Text>
    </Row>
    <Row
      right={22}
      top={16}
      width={140}
      height={58}
      art="loadedSeal"
      center
      at={{ c1: { show: ["back", "settled"] } }}
    >
      <Text look="good" color="#2f8a5a" size={30} align="center" width={120}>
        已售出
      </Text>
    </Row>
  </Component>
);

/** The goods of one order. */
export const OrderNormalItem = (
  <Component width={750} height={300}>
    <List
      name="list_show"
      item="OrderDemandItem"
      layout="column"
      scroll="vertical"
      gap={5}
      left={24}
      width={702}
      top={0}
      bottom={0}
    />
  </Component>
);

/** The page of one berth. */
export const OrderItem = (
  <Component as="button" width={750} height={300} controllers={{ c2: ["order", "locked", "sailing"] }}>
    <Component name="comp_goods" cover clip at={{ c2: { show: "order" } }}>
      <Use name="item_normal" item="OrderNormalItem" left={0} top={0} />
    </Component>
    <Row left={24} top={0} width={702} height={294} art="tableSheet" at={{ c2: { show: "locked" } }}>
      <Picture art="lock" left={326} top={66} width={50} height={58} />
      <Text
        name="txt_lockTitle"
        look="song"
        size={30}
        align="center"
        wrap
        left={60}
        right={60}
        top={136}
        height={90}
      />
    </Row>
    <Row left={24} top={0} width={702} height={294} at={{ c2: { show: "sailing" } }}>
      <Picture art="openSea" left={0} top={0} />
      <Component name="btn_effect" left={350} top={158} width={1} height={1} scale={1.5} />
      <Text look="onPicture" size={28} align="center" left={0} right={0} top={188} height={40}>
        貨船航行中
      </Text>
      <Text
        name="txt_tradeTime"
        look="number"
        size={44}
        color="#ffe48a"
        align="center"
        left={0}
        right={0}
        top={224}
        height={56}
      />
    </Row>
  </Component>
);
