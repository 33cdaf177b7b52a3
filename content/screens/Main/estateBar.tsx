import { Component, GreatAct, Row, Text } from "../kit";

/** The buttons over the estate map: trade, castle, building. */
export const MainBuildIcon = (
  <Component width={336} height={126}>
    <Row cover gap={0} justify="end">
      <GreatAct name="btn_maoyi" art="seatTrade" title="貿易" pages={["counting", "ready"]} />
      <GreatAct name="btn_chengbao" art="seatHome" title="府邸" pages={["busy", "ready"]} />
      <GreatAct
        name="btn_jianzhu"
        art="seatBuild"
        title="建築"
        pages={["build", "leave"]}
        other="seatBuildOn"
      />
    </Row>
  </Component>
);

/** What visitors add to the income, and who they were. */
export const MainBuildRecord = (
  <Component width={150} height={132}>
    <GreatAct name="btn_record" art="seatVisitors" title="" left={40} top={0} />
    <Row name="group_add" left={53} top={90} width={84} height={36} art="caption" center>
      <Text name="txt_add" look="number" size={24} color="#b8f29a" align="center" width={84} />
    </Row>
  </Component>
);

/** The button behind which the profit of the businesses waits. */
export const MainBuildProfit = (
  <Component width={110} height={126}>
    <GreatAct name="btn_profit" art="seatProfit" title="收益" left={0} top={0} />
  </Component>
);
