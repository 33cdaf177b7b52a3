import { CardWorth, Component, List, Picture, RedPoint, Row, Spring, Text, Use } from "../kit";

const both = ["owned", "missing"];

/** An empty frame, for a confidant whom the player may meet one day. */
export const vacantPortrait = (
  <Component width={220} height={290} touchable={false}>
    <Picture art="cardGround3" left={4} right={4} top={4} bottom={4} />
    <Picture art="vacant" left={0} top={0} />
    <Picture art="cardFrame3" cover />
  </Component>
);

/** A portrait that hangs on the rail: of somebody known, of somebody not met yet, or of nobody. */
export const BosomtItem = (
  <Component as="button" width={220} height={344} controllers={{ c1: ["owned", "missing", "empty"] }} opaque>
    <Picture art="cords" left={30} top={-32} touchable={false} />
    <Use
      name="comp_portrait"
      item="UILibNew/item_hero_bg"
      left={0}
      top={0}
      touchable={false}
      at={{ c1: { show: both, alpha: { missing: 0.5 } } }}
    />
    <Use name="comp_vacant" item="vacantPortrait" left={0} top={0} at={{ c1: { show: "empty" } }} />
    <Row left={14} right={14} top={234} height={40}>
      <Text
        name="txt_name"
        look="onPicture"
        align="center"
        grow={1}
        at={{ c1: { color: { missing: "#d9c9e6", empty: "#d9c9e6" } } }}
      >
        林婉清
      </Text>
    </Row>
    <Picture art="tassel" left={100} top={314} touchable={false} at={{ c1: { show: both } }} />
    <Picture art="friendPlate" left={4} top={278} touchable={false} at={{ c1: { show: both } }} />
    <Row left={12} right={10} top={281} height={38} justify="between" at={{ c1: { show: both } }}>
      <CardWorth art="influence" name="txt_friendship" />
      <CardWorth art="charm" name="txt_charm" />
    </Row>
    <Row name="group_weave" left={8} top={198} width={92} height={34} art="weaving" pad={[0, 8, 3, 34]}>
      <Text look="onDark" size={22} fit="both">
        織房
      </Text>
    </Row>
    <Picture name="img_new" art="fresh" left={84} top={-8} visible={false} touchable={false} />
    <RedPoint right={-4} top={-4} />
  </Component>
);

/** Three portraits under their rail. */
export const BosomtLineItem = (
  <Component width={750} height={384}>
    <Picture art="shelf" left={0} top={0} touchable={false} />
    <List
      name="list_item"
      item="BosomtItem"
      layout="row"
      gap={21}
      left={24}
      top={34}
      width={704}
      height={344}
    />
  </Component>
);

/** The board between the confidants whom the player knows and the others. */
export const BosomtEmptyItem = (
  <Component width={750} height={72}>
    <Row left={24} right={24} top={8} height={52} art="partingPlum" pad={[0, 0, 4, 0]}>
      <Spring />
      <Text look="onDark" fit="both">
        尚未結識
      </Text>
      <Spring />
    </Row>
  </Component>
);
