import { ClosingHint, Column, Component, List, Picture, popIn, Row, Text, Use } from "../kit";

const middle: [number, number] = [0.5, 0.5];

/** A hero has got another star; shows what it has brought. */
export default (
  <Component panel="popup" width={640} height={800} opaque transitions={{ star: popIn("comp_stars", 420) }}>
    <Picture art="popup" left={0} right={0} top={34} bottom={40} />
    <Row left={0} right={0} top={0} justify="center">
      <Use item="UILibFrame/title">進階成功</Use>
    </Row>
    <Column cover pad={[116, 44, 90, 44]} gap={22} align="center">
      <Use name="comp_card" item="ServantItem" touchable={false} />
      <Use name="comp_stars" item="heroStars" pivot={middle} />
      <Row width={520} height={84} art="inset" center gap={16}>
        <Picture art="power" width={48} height={48} />
        <Text name="txt_before" look="heading" size={34} align="right" width={150} />
        <Picture art="arrowRight" width={40} height={40} />
        <Text name="txt_after" look="good" size={38} width={170} />
      </Row>
      <List
        name="list_talent"
        item="ServantSkillItem"
        layout="row"
        align="center"
        gap={8}
        width={540}
        height={130}
        selection="none"
        touchable={false}
      />
    </Column>
    <ClosingHint bottom={-14} touchable={false}>
      點擊任意處關閉
    </ClosingHint>
  </Component>
);
