import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { ClosingHint, Component, Loader, Row, Text, unrollName } from "../kit";

const { width } = screen;
const middle: [number, number] = [0.5, 0.5];
/** Height of the stone's edge over the lower end of the screen. */
const EDGE = 330;

/** How long each of the pet's three leaps takes. */
const LEAP = 300;
const leaps: TransitionStep[] = [0, 1, 2].flatMap((leap): TransitionStep[] => {
  const at = 200 + leap * LEAP;
  const [from, to] = [(leap - 3) * 213, (leap - 2) * 213];
  const up = -110 - (2 - leap) * 20;
  const half = LEAP / 2;
  return [
    {
      at,
      target: "comp_stand",
      what: "place",
      from: [from, 0],
      to: [(from + to) / 2, up],
      duration: half,
      ease: "quadOut",
      relative: true,
    },
    {
      at: at + half,
      target: "comp_stand",
      what: "place",
      from: [(from + to) / 2, up],
      to: [to, 0],
      duration: half,
      ease: "quadIn",
      relative: true,
    },
  ];
});
const LANDED = 200 + 3 * LEAP;

const enter: TransitionData = {
  steps: [...leaps, ...unrollName(LANDED)],
};

/** A new pet comes leaping into the garden. */
export default (
  <Component width={width} height={screen.height} opaque clip transitions={{ enter }}>
    <Component
      name="comp_scene"
      left={0}
      right={0}
      bottom={EDGE}
      height={0}
      pivot={[0.5, 0]}
      touchable={false}
    >
      <Loader
        name="loader_BG"
        art="resource/assets/image/place/garden_spring.png"
        left={-87}
        top={-1341}
        width={924}
        height={1429}
      />
    </Component>
    <Component name="comp_ground" left={0} right={0} bottom={0} height={EDGE - 64} touchable={false}>
      <Loader name="loader_desk" art="desk" fit="stretch" cover />
    </Component>
    <Component
      name="comp_stand"
      left={0}
      right={0}
      bottom={EDGE}
      height={0}
      pivot={[0.5, 0]}
      touchable={false}
    >
      <Component name="comp_pet" left={75} top={-590} width={600} height={590} />
    </Component>
    <Component
      name="comp_name"
      left={125}
      bottom={130}
      width={500}
      height={96}
      pivot={middle}
      touchable={false}
    >
      <Row cover art="banner" center pad={[0, 0, 8, 0]}>
        <Text name="txt_name" look="title" align="center" width={320}>
          九尾狐
        </Text>
      </Row>
    </Component>
    <Loader
      name="loader_quality"
      fit="none"
      left={width / 2 - 60}
      bottom={238}
      width={120}
      height={40}
      pivot={middle}
      touchable={false}
    />
    <ClosingHint bottom={56} />
  </Component>
);
