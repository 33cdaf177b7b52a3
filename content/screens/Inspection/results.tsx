import { screen } from "../../art/look";
import { ClosingHint, Component, List, Loader, Picture, Shape, Text } from "../kit";
import type { Common } from "../kit/hosts";

/** A place that was visited. */
export const InspectPlaceItem = (
  <Component width={640} height={240}>
    <Component name="comp_card" cover>
      <Loader name="icon" left={10} top={10} width={620} height={220} />
      <Picture art="cellOn" cover />
      <Loader name="loader_title" left={24} top={22} width={200} height={84} />
    </Component>
  </Component>
);

const visits = (place: Common) => (
  <Component width={screen.width} height={screen.height} opaque>
    <Shape name="graph_mask" fill="#000000" fillAlpha={0.72} cover />
    <List
      name="list_show"
      item="InspectPlaceItem"
      layout="column"
      scroll="vertical"
      selection="none"
      gap={12}
      left={55}
      width={640}
      {...place}
    />
    <ClosingHint name="txt_close" visible bottom={64} />
  </Component>
);

export const InspectOneResult = visits({ top: "50% -120", height: 240 });
export const InspectAllResult = visits({ top: 160, bottom: 140 });

/** What the player was treated to, below what a confidant says. */
export const comp_event_story = (
  <Component width={screen.width} height={screen.height} touchable={false}>
    <Text name="txt_des" look="body" size={24} color="#b4501e" width={420} height={70} wrap />
  </Component>
);
