import { Column, Component, List, Picture, Popup, RichText, Row, Text, Use } from "../kit";

/** A word beside the thing that it belongs to; the tip is as wide as the word. */
export const lblTips = (
  <Component width={160} height={62} touchable={false}>
    <Picture art="tooltip" cover />
    <Text name="title" look="onDarkSmall" fit="both" left={26} top={17} />
  </Component>
);

/** A word and what it means. */
export const TipsViewDesItem = (
  <Component as="button" width={512} height={70}>
    <Row left={0} top={0} width={132} height={34} art="caption" pad={[0, 10, 2, 10]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1} />
    </Row>
    <RichText name="txt_des" fit="height" left={148} top={2} width={364} lineSpacing={6} />
  </Component>
);

export const TipsViewDes = (
  <Popup title="" titleName="txt_title" width={600} height={760}>
    <List name="list_show" item="TipsViewDesItem" virtual scroll="vertical" gap={16} grow={1} />
  </Popup>
);

/** A long text; the window is as high as the text. */
export const winDes = (
  <Popup title="說明" night close="btn_close" width={600} height={300} pad={[72, 44, 72, 44]}>
    <RichText name="txt_des" grow={1} valign="top" lineSpacing={8} />
  </Popup>
);

/** What an item is, on the colour of its quality. */
export const tipsBase = (
  <Component
    width={400}
    height={116}
    controllers={{ c_Quality: ["common", "normal", "excellent", "brilliant", "legend", "peerless"] }}
  >
    <Row cover gap={18}>
      <Use name="grid" item="UILibNew/GridItem" />
      <Text
        name="txt_name"
        look="onDark"
        size={28}
        bold
        grow={1}
        at={{
          c_Quality: {
            color: {
              common: "#d8d2c4",
              normal: "#b4df8f",
              excellent: "#8cc8f2",
              brilliant: "#d3a4f2",
              legend: "#ffcc66",
              peerless: "#ff9478",
            },
          },
        }}
      />
    </Row>
  </Component>
);

export const comp_equipTips = (
  <Component width={448} height={230} touchable={false}>
    <Column art="tooltip" cover pad={[22, 24]} gap={14}>
      <Use name="tipsBase" item="tipsBase" />
      <Picture art="divider" width={320} self="center" />
      <RichText name="txt_other" look="onDarkSmall" lineSpacing={6} grow={1} valign="top" />
    </Column>
  </Component>
);
