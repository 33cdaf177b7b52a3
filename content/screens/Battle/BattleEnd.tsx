import { ClosingHint, Component, Picture, popIn, Row, Text, Use } from "../kit";

/** Shows the winner of a fight, in the sun. */
export default (
  <Component panel="popup" width={620} height={600} transitions={{ t0: popIn("comp_sun") }} opaque>
    <Picture art="winnerLight" left={50} top={0} />
    <Picture art="popup" left={90} right={90} top={330} height={200} />
    <Component name="comp_sun" left={145} top={95} width={330} height={330} pivot={[0.5, 0.5]}>
      <Picture art="winnerSun" cover />
      <Use
        name="btn_head"
        item="UILibNew/HeadItem_round"
        left={115}
        top={105}
        scale={2.1}
        pivot={[0.5, 0.5]}
        touchable={false}
      />
    </Component>
    <Picture art="winnerRibbon" left={34} top={334} />
    <Text look="title" size={52} align="center" left={100} right={100} top={352} height={74}>
      得勝
    </Text>
    <Row left={110} right={110} top={450} height={56} justify="center">
      <Text name="txt_name" look="heading" size={32} align="center" grow={1} />
    </Row>
    <ClosingHint bottom={10} />
  </Component>
);
