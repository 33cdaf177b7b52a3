import { AwardList, ClosingHint, Component, Picture, Text } from "../kit";

export default (
  <Component panel="popup" width={750} height={420} opaque>
    <Picture art="toast" left={0} right={0} top={90} bottom={0} />
    <Picture art="banner" left={55} top={0} />
    <Text look="title" align="center" left={150} right={150} top={32} height={60}>
      恭喜獲得
    </Text>
    <AwardList name="list_reward" item="UILibNew/GridItem" top={190} bottom={84} />
    <ClosingHint />
  </Component>
);
