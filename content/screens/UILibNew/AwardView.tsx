import { Component, List, Loader, Picture, Text } from "../kit";

/** As high as one row of awards needs; the view makes room for more. */
export default (
  <Component width={750} height={420} opaque>
    <Picture art="toast" left={0} right={0} top={90} bottom={48} />
    <Loader name="titleLoad" left={55} right={55} top={0} height={150} />
    <Component name="titleEff" left={375} top={75} width={1} height={1} touchable={false} />
    <List
      name="list"
      item="GridItem"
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
    <Text look="onDarkSmall" align="center" left={0} right={0} bottom={4}>
      點擊任意處關閉
    </Text>
  </Component>
);
