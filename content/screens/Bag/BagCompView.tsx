import { Button, Column, Component, Heading, ItemCell, List, Picture, Row, Use } from "../kit";

/** Material becomes something better; below stands what can be made. */
export default (
  <Component width={702} height={900}>
    <Column cover pad={[22, 18, 14, 18]} gap={14}>
      <Row gap={12} height={192} align="start">
        <ItemCell name="itemCailiao" margin={[18, 0, 0, 4]} />
        <Picture art="arrowRight" width={44} height={44} margin={[54, 0, 0, 0]} />
        <ItemCell name="item" margin={[18, 0, 0, 0]} />
        <Column grow={1} align="center" gap={6}>
          <Use name="sliderComp" item="UILibNew/com_Slider_1" width={340} />
          <Button name="btn_use">合成</Button>
        </Column>
      </Row>
      <Heading>可合成</Heading>
      <List
        name="compList"
        item="bagItem"
        layout="flowAcross"
        columns={5}
        virtual
        scroll="vertical"
        selection="single"
        gap={[6, 10]}
        grow={1}
      />
    </Column>
  </Component>
);
