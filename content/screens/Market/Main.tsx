import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { Button, Component, Foot, Loader, Picture, Place, placeArt, Row, Spring, Text } from "../kit";
import { counterHeight, far, near, traderSize } from "./booths";

/** How long each trader has to move. They take turns, so that one at a time moves. */
const TURN_MS = 2600;

/** A trader nods and blinks when it is his turn, once in each round. */
const nod = (turn: number, all: number): TransitionData => ({
  autoPlay: true,
  times: -1,
  steps: [
    {
      at: turn * TURN_MS,
      what: "place",
      from: [0, 0],
      to: [0, 4],
      relative: true,
      duration: 260,
      ease: "sineInOut",
    },
    { at: turn * TURN_MS + 260, what: "place", to: [0, 0], relative: true, duration: 320, ease: "sineInOut" },
    { at: turn * TURN_MS + 90, target: "lids", what: "alpha", to: 1 },
    { at: turn * TURN_MS + 230, target: "lids", what: "alpha", to: 0 },
    { at: all * TURN_MS, target: "lids", what: "alpha", to: 0 },
  ],
});

interface TraderProps {
  number: number;
  turn: number;
  all: number;
  /** Where the pit of the trader's neck lies in the booth's drawing. */
  x: number;
  y: number;
  scale: number;
}

const Trader = ({ number, turn, all, x, y, scale }: TraderProps) => (
  <Component
    left={x * scale - traderSize.width / 2}
    bottom={(312 - y) * scale - 112}
    {...traderSize}
    transitions={{ nod: nod(turn, all) }}
  >
    <Picture art={`trader${number}`} left={0} top={0} />
    <Picture name="lids" art={`traderLids${number}`} left={0} top={0} alpha={0} />
  </Component>
);

interface BoothProps {
  name: string;
  title: string;
  /** Of awning, counter and wall. */
  colour: "Red" | "Green";
  scale: number;
  top: number;
  /** The traders of the booth: the first one's number, and where each has the neck. */
  first: number;
  traders: readonly (readonly [x: number, y: number])[];
}

/** A booth, as one button: the board names it, the cloth says what it is for. A smaller `scale` lowers its room. */
const Booth = ({ name, title, colour, scale: k, top, first, traders }: BoothProps) => (
  <Component name={name} as="button" left={375 - 350 * k} top={top} width={700 * k} height={424 * k} opaque>
    <Component left={6 * k} right={6 * k} top={40 * k} bottom={112 * k} clip touchable={false}>
      <Picture art={`wall${colour}`} left={32 * k} top={30 * k} />
      {traders.map(([x, y], i) => (
        <Trader
          number={first + i}
          turn={(i * 3) % traders.length}
          all={traders.length}
          x={x - 6}
          y={y}
          scale={k}
        />
      ))}
    </Component>
    <Picture art={`counter${colour}`} left={0} bottom={0} height={counterHeight * k} />
    <Picture art={`awning${colour}`} left={0} top={0} />
    <Row
      left={350 * k - 142}
      top={53 * k - 39}
      width={284}
      height={78}
      art="plaque"
      justify="center"
      pad={[0, 0, 12, 0]}
    >
      <Text name="title" look="title" color="#ffe08a" fit="both">
        {title}
      </Text>
    </Row>
    <Row left={40 * k} right={32 * k} bottom={38 * k} height={66 * k}>
      <Text name="txt_desc" look="onDark" color="#fff6dc" align="center" grow={1} />
    </Row>
  </Component>
);

/** Where each passer is when the player comes in, and which way they walk. */
const passers = [
  { from: 110, way: 1, speed: 34 },
  { from: -40, way: -1, speed: 27 },
  { from: 470, way: -1, speed: 38 },
  { from: 620, way: 1, speed: 30 },
] as const;
/** Where passers start and end: beyond the left and the right edge. */
const [OUT_LEFT, OUT_RIGHT] = [-300, 750];

type PasserProps = { number: number } & (typeof passers)[number];

/** A passer crosses the hall, and comes again from the other side. */
const Passer = ({ number, from, way, speed }: PasserProps) => {
  const [enter, leave] = way > 0 ? [OUT_LEFT, OUT_RIGHT] : [OUT_RIGHT, OUT_LEFT];
  const ms = (distance: number) => Math.round((Math.abs(distance) / speed) * 1000);
  const walk = (at: number, start: number, end: number): TransitionStep => ({
    ...{ at, target: "walker", what: "place", from: [start, 0], to: [end, 0] },
    ...{ duration: ms(end - start), ease: "linear" },
  });
  const step: TransitionStep = { at: 0, target: "body", what: "place", relative: true, duration: 300 };
  return (
    <Component
      left={0}
      top={0}
      width={750}
      height={420}
      transitions={{
        walk: {
          autoPlay: true,
          times: -1,
          steps: [walk(0, from, leave), walk(ms(leave - from), enter, from)],
        },
      }}
    >
      <Component
        name="walker"
        left={from}
        top={0}
        width={300}
        height={420}
        transitions={{
          steps: {
            autoPlay: true,
            times: -1,
            steps: [
              { ...step, from: [0, 0], to: [0, -4], ease: "quadOut" },
              { ...step, at: 300, to: [0, 0], ease: "quadIn" },
            ],
          },
        }}
      >
        <Loader
          name="body"
          art={placeArt(`marketPasser${number}`)}
          left={0}
          top={0}
          width={300}
          height={420}
        />
      </Component>
    </Component>
  );
};

/** Noon light that clouds pass. */
const breath: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [
    { at: 0, target: "light", what: "alpha", from: 1, to: 0.7, duration: 4000, ease: "sineInOut" },
    { at: 4000, target: "light", what: "alpha", to: 1, duration: 4000, ease: "sineInOut" },
  ],
};

/** The market at noon: one booth for players who look for a seat, one for those who found a project. */
export default (
  <Place
    title="集市"
    tint="Jade"
    transitions={{ breath }}
    scene={
      <Loader name="loader_bg" art={placeArt("marketHall")} left={0} top={0} width={750} height={1624} />
    }
  >
    <Booth
      name="btn_join"
      title="參與項目"
      colour="Red"
      scale={far}
      top={212}
      first={0}
      traders={[
        [128, 216],
        [286, 214],
        [430, 218],
        [592, 214],
      ]}
    />
    <Booth
      name="btn_contract"
      title="承包項目"
      colour="Green"
      scale={near}
      top={612}
      first={4}
      traders={[
        [150, 214],
        [350, 220],
        [556, 212],
      ]}
    />
    <Component name="passers" left={0} bottom={34} width={750} height={420} touchable={false}>
      <Loader art={placeArt("marketWares")} left={330} top={140} width={190} height={176} />
      {passers.map((one, i) => (
        <Passer number={i} {...one} />
      ))}
    </Component>
    <Loader
      name="light"
      art={placeArt("marketLight")}
      left={0}
      top={0}
      width={750}
      height={1624}
      touchable={false}
    />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Button name="btn_rank" look="paper" width={210} height={84}>
        名人榜
      </Button>
      <Button name="btn_record" look="paper" width={210} height={84}>
        戰報
      </Button>
    </Foot>
  </Place>
);
