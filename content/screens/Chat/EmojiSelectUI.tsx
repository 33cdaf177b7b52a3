import { Component, List, Loader, Picture, unfold } from "../kit";

export const faceItem = (
  <Component as="button" width={88} height={90} opaque>
    <Loader name="icon" left={2} top={3} width={84} height={84} />
  </Component>
);

/** The emojis to choose from, above the button that opens them. */
export default (
  <Component width={750} height={236} opaque transitions={{ open: { autoPlay: true, ...unfold() } }}>
    <Picture art="picker" cover />
    <List
      name="emojiList"
      item="faceItem"
      layout="flowAcross"
      columns={8}
      virtual
      scroll="vertical"
      selection="none"
      left={23}
      top={16}
      width={704}
      height={182}
    />
  </Component>
);
