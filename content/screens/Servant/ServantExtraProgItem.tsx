import { Component, List, Row, Text } from "../kit";

/** A row of bonds, talents or skills, behind its title. */
export default (
  <Component width={702} height={122}>
    <Row cover art="insetDark" pad={[0, 0, 0, 20]}>
      <Text name="txt_title" look="songDark" color="#ffe08a" align="center" width={86} />
    </Row>
    <List
      name="list"
      item={["ServantSkillItem", "UILibNew/HeadItem_1"]}
      layout="flowAcross"
      selection="none"
      columns={4}
      left={124}
      top={2}
      gap={16}
      width={572}
      height={130}
    />
  </Component>
);
