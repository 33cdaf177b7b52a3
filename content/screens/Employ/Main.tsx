import {
  Component,
  Cost,
  Desk,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stand,
  Text,
  Use,
} from "../kit";

/** Height of the desk; the scene hangs on its edge. */
const DESK = 452;

/** A kind of guests, with one of them. */
export const guestsOf = (
  <Component as="button" width={226} height={250} opaque>
    <Picture art="cardShadow" left={-4} right={-22} top={0} bottom={-14} touchable={false} />
    <Component name="comp_picture" cover touchable={false}>
      <Picture art="cardGround5" left={4} right={4} top={4} bottom={4} />
      <MaskShape name="round" left={9} right={9} top={10} bottom={10} radius={12} />
      <Loader name="loader_half" left={3} top={8} width={220} height={353} mask="round" />
      <Picture art="cardFrame5" cover />
    </Component>
    <Picture art="nameStrip" left={6} right={6} bottom={-4} height={58} touchable={false} />
    <Text
      name="title"
      look="number"
      size={30}
      color="#fff1c4"
      align="center"
      left={18}
      right={18}
      bottom={6}
      height={44}
      touchable={false}
    />
    <RedPoint right={-4} top={-4} />
  </Component>
);

/** The hall where guests arrive. */
export default (
  <Place
    title="群英閣"
    tint="Dusk"
    scene={[<Scene name="snowGate" above={DESK} foot={492} />, <Stand above={DESK} soles={46} />]}
  >
    <SceneButton name="btn_type_4" art="signHermit" title="" left={12} top={108} />
    <SceneButton name="btn_type_5" art="signRare" title="" left={12} top={236} />
    <SceneButton name="btn_cloth" art="signCloth" title="霓裳" right={12} top={108} />
    <SceneButton name="btn_animal" art="signBeast" title="靈獸" right={12} top={236} />
    <Desk
      height={DESK}
      pad={[30, 24, 0, 24]}
      foot={[<Spring />, <Cost name="cost_silver" />, <Cost name="cost_gold" />]}
    >
      <Row justify="between" height={250}>
        <Use name="btn_type_1" item="guestsOf" />
        <Use name="btn_type_2" item="guestsOf" />
        <Use name="btn_type_3" item="guestsOf" />
      </Row>
    </Desk>
  </Place>
);
