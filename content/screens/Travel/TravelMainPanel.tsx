import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  CheckBox,
  Component,
  Foot,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  SceneButton,
  Spring,
  Text,
  Use,
} from "../kit";

/** The middle of each place's board on a screen of the usual height, in the order of their ids. */
const spots: readonly (readonly [x: number, y: number])[] = [
  [172, 1162],
  [606, 664],
  [132, 900],
  [458, 884],
  [132, 440],
  [252, 672],
  [602, 1164],
  [566, 426],
];
const ABOVE = screen.tall - screen.height;

const swing = (at: number, by: number): TransitionStep => ({
  ...{ at, target: "btn_anniu", what: "place", to: [by, 0], relative: true, duration: 60 },
});

/** Something happens at a place: the ground shines, the board trembles. */
const t_shake: TransitionData = {
  steps: [
    { at: 0, target: "img_light", what: "alpha", from: 0, to: 1, duration: 400 },
    { at: 900, target: "img_light", what: "alpha", to: 0, duration: 300 },
    ...[400, 520, 640].flatMap((at) => [swing(at, 6), swing(at + 60, -6)]),
    swing(760, 0),
  ],
};

/** The map of journeys; on low screens it scrolls. */
export const Scene_Travel = (
  <Component as="scroll" options={{ scroll: "vertical", bounce: false }} width={750} height={1334} opaque>
    <Component name="comp_map" left={0} top={-ABOVE} width={750} height={screen.tall}>
      <Loader
        name="loader_bg"
        art="resource/assets/image/place/journey.png"
        left={0}
        top={0}
        width={750}
        height={screen.tall}
        touchable={false}
      />
      {spots.map(([x, y], i) => (
        <Component
          name={`build_${i}`}
          left={x - 100}
          top={ABOVE + y - 214}
          width={200}
          height={244}
          transitions={{ t_shake }}
          opaque
        >
          <Picture name="img_light" art="chosen" left={-20} top={-10} width={240} height={240} alpha={0} />
          <Component as="button" name="btn_anniu" left={16} top={184} width={168} height={60}>
            <Picture art="signBoard" cover />
            <Text
              name="title"
              look="onDark"
              size={26}
              bold
              color="#ffeec2"
              align="center"
              left={8}
              right={8}
              top={8}
              height={40}
            />
          </Component>
        </Component>
      ))}
    </Component>
  </Component>
);

export default (
  <Place title="遊歷" scene={<Use name="scene_travel" item="Scene_Travel" cover />}>
    <SceneButton name="btn_psxf" art="signMeet" title="相逢" left={10} top={108} />
    <SceneButton name="btn_shijiao" art="signGift" title="世交" right={10} top={108} />
    <Foot left={0} right={0} bottom={0}>
      <Row width={232} height={56} art="purse" pad={[0, 8, 6, 16]} gap={4}>
        <Row flow="stack" grow={1} height={40}>
          <Text name="txt_tili" look="onDark" size={24} bold left={0} width={160} height={40} />
          <Text name="txt_cd" look="number" size={24} color="#ff9a78" left={0} width={160} height={40} />
        </Row>
        <RoundButton name="btn_add" sign="plus" width={46} height={46} />
      </Row>
      <CheckBox name="travelMult" color="#fff1cf">
        十次
      </CheckBox>
      <Spring />
      <Button name="btn_travel" width={210}>
        遊歷
      </Button>
    </Foot>
  </Place>
);
