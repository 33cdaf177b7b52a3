import { Component, Loader, Picture, RedPoint, Row, Text } from "../kit";

/** A skill: its sign, and how much the next level adds. The chosen one points at its details below. */
export default (
  <Component as="button" width={120} height={130} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="chosen" left={0} top={-2} width={120} height={120} at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={14} top={12} width={92} height={92} />
    <Row name="group_star" left={28} right={28} top={88} height={30} art="chip" justify="center" gap={2}>
      <Picture art="star" width={20} height={20} />
      <Text name="txt_star" look="number" size={22} color="#ffe9b0" width={36}>
        x1
      </Text>
    </Row>
    <Picture art="notch" left={42} top={113} at={{ button: { show: "selected" } }} />
    <Picture name="img_new" art="fresh" left={-2} top={4} visible={false} />
    <RedPoint right={6} top={4} />
  </Component>
);
