import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  ClosingHint,
  Column,
  Component,
  CostButton,
  Desk,
  EdgeTab,
  List,
  Loader,
  Picture,
  RedPoint,
  Row,
  Spring,
  Stack,
  Text,
} from "../kit";
import { breathe } from "../kit/motion";

const DESK = 494;

const t0: TransitionData = {
  steps: [{ at: 0, what: "place", from: [0, DESK + 60], to: [0, 0], duration: 240, ease: "quadOut" }],
};

export const prisonLvItem = <EdgeTab lockable width={145} />;

const [built, locked] = [{ c1: { show: "built" } }, { c1: { show: "locked" } }];

/** Something that can be built in the yard. */
export const decoratetem = (
  <Component
    as="button"
    width={166}
    height={232}
    controllers={{ button: ["up", "selected"], c1: ["built", "open", "locked", "upgrade"] }}
    opaque
  >
    <Picture art="chosen" left={-8} top={-8} width={182} height={246} at={{ button: { show: "selected" } }} />
    <Picture art="card" left={6} right={6} top={6} bottom={4} />
    <Picture art="yardPatch" left={14} right={14} top={14} height={158} />
    <Loader
      name="icon"
      left={28}
      top={12}
      width={110}
      height={160}
      at={{ c1: { grayed: { locked: true } } }}
    />
    <Text name="title" look="song" size={24} align="center" left={12} right={12} top={178} height={36} />
    <Picture art="stampDone" left={92} top={92} width={72} height={72} at={built} />
    <Picture art="lock" left={66} top={70} at={locked} />
    <Picture art="arrowUp" left={18} top={18} width={34} height={34} at={{ c1: { show: "upgrade" } }} />
    <RedPoint right={0} top={0} />
  </Component>
);

const ahead = { detail: { show: ["open", "upgrade"] } };

/** The table with everything that can be built; the yard stays in view above it. */
export default (
  <Component
    width={screen.width}
    height={screen.height}
    controllers={{ detail: ["built", "open", "locked", "upgrade"] }}
    transitions={{ t0 }}
  >
    <Component left={0} right={0} bottom={0} height={DESK} opaque />
    <Desk
      height={DESK}
      pad={[18, 16, 0, 16]}
      gap={8}
      head={
        <List
          name="list_lv"
          item="prisonLvItem"
          layout="row"
          selection="single"
          scroll="horizontal"
          gap={2}
          left={-16}
          right={-16}
          top={0}
          height={70}
        />
      }
      foot={[
        <Spring />,
        <Stack width={280} height={110} at={ahead}>
          <CostButton name="btn_build" width={280}>
            修建
          </CostButton>
        </Stack>,
      ]}
    >
      <List
        name="list"
        item="decoratetem"
        layout="row"
        scroll="horizontal"
        selection="single"
        gap={2}
        height={240}
      />
      <Row art="plaque" height={76} pad={[0, 26, 8, 26]} gap={12}>
        <Text name="txt_name" look="songDark" size={28} width={186} />
        <Text name="txt_effect" look="onDark" grow={1} />
        <Picture art="arrowRight" width={34} height={30} at={ahead} />
        <Text name="txt_next" look="number" size={30} color="#a8e58c" align="center" width={84} at={ahead} />
      </Row>
    </Desk>
  </Component>
);

/** Shows what has just been built in the yard. */
export const PrisonBuildSussView = (
  <Component
    panel="popup"
    width={640}
    height={720}
    transitions={{ glow: breathe("img_shine", 1.12, 1200) }}
    opaque
  >
    <Picture
      name="img_shine"
      art="shine"
      left={20}
      top={60}
      width={600}
      height={460}
      pivot={[0.5, 0.5]}
      touchable={false}
    />
    <Picture art="builtSun" left={170} top={120} width={300} height={300} />
    <Loader name="loader_photo" left={200} top={70} width={270} height={390} />
    <Row left={110} right={110} top={440} height={92} art="title" center pad={[0, 40, 10, 40]}>
      <Text name="txt_name" look="title" size={38} align="center" grow={1} />
    </Row>
    <Column left={60} right={60} top={550} height={70} art="toast" center>
      <Text name="txt_effect" look="number" size={30} color="#a8e58c" align="center" width={460} />
    </Column>
    <ClosingHint bottom={20} />
  </Component>
);

/** Tells what a building in the yard does. */
export const PrisonDecorateTipsView = (
  <Component art="tooltip" width={430} height={116} touchable={false}>
    <Text
      name="txt_name"
      look="songDark"
      size={28}
      align="center"
      left={20}
      right={20}
      top={14}
      height={38}
    />
    <Text
      name="txt_effect"
      look="onDark"
      size={24}
      align="center"
      left={20}
      right={20}
      top={58}
      height={36}
    />
  </Component>
);
