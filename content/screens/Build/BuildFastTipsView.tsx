import { CheckBox, Column, Component, Row, Text } from "../kit";

/** The option to be offered higher levels at once, above the button of the build tool that opens it. */
export default (
  <Component width={420} height={170} opaque>
    <Row cover art="card" />
    <Column left={26} right={26} top={20} gap={10}>
      <CheckBox name="btn_quick">快速建造</CheckBox>
      <Text name="txt_desc" look="small" height={72} valign="top" wrap />
    </Column>
  </Component>
);
