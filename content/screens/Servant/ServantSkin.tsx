import { Component, List, OutfitCell, Row, Text, Use, Wardrobe } from "../kit";

export const ServantSkinItem = <OutfitCell />;

/** A skill that the skin raises. */
export const ServantSkinSkillItem = (
  <Component width={320} height={92}>
    <Use name="comp_skill" item="ServantSkillItem" scale={0.72} left={0} top={-4} touchable={false} />
    <Text name="txt_name" look="onDark" size={24} left={92} right={0} top={10} height={34} />
    <Row left={92} right={0} top={46} height={34} gap={8}>
      <Text look="onDarkSmall" width={50}>
        資質
      </Text>
      <Text name="txt_talent" look="onDark" color="#a8e58c" grow={1} />
    </Row>
  </Component>
);

/** The pavilion by lamplight, where a hero dresses. */
export default (
  <Wardrobe place="moonGateByLamps" item="ServantSkinItem">
    <Text name="txt_effect" look="onDarkSmall" height={32} />
    <List
      name="list_skill"
      item="ServantSkinSkillItem"
      layout="row"
      scroll="horizontal"
      selection="none"
      gap={10}
      height={92}
    />
  </Wardrobe>
);
