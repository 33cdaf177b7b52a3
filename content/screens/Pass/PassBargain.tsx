import type { TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  CheckBox,
  Component,
  Cost,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  Progress,
  Row,
  SceneButton,
  Shape,
  Text,
  Use,
} from "../kit";

const DESK = 424;
const EAVE = 88;
/** Where the rival's name and bar of life stand. */
const LIFE = 104;

/** A hero who can be sent out. */
export const PassFighter = (
  <Component as="button" width={112} height={154} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="chosen" left={-4} top={-8} width={120} height={120} at={{ button: { show: "selected" } }} />
    <Use name="seat" item="UILibNew/seatItem" left={6} top={2} touchable={false} />
    <Text name="title" look="onPicture" size={22} align="center" left={-4} right={-4} top={122} height={30} />
  </Component>
);

const aside = (target: string, dx: number, dy: number, at: number, duration: number): TransitionStep => ({
  at,
  target,
  what: "place",
  from: [dx, dy],
  to: [0, 0],
  relative: true,
  duration,
  ease: "backOut",
});
const appear = (target: string, at: number): TransitionStep[] => [
  { at: 0, target, what: "alpha", to: 0 },
  { at, target, what: "alpha", to: 1, duration: 150 },
];

/** The scene of a duel. Its two halves close on each other: the heroes from the lower left, the boss from the right. */
export const PassDuel = (
  <Component
    width={screen.width}
    height={screen.height - DESK - EAVE}
    clip
    transitions={{
      enter: {
        steps: [
          aside("btn_battle_bg_up", 0, -900, 0, 600),
          aside("btn_battle_bg_down", 0, 900, 0, 600),
          ...appear("comp_curHero", 600),
          aside("comp_curHero", -420, 0, 600, 400),
          ...appear("comp_boss", 1000),
          aside("comp_boss", 460, 0, 1000, 500),
          ...appear("comp_dialog", 1500),
        ],
      },
      send: {
        steps: [
          aside("comp_curHero", -420, 0, 0, 400),
          { at: 0, target: "comp_curHero", what: "alpha", from: 0.2, to: 1, duration: 400 },
        ],
      },
      t1: {
        steps: [
          { at: 0, target: "comp_boss", what: "place", to: [14, 0], relative: true, duration: 50 },
          { at: 50, target: "comp_boss", what: "place", to: [-12, 0], relative: true, duration: 60 },
          { at: 110, target: "comp_boss", what: "place", to: [0, 0], relative: true, duration: 60 },
        ],
      },
    }}
  >
    <Component name="btn_battle_bg_up" cover>
      <Loader name="loader_far" left={-150} top={-60} width={1050} height={980} />
    </Component>
    <Component name="comp_boss" left={290} top="28%" width={450} height={640} />
    <Component name="btn_battle_bg_down" left={0} right={0} top={172} bottom={0}>
      <Loader name="loader_half" fit="stretch" left={0} right={0} top="32%" bottom={0} />
    </Component>
    <Component name="comp_curHero" left={-20} top="32%" bottom={-24} width={410} />
    <Row
      name="comp_dialog"
      left={24}
      top={84}
      width={320}
      art="speechRight"
      pad={[14, 18, 28, 20]}
      height={130}
    >
      <Text name="title" look="body" size={24} wrap valign="middle" grow={1} height={88} />
    </Row>
    <Component name="btn_vs_effect" left={375} top="56%" width={1} height={1} />
    <Component name="btn_attack_effect" left={190} top="66%" width={1} height={1} />
    <Component name="comp_effects" left={0} top={0} width={1} height={1} />
    <Component name="btn_blood" left={520} top="44%" width={1} height={1} />
  </Component>
);

/** The boss of a chapter, and the player's heroes. */
export default (
  <Place title="1.初出茅廬" tint="Clay" controllers={{ c1: ["fight", "spent"] }}>
    <Use name="comp_duel" item="PassDuel" left={0} right={0} top={EAVE} bottom={DESK} touchable={false} />
    <Row left={30} right={30} top={LIFE} gap={12}>
      <Text name="txt_bossName" look="title" size={36} align="right" width={170} />
      <Row flow="stack" width={508} height={36}>
        <Progress name="progressBar1" look="red" width={508} height={36} />
        <Shape
          name="img_item"
          fill="#ffd9a0c0"
          left={0}
          top={5}
          width={0}
          height={26}
          radius={3}
          touchable={false}
        />
        <Text name="txt_points" look="number" size={22} align="center" cover />
        <Text name="txt_des1" look="onPicture" size={22} align="center" left={0} top={34} width={160} />
      </Row>
    </Row>
    <Desk
      height={DESK}
      head={
        <Row grow={1} height={64} art="caption" pad={[0, 24]} gap={16}>
          <Text name="txt_heroName" look="number" size={28} width={150} />
          <Text name="txt_power" look="onDark" size={24} grow={1} />
          <Text name="txt_remain" look="onDark" size={24} align="right" width={180} />
        </Row>
      }
      foot={
        <Row grow={1} gap={12}>
          <Row flow="stack" width={390} height={84}>
            <Button name="btn_battle" look="red" cover fontSize={40} at={{ c1: { show: "fight" } }}>
              出擊
            </Button>
            <Button name="btn_reset" look="jade" cover at={{ c1: { show: "spent" } }}>
              重整旗鼓
            </Button>
          </Row>
          <Row name="group_auto" width={130}>
            <CheckBox name="btn_auto" color="#fff1cf">
              自動
            </CheckBox>
          </Row>
        </Row>
      }
    >
      <List
        name="list_hero"
        item="PassFighter"
        layout="row"
        selection="single"
        virtual
        scroll="horizontal"
        gap={8}
        height={160}
        width={702}
      />
      <Row height={84} gap={14} justify="center">
        <Row name="group_item" gap={10} width={430}>
          <Button name="btn_inspire1" look="paper" width={190}>
            鼓舞
          </Button>
          <Cost name="comp_cost_1" />
        </Row>
      </Row>
    </Desk>
    <SceneButton name="btn_oneKey" art="signRun" title="一鍵" right={10} top={264} />
    <Component name="btn_empty" left={0} right={0} top={100} bottom={0} opaque visible={false} />
    <SceneButton name="btn_working" art="signRun" title="追蹤中" right={10} top={264} />
  </Place>
);
