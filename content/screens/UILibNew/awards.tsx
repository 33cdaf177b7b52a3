import { AwardList, type Children, ClosingHint, Component, Loader, Picture } from "../kit";

/** A popup with awards, as high as one row needs; the view makes room for more. */
const awards = (height: number, title?: Children) => (
  <Component panel="popup" width={750} height={height} opaque>
    <Picture art="toast" left={0} right={0} top={height - 330} bottom={0} />
    {title}
    <AwardList name="list" item={["GridItem", "GridItem_1"]} top={height - 216} bottom={70} />
    <ClosingHint name="group_hint" visible bottom={16} />
  </Component>
);

export const AwardView = awards(420, [
  <Component name="titleEff" left={375} top={75} width={1} height={1} touchable={false} />,
  <Loader name="titleLoad" left={55} right={55} top={0} height={150} />,
]);

export const AwardSmallView = awards(330);
