import { Button, Column, Component, List, Picture, RichText, Row, Text, Use } from "../kit";

/** Details about an item: what it is, how many the player has, where to get more. Grows with the description. */
export const comp_goodsTips = (
  <Component width={560} height={240} opaque>
    <Column art="tooltip" cover pad={[22, 24]} gap={14}>
      <Row gap={18}>
        <Use name="grid" item="UILibNew/GridItem" />
        <Column grow={1} gap={8}>
          <Text name="txt_name" look="onDark" size={28} bold color="#ffe08a" />
          <Row gap={8}>
            <Text look="onDarkSmall">擁有</Text>
            <Text name="txt_num" look="onDark" size={24} grow={1}>
              0
            </Text>
          </Row>
        </Column>
        <Button name="btn_get" look="jade" small>
          獲取途徑
        </Button>
      </Row>
      <Picture art="divider" width={400} self="center" />
      <RichText name="txt_desc" look="onDarkSmall" lineSpacing={6} grow={1} valign="top" />
    </Column>
  </Component>
);

/** A name and its explanation; the tip is as high as the text. */
export const textTip = (
  <Component width={440} height={120} touchable={false}>
    <Column art="tooltip" cover pad={[18, 24, 20, 24]} gap={8}>
      <Text name="txt_name" look="onDark" color="#ffe08a" />
      <RichText name="txt_desc" look="onDarkSmall" lineSpacing={6} grow={1} valign="top" />
    </Column>
  </Component>
);

/** A tip with the items that something will bring. */
export const gainsTip = (
  <Component width={132} height={126}>
    <Picture art="tooltip" cover />
    <List
      name="list"
      item="UILibNew/GridItem_row"
      layout="row"
      gap={12}
      left={26}
      right={26}
      top={20}
      height={80}
    />
  </Component>
);
