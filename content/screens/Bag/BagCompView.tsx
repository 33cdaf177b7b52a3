import { Button, Column, Component, ItemCell, List, Picture, Row, Text, Use } from "../kit";

/** Crafting: turns a material into something better; the list below shows what can be made. */
export default (
  <Component width={750} height={820}>
    <Column cover gap={0}>
      <Row gap={12} height={206} art="row" pad={[14, 18, 18, 22]} margin={[0, 20]} align="start">
        <ItemCell name="itemCailiao" margin={[10, 0, 0, 0]} />
        <Picture art="arrowRight" width={44} height={44} margin={[44, 0, 0, 0]} />
        <ItemCell name="item" margin={[10, 0, 0, 0]} />
        <Column grow={1} align="center" gap={6}>
          <Use name="sliderComp" item="UILibNew/com_Slider_1" width={340} />
          <Button name="btn_use">合成</Button>
        </Column>
      </Row>
      <Row height={52} art="parting" justify="center" pad={[0, 0, 4, 0]} margin={[8, 24, 0, 24]}>
        <Text look="songDark" fit="both">
          可合成
        </Text>
      </Row>
      <List
        name="compList"
        item="bagItem"
        layout="flowAcross"
        columns={5}
        virtual
        scroll="vertical"
        selection="single"
        margin={[0, 25]}
        grow={1}
      />
    </Column>
  </Component>
);
