import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { ground, size } from "../../art/places/founder";
import { above } from "../../art/places/senateHall";
import {
  Button,
  Component,
  Foot,
  Loader,
  Picture,
  Place,
  RedPoint,
  Row,
  SceneButton,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";

interface Seat {
  x: number;
  /** Where the founder's plinth stands on the floor of the hall. */
  foot: number;
  scale: number;
}

/** The seats in the order of their ids. */
const seats: readonly Seat[] = [
  { x: 375, foot: 655, scale: 0.54 },
  { x: 118, foot: 752, scale: 0.7 },
  { x: 632, foot: 752, scale: 0.7 },
  { x: 176, foot: 1146, scale: 0.78 },
  { x: 566, foot: 1146, scale: 0.78 },
];

const BOARD = { width: 176, height: 56 };

const flash = (at: number, to: number): TransitionStep[] => [
  { at, target: "img_gleam", what: "alpha", to, duration: 220 },
  { at, target: "img_gleam", what: "scale", to: [to, to], duration: 220, ease: "quadOut" },
  { at, target: "img_gleam", what: "rotation", to: to * 40, duration: 220 },
];

/** A gleam runs over the bronze. */
const t_gleam: TransitionData = { steps: [...flash(0, 1), ...flash(360, 0)] };

/** A seat, as one button: the statue of a founder, and a board with the seat's name at its foot. */
const SeatButton = ({ index, x, foot, scale }: Seat & { index: number }) => {
  const width = Math.max(size.width * scale, BOARD.width);
  const up = ground * scale;
  return (
    <Component
      as="button"
      name={`btn_${index}`}
      left={x - width / 2}
      top={above + foot - up}
      width={width}
      height={up + BOARD.height - 22}
      transitions={{ t_gleam }}
      opaque
    >
      <Loader
        art={`resource/assets/image/place/founder_${index}.png`}
        left={(width - size.width * scale) / 2}
        top={0}
        width={size.width * scale}
        height={size.height * scale}
        touchable={false}
      />
      <Picture
        name="img_gleam"
        art="gleam"
        left={width / 2 - 20}
        top={up * 0.34}
        width={100}
        height={100}
        pivot={[0.5, 0.5]}
        alpha={0}
        scale={0}
        touchable={false}
      />
      <Row left={(width - BOARD.width) / 2} bottom={0} {...BOARD} art="plaque" pad={[0, 14, 8, 14]}>
        <Text name="title" look="number" color="#ffeec2" align="center" grow={1} />
      </Row>
      <RedPoint right={(width - BOARD.width) / 2 - 8} top={up - 32} />
    </Component>
  );
};

const drift = (target: string, at: number, duration: number): TransitionStep[] => [
  { at, target, what: "place", from: [0, -70], to: [0, 90], relative: true, duration },
  { at, target, what: "alpha", from: 0, to: 0.9, duration: duration / 3 },
  { at: at + (duration * 2) / 3, target, what: "alpha", to: 0, duration: duration / 3 },
  { at: at + duration, target, what: "place", to: [0, 0], relative: true },
];

/** Dust in the light that falls through the dome. */
const dust: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [
    ...drift("img_dust0", 0, 9000),
    ...drift("img_dust1", 4500, 9000),
    { at: 13_500, what: "alpha", to: 1 },
  ],
};

/** The round hall with its seats; on low screens it scrolls. */
export const Scene_Senate = (
  <Component
    as="scroll"
    options={{ scroll: "vertical", bounce: false }}
    width={screen.width}
    height={screen.height}
    opaque
  >
    <Component
      name="comp_hall"
      left={0}
      top={-above}
      width={screen.width}
      height={screen.tall}
      transitions={{ dust }}
    >
      <Loader
        name="bgLoad"
        art="resource/assets/image/place/senateHall.png"
        left={0}
        top={0}
        width={screen.width}
        height={screen.tall}
        stays
        touchable={false}
      />
      {[0, 1].map((i) => (
        <Picture
          name={`img_dust${i}`}
          art="motes"
          left={190 + i * 70}
          top={above + 330 + i * 60}
          alpha={0}
          touchable={false}
        />
      ))}
      {seats.map((seat, index) => (
        <SeatButton {...seat} index={index} />
      ))}
    </Component>
  </Component>
);

/** The senate, where players ask for policies and proclaim them. */
export default (
  <Place title="元老院" scene={<Use name="scene_senate" item="Scene_Senate" cover />}>
    <SceneButton name="btn_chengjiu" art="tablet" title="成就" left={10} top={112} visible={false} />
    <SceneButton name="btn_shop" art="tabShop" title="商店" left={10} top={242} visible={false} />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Button name="btn_guoce" look="paper" width={160} height={86}>
        國策
      </Button>
      <Stack width={160} height={86}>
        <Button name="btn_doShow" look="paper" cover>
          頒布
        </Button>
      </Stack>
      <Button name="btn_qingyuan" width={220}>
        請願
      </Button>
    </Foot>
  </Place>
);
