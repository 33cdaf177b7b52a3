import { Component, List, Loader, Picture, Popup, Row, Text } from "../kit";

/** A talent to choose; its description stands below. */
export const VipTalentItem = (
  <Component as="button" width={112} height={112} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={10} top={10} width={92} height={92} />
  </Component>
);

export const VipServantTalent = (
  <Popup title="天賦" width={620} height={470} gap={14} controllers={{ c1: ["talents", "none"] }}>
    <Row flow="stack" grow={1}>
      <List
        name="list_talent"
        item="VipTalentItem"
        layout="row"
        scroll="horizontal"
        selection="single"
        align="center"
        gap={10}
        left={0}
        right={0}
        top={0}
        height={116}
        at={{ c1: { show: "talents" } }}
      />
      <Component name="comp_talent" left={0} right={0} top={130} bottom={0} at={{ c1: { show: "talents" } }}>
        <Picture art="inset" cover />
        <Text name="txt_name" look="heading" align="center" left={20} right={20} top={18} height={40} />
        <Text name="txt_des" align="center" wrap left={24} right={24} top={66} height={80} />
      </Component>
      <Text
        look="small"
        align="center"
        left={0}
        right={0}
        top={110}
        height={40}
        at={{ c1: { show: "none" } }}
      >
        此英雄暫無天賦
      </Text>
    </Row>
  </Popup>
);

/** Tells what the titles of a confidant bring. */
export const VipBosomBeautyTips = (
  <Popup title="封號" width={620} gap={12} close="btn_close">
    <Row height={64} art="inset" pad={[0, 20]}>
      <Text name="txt_now" look="good" size={26} grow={1} />
    </Row>
    <Text name="txt_later" wrap lineSpacing={10} height={290} />
  </Popup>
);
