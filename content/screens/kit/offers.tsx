import { screen } from "../../art/look";
import { Column, Component, Loader, Picture, Row, Text } from "./elements";
import type { Arranged } from "./hosts";
import type { Children } from "./ScreenElement";

/** Where the desk of a page begins. */
const EDGE = 412;
/** Height of the hub's foot, where its tabs are; the pages end above it. */
export const OFFERS_FOOT = 120;

interface OfferPageProps extends Arranged {
  /** Lies on the scene, from the eave down to the desk. */
  scene?: Children;
  /** Lies across the edge of the desk. */
  head?: Children;
}

/** A page of the offers hub. The hub keeps its scene, title and tabs; a page adds what the player can do. */
export const OfferPage = ({ scene, head, children, ...arranged }: OfferPageProps) => (
  <Component width={screen.width} height={screen.height - OFFERS_FOOT}>
    {scene}
    <Column left={0} right={0} top={EDGE} bottom={0}>
      <Picture art="desk" left={0} right={0} top={-22} bottom={0} />
      {head && (
        <Row height={70} margin={[-56, 24, 0, 24]} gap={4}>
          {head}
        </Row>
      )}
      <Column grow={1} pad={[head ? 10 : 34, 24, 0, 24]} {...arranged}>
        {children}
      </Column>
    </Column>
  </Component>
);

/** A figure before the great lamp of the fair; the desk hides the legs. */
export const OnLamp = () => (
  <Component name="comp_figure" left={240} top={184} width={460} height={582} opaque />
);

/** A board on the edge of the desk, with the name of the figure behind it. */
export const NameBoard = () => (
  <Row left={361} top={-46} width={218} height={60} art="signBoard" pad={[0, 18, 10, 18]}>
    <Text name="txt_name" look="songDark" color="#ffffff" align="center" grow={1} />
  </Row>
);

/** Height of the sky above the visitors. */
const SKY = 460;
const ROCKET = 200;
/** The rockets burst one after the other, never two at once. */
const rockets: readonly (readonly [x: number, y: number, scale: number])[] = [
  [120, 230, 0.9],
  [690, 196, 0.66],
  [242, 176, 0.54],
];
const PAUSE_MS = 4000;

/** Fireworks above the fair. */
export const Fireworks = () => (
  <Component
    left={0}
    top={0}
    width={750}
    height={SKY}
    touchable={false}
    transitions={{
      burst: {
        autoPlay: true,
        times: -1,
        steps: rockets.flatMap(([, , scale], i) => {
          const [at, target] = [i * PAUSE_MS, `rocket_${i}`];
          return [
            { at, target, what: "alpha", from: 0, to: 1, duration: 120 },
            {
              at,
              target,
              what: "scale",
              from: [0.1, 0.1],
              to: [scale, scale],
              duration: 700,
              ease: "quadOut",
            },
            { at: at + 700, target, what: "alpha", to: 0, duration: 1100 },
            { at: at + PAUSE_MS, target, what: "alpha", to: 0 },
          ];
        }),
      },
    }}
  >
    {rockets.map(([x, y], i) => (
      <Loader
        name={`rocket_${i}`}
        art="resource/assets/image/place/fairRocket.png"
        left={x - ROCKET / 2}
        top={y - ROCKET / 2}
        width={ROCKET}
        height={ROCKET}
        pivot={[0.5, 0.5]}
        alpha={0}
      />
    ))}
  </Component>
);
