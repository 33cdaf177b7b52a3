import {
  Button,
  Component,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  SourceButton,
  Spring,
  Stand,
  Text,
  Use,
} from "../kit";

const edge = "52%";

/** Only guests of the gallery sign a contract. */
const Recruit = () => (
  <Button name="btn_employ" look="paper" width={180} visible={false}>
    招募
  </Button>
);

/** A hero whom the player could win, in the pavilion by the lake. */
export default (
  <Place
    title="英雄"
    scene={[<Scene name="moonGate" stands={edge} foot={492} />, <Stand stands={edge} soles={46} />]}
  >
    <Component name="comp_swipe" left={0} right={0} top={142} bottom="48%" opaque />
    <Use name="comp_pennant" item="heroPennant" left={16} top={84} />
    <RoundButton name="btn_left" sign="previous" left={56} top="34%" />
    <RoundButton name="btn_right" sign="next" right={56} top="34%" />
    <Desk edge={edge} pad={[54, 24, 6, 24]} foot={[<Spring />, <Recruit />, <SourceButton />]}>
      <List name="list" item="ServantExtraProgItem" scroll="vertical" gap={6} valign="middle" grow={1} />
    </Desk>
    <Component
      name="comp_talent"
      left={125}
      width={500}
      top={edge}
      height={0}
      touchable={false}
      controllers={{ facts: ["talent", "both"] }}
    >
      <Picture
        art="plaque"
        left={85}
        top={-34}
        width={330}
        height={84}
        at={{ facts: { move: { both: [-85, 0] }, size: { both: [500, 84] } } }}
      />
      <Row left={165} top={-34} height={72} gap={14} at={{ facts: { move: { both: [-120, 0] } } }}>
        <Text look="onDark" size={24} fit="both">
          資質
        </Text>
        <Text name="txt_talent" look="number" size={38} color="#ffdf7a" width={90}>
          20
        </Text>
      </Row>
      <Row left={250} top={-34} height={72} gap={6} at={{ facts: { show: "both" } }}>
        <Picture art="power" width={44} height={44} />
        <Text name="txt_power" look="number" size={38} color="#ffdf7a" width={160}>
          20
        </Text>
      </Row>
    </Component>
    <SceneButton name="btn_bosom" title="貴族" right={12} top={108} visible={false}>
      <MaskShape name="round" kind="ellipse" left={17} top={9} width={74} height={74} />
      <Loader name="loader_bosom" left={17} top={9} width={74} height={74} mask="round" />
    </SceneButton>
  </Place>
);
