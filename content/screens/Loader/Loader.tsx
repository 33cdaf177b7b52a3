import { screen } from "../../art/look";
import { Column, Component, Loader, Text, Use } from "../kit";

/** Looks like the page itself while the client is loading. */
export default (
  <Component panel="screen" width={screen.width} height={screen.height} opaque>
    <Loader name="bg" fit="cover" cover />
    <Column left={50} right={50} bottom={50} gap={8}>
      <Text name="txt_desc" look="onPicture" size={24} align="center" height={34} />
      <Use name="bar_load" item="UILibNew/progress_gold" width={650} height={34} />
    </Column>
  </Component>
);
