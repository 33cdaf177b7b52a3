import {
  Button,
  Component,
  Foot,
  List,
  Picture,
  Place,
  Popup,
  Row,
  Scene,
  Shape,
  Spring,
  Stand,
  sway,
  Text,
} from "../kit";
import { Fireworks } from "../kit/offers";

/** Where the edict begins; the fair above it grows with the screen. */
const EDGE = "42%";

/** A sum of rewards below a heading. */
export const RewardSection = (
  <Component as="button" width={552} height={180}>
    <Row art="heading" left={0} right={0} top={0} height={48} pad={[0, 60]}>
      <Text name="title" color="#6a2a18" align="center" grow={1} />
    </Row>
    <List
      name="list"
      item="UILibNew/GridItem_sum"
      layout="flowAcross"
      columns={5}
      gap={[8, 14]}
      selection="none"
      left={0}
      top={62}
      width={552}
      height={104}
    />
  </Component>
);

const Sections = (place: { height?: number; left?: number; top?: number; bottom?: number }) => (
  <List
    name="list"
    item="RewardSection"
    layout="column"
    scroll="vertical"
    selection="none"
    gap={26}
    width={552}
    {...place}
  />
);

/** The edict that lists what buying the pass brings, before the fair at night. */
export default (
  <Place
    title="開通密令"
    tint="Night"
    scene={[
      <Scene name="lateFair" height={760} stands={0} foot={760}>
        <Fireworks />
        <Component
          left={428}
          top={190}
          width={200}
          height={290}
          touchable={false}
          transitions={{ sway: sway("img_order", 8, 2400) }}
        >
          <Picture name="img_order" art="greatOrder" left={0} top={0} pivot={[0.5, 0]} />
        </Component>
      </Scene>,
      <Stand stands={EDGE} soles={-250} aside={-142} />,
    ]}
  >
    <Row left={0} right={0} top={EDGE} bottom={114}>
      <Shape fill="#2a1228" left={0} right={0} top={30} bottom={-114} />
      <Picture art="edict" cover />
      <Sections left={99} top={72} bottom={66} />
    </Row>
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Button name="btn_buy" width={300} height={94} />
    </Foot>
  </Place>
);

/** All rewards of both tracks. */
export const EmpirePrevReward = (
  <Popup title="獎勵預覽" height={860}>
    <Sections height={690} />
  </Popup>
);
