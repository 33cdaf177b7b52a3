import { Button, Column, Component, List, Picture, Popup, RichText, Row, Text, Use } from "../kit";

/** What an item is, how many there are, and where more come from. */
export const comp_goodsTips = (
  <Component width={480} opaque>
    <Column art="tooltip" pad={24} gap={16}>
      <Row gap={18}>
        <Use name="grid" item="UILibNew/GridItem" />
        <Column grow={1} gap={10}>
          <Text name="txt_name" look="onDark" size={28} bold color="#ffe08a" />
          <Row gap={8}>
            <Text look="onDarkSmall">擁有</Text>
            <Text name="txt_num" look="onDark" size={24} grow={1}>
              0
            </Text>
          </Row>
        </Column>
      </Row>
      <Picture art="divider" width={400} />
      <RichText name="txt_desc" look="onDarkSmall" lineSpacing={6} height={120} valign="top" />
      <Button name="btn_get" look="jade" small width={180}>
        獲取途徑
      </Button>
    </Column>
  </Component>
);

export const lblTips = (
  <Component as="label" width={320} height={60} touchable={false}>
    <Picture art="tooltip" cover />
    <Text name="title" look="onDark" align="center" left={18} right={18} top={10} bottom={10} />
  </Component>
);

export const TipsViewDesItem = (
  <Component as="button" width={500} height={100}>
    <Text name="title" look="heading" size={26} left={0} right={0} top={0} height={36} />
    <RichText name="txt_des" look="small" left={0} right={0} top={40} height={56} valign="top" />
  </Component>
);

export const TipsViewDes = (
  <Popup title="說明" titleName="txt_title" width={600} height={640}>
    <List name="list_show" item="TipsViewDesItem" virtual scroll="vertical" gap={14} grow={1} />
  </Popup>
);
