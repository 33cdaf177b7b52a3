import { Component, Picture, Row, Text } from "../kit";

const button = (name: string, art: string, title: string) => (
  <Component as="button" name={name} width={104} height={112}>
    <Picture art="iconSeat" left={2} top={0} width={100} height={100} />
    <Picture art={art} left={14} top={8} width={76} height={76} />
    <Row left={0} right={0} bottom={0} height={30} art="caption" pad={[0, 6]}>
      <Text look="onDarkSmall" align="center" grow={1}>
        {title}
      </Text>
    </Row>
  </Component>
);

/** Over the castle on the map. */
export default (
  <Component width={240} height={112}>
    <Row cover gap={32} justify="center">
      {button("btn_goto", "arrowUp", "升級")}
      {button("btn_ent", "tabEstate", "入府")}
    </Row>
  </Component>
);
