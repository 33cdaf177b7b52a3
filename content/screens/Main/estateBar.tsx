import { Component, MapButton, Picture, RedPoint, Row, Text } from "../kit";

const entry = (name: string, art: string, title: string) => (
  <MapButton name={name} art={art} title={title} controllers={{ c1: ["counting", "ready"] }}>
    <RedPoint right={0} top={0} />
  </MapButton>
);

/** Over the estate map: trade, castle, building. */
export const MainBuildIcon = (
  <Component width={340} height={112}>
    <Row cover gap={10} justify="end">
      {entry("btn_maoyi", "tabChapters", "貿易")}
      {entry("btn_chengbao", "tabEstate", "府邸")}
      {entry("btn_jianzhu", "tabBuild", "建築")}
    </Row>
  </Component>
);

/** What visitors add to the income, and who they were. */
export const MainBuildRecord = (
  <Component width={150} height={96}>
    <Component as="button" name="btn_record" left={56} top={0} width={88} height={88}>
      <Picture art="tabFriends" cover />
    </Component>
    <Text name="txt_add" look="number" align="center" left={50} width={100} bottom={0} />
  </Component>
);
