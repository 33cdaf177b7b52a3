import { EAVE } from "../../../src/game/ruins/growFromEave";
import type { TransitionStep } from "../../../src/platform/kit/format";
import {
  Button,
  ClosingHint,
  Component,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  SceneButton,
  Text,
  Use,
} from "../kit";
import { bloodBar, middle, news } from "./layout";

/** The next beast steps out of the light. */
const appear: TransitionStep[] = [
  { at: 0, target: "btn_spine", what: "alpha", from: 0, to: 1, duration: 260 },
  { at: 0, target: "btn_spine", what: "scale", from: [0.6, 0.6], to: [1, 1], duration: 420, ease: "backOut" },
];

/** A seal comes down on a country without beasts. */
const stamp: TransitionStep[] = [
  { at: 0, target: "img_seal", what: "alpha", from: 0, to: 1, duration: 120 },
  { at: 0, target: "img_seal", what: "scale", from: [2.6, 2.6], to: [1, 1], duration: 240, ease: "quadIn" },
];

/** A hunt: a beast of the wilds, and the hero who fights it. */
export default (
  <Place
    title="古跡尋寶"
    tint="Leaf"
    controllers={{ c1: ["fight", "rest"] }}
    scene={
      <Component name="comp_field" cover touchable={false}>
        <Component name="comp_scene" left={0} top={EAVE} width={750} height={0} pivot={[0.5, 0]}>
          <Loader name="loader_bg" left={0} top={-EAVE} width={750} height={1624} />
        </Component>
        <Component
          name="comp_stage"
          left={0}
          top={EAVE}
          width={750}
          height={0}
          pivot={[0.5, 0]}
          transitions={{ appear: { steps: appear } }}
        >
          <Component name="btn_spine" left={430} top={565} width={1} height={1}>
            <Picture art="footShade" left={-210} top={122} width={420} height={64} />
            <Component name="btn_monster" left={0} top={150} width={1} height={1} />
          </Component>
          <Component name="comp_arrows" left={0} top={0} width={1} height={1} />
        </Component>
        <Component name="btn_Myspine" left={0} bottom={130} width={430} height={620} pivot={[0.2, 1]}>
          <Component name="comp_hero" cover>
            <Picture art="footShade" left={85} bottom={-22} width={260} height={44} />
          </Component>
        </Component>
      </Component>
    }
  >
    <Use name="bar_blood" item="bar_blood" {...bloodBar} />
    <Row {...news} left={16} right={544} art="chip" pad={[0, 12, 3, 12]} gap={10}>
      <Text look="onDarkSmall" width={76}>
        已擊退
      </Text>
      <Text name="txt_remain" look="number" color="#ffdf7a" grow={1} />
    </Row>
    <Use name="btn_box" item="btn_box" right={12} top={212} />

    <Component
      name="comp_guest"
      right={20}
      bottom={150}
      width={340}
      height={96}
      at={{ c1: { show: "fight" } }}
    >
      <Picture art="plaque" cover />
      <Text name="txt_guestName" look="onDark" size={30} left={44} right={28} top={11} height={38} />
      <Text name="txt_money" look="onDark" color="#ffdf7a" left={44} right={28} top={47} height={32} />
    </Component>
    <Row
      left={155}
      bottom={180}
      width={440}
      height={52}
      art="chip"
      pad={[0, 16, 4, 16]}
      at={{ c1: { show: "rest" } }}
    >
      <Text name="txt_rest" look="onDark" align="center" grow={1}>
        英雄都已出戰，向會友借將吧
      </Text>
    </Row>
    <Picture art="foot" left={0} bottom={0} />
    <RoundButton name="btn_back" sign="back" left={22} bottom={24} />
    <SceneButton name="btn_clickServant" art="tabHeroes" title="換將" left={112} bottom={8} />
    <SceneButton name="btn_help" art="tabGuild" title="借將" left={224} bottom={8} />
    <Use name="btn_auto" item="btn_auto" left={336} bottom={8} />
    <Button name="btn_battle" right={20} bottom={18} width={270} height={96} fontSize={36}>
      出擊
    </Button>
    <Component name="btn_effect" left={215} bottom={420} width={1} height={1} touchable={false} />
    <Component name="btn_stopClick" cover opaque visible={false} transitions={{ stamp: { steps: stamp } }}>
      <Picture name="img_seal" art="greatSeal" left={215} top="36%" pivot={middle} touchable={false} />
      <ClosingHint visible bottom="33%" />
    </Component>
  </Place>
);
