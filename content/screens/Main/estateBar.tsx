import { type Children, Component, Picture, Row, Text } from "../kit";

const big = (name: string, art: string, title: string, more?: Children) => (
  <Component as="button" name={name} width={104} height={112} controllers={{ c1: ["counting", "ready"] }}>
    <Picture art="iconSeat" left={2} top={0} width={100} height={100} />
    <Picture art={art} left={14} top={8} width={76} height={76} />
    <Row left={0} right={0} bottom={0} height={30} art="caption" pad={[0, 6]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1}>
        {title}
      </Text>
    </Row>
    {more}
    <Picture name="redPoint" art="badge" right={0} top={0} visible={false} />
  </Component>
);

/** Over the estate map: trade, castle, building. */
export const MainBuildIcon = (
  <Component width={340} height={112}>
    <Row cover gap={10} justify="end">
      {big("btn_maoyi", "tabChapters", "貿易")}
      {big("btn_chengbao", "tabEstate", "府邸")}
      {big("btn_jianzhu", "tabBuild", "建築")}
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
