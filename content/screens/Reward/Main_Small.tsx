import { Component, List, Picture, Text } from "../kit";

export default (
  <Component width={750} height={420} opaque>
    <Picture art="toast" left={0} right={0} top={90} bottom={0} />
    <Picture art="banner" left={55} top={0} />
    <Text look="title" align="center" left={150} right={150} top={32} height={60}>
      恭喜獲得
    </Text>
    <List
      name="list_reward"
      item="UILibNew/GridItem"
      layout="flowAcross"
      columns={4}
      virtual
      scroll="vertical"
      align="center"
      gap={[40, 30]}
      left={60}
      right={60}
      top={190}
      bottom={84}
    />
    <Text
      name="group_clickTip"
      look="onDarkSmall"
      align="center"
      left={0}
      right={0}
      bottom={22}
      visible={false}
    >
      點擊任意處關閉
    </Text>
  </Component>
);
