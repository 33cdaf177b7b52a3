import { Component, Loader, Picture, Text } from "../kit";

/** What the guide says, beside the thing it points at. The steward looks over the edge of his note. */
export default (
  <Component width={404} height={186} touchable={false}>
    <Picture art="advice" left={0} right={0} top={40} bottom={0} />
    <Loader art="resource/assets/image/place/steward.png" left={4} top={4} width={160} height={164} />
    <Text
      name="txt_desc"
      look="heading"
      size={24}
      color="#6a2a18"
      wrap
      left={162}
      right={18}
      top={58}
      height={104}
      valign="middle"
      lineSpacing={8}
    >
      {"荒廢多年的磨坊，\n該重新開張了！"}
    </Text>
  </Component>
);
