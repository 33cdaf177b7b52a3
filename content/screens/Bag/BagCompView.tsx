import { Button, Column, Component, Heading, ItemCell, List, Picture, Row, Use } from "../kit";

/** Material becomes something better; below stands what can be made. */
export default (
  <Component width={702} height={900}>
    <Column cover pad={[22, 18, 14, 18]} gap={14}>
      <Row justify="center" gap={56} height={156} align="start">
        <ItemCell name="itemCailiao" />
        <Picture art="arrowRight" width={64} height={64} margin={[28, 0, 0, 0]} />
        <ItemCell name="item" />
      </Row>
      <Row justify="center">
        <Use name="sliderComp" item="UILibNew/com_Slider" />
      </Row>
      <Row justify="center">
        <Button name="btn_use">合成</Button>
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
