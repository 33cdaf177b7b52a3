import { Button, Component, List, Loader, Picture, Text } from "../kit";

/** Over an empty field: lets the player choose what to sow. */
export const OperationFarmView = (
  <Component width={572} height={298}>
    <Component name="markBG" cover opaque>
      <Picture art="mapNote" cover />
    </Component>
    <List
      name="listseed"
      item="UILibNew/GridItem"
      layout="row"
      scroll="horizontal"
      gap={14}
      left={28}
      right={28}
      top={26}
      height={152}
    />
    <Button name="btn_sow" small left={186} width={200} top={198}>
      播種
    </Button>
  </Component>
);

/** Over a field: what grows there. */
export const OperationFarmPlantView = (
  <Component width={250} height={122} touchable={false}>
    <Picture art="mapNote" left={0} right={0} top={0} height={102} />
    <Picture art="mapNoteTail" left={107} top={94} />
    <Loader name="load_plant" left={16} top={14} width={72} height={72} />
    <Text name="txt_name" look="song" left={100} right={14} top={14} height={34} />
    <Text name="txt_cd" look="good" left={100} right={14} top={50} height={34} />
  </Component>
);
