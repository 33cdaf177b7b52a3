import { Component, Loader, Picture, RoundButton, Row, Text } from "../kit";

/** The newspaper, on whose sheet one page after the other is printed. */
export default (
  <Component panel="popup" width={690} height={1010}>
    <Component name="comp_sheet" left={0} top={0} width={690} height={1010}>
      <Picture art="gazette" cover />
      <Component name="comp_empty" cover />
      <RoundButton name="btn_clickView" sign="close" right={-8} top={44} />
    </Component>
  </Component>
);

/** In place of the newspaper while nobody has won anything yet. */
export const KingEmpty = (
  <Component panel="popup" width={690} height={760}>
    <Picture art="notice" cover />
    <Row left={70} right={70} top={76} height={68} justify="center" gap={18}>
      <Picture art="newsCloud" />
      <Text look="heading" size={44} color="#a8281f" fit="both">
        臨江邸報
      </Text>
      <Picture art="newsCloud" flipX />
    </Row>
    <Loader art="resource/assets/image/place/printGate.png" left={69} top={150} width={552} height={330} />
    <Text look="heading" size={28} color="#3d2115" align="center" left={92} top={512} width={506} height={44}>
      本期邸報尚在排版
    </Text>
    <Text look="small" align="center" left={92} top={560} width={506} height={34}>
      衝榜揭曉之時，報童自會上門。
    </Text>
    <RoundButton name="btn_clickView" sign="close" right={-8} top={44} />
  </Component>
);
