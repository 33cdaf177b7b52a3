import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { clothSize, drum, fires, flags } from "../../art/places/warDrum";
import {
  Button,
  CheckBox,
  Column,
  Component,
  Fire,
  Foot,
  Loader,
  Picture,
  Place,
  placeArt,
  Row,
  Scene,
  SceneButton,
  Spring,
  Text,
} from "../kit";
import { IncomeSeat } from "../kit/prison";

const SWAY_MS = 1500;

/** Where the painting stands. It moves less than the screen grows, so that its upper edge stays above the eave. */
const [stands, foot] = ["29%", screen.tall - Math.round(screen.height * 0.29)] as const;
/** Turns a height in the painting into one from the line on which the scene stands. */
const from = (y: number) => y + foot - screen.tall;

const Flag = ({ index }: { index: number }) => {
  const [x, y] = flags[index] as readonly [number, number];
  const { width, height } = clothSize;
  const steps = [2, -1].map((to, i): TransitionStep => {
    const [at, duration] = [i * SWAY_MS + index * 200, SWAY_MS];
    return { at, target: "cloth", what: "rotation", to, duration, ease: "sineInOut" };
  });
  return (
    <Component
      left={x - clothSize.x}
      top={from(y - clothSize.y)}
      width={width}
      height={height}
      transitions={{ sway: { autoPlay: true, times: -1, steps } }}
    >
      <Loader
        name="cloth"
        art={placeArt("warFlag")}
        left={0}
        top={0}
        width={width}
        height={height}
        pivot={[clothSize.x / width, clothSize.y / height]}
      />
    </Component>
  );
};

/** The drum jumps once when somebody goes out to fight. */
const beat: TransitionData = {
  steps: [1.03, 1].map((size, i) => ({
    ...{ at: i * 45, target: "skin", what: "scale", to: [size, size], duration: 45, ease: "quadOut" },
  })),
};
const Drum = () => (
  <Component
    name="comp_drum"
    left={drum.x - drum.r}
    top={from(drum.y - drum.r)}
    width={2 * drum.r}
    height={2 * drum.r}
    transitions={{ beat }}
  >
    <Loader name="skin" art={placeArt("warDrumSkin")} cover pivot={[0.5, 0.5]} />
  </Component>
);

/** The place of one of the player's heroes; (x, y) is where the soles stand in the painting. */
const Fighter = ({ name, x, y, height }: { name: string; x: number; y: number; height: number }) => (
  <Component
    name={name}
    left={x - height / 2}
    top={from(y - height)}
    width={height}
    height={height}
    touchable={false}
  >
    <Picture art="standShadow" left={height / 2 - 140} bottom={-24} width={300} height={60} />
  </Component>
);

/** Specks of gold over the seat: how far from the left, and when they rise. */
const flecks = [
  [22, 0],
  [52, 350],
  [84, 150],
  [38, 600],
] as const;

/** The seat of the income shines while it is full, until the player takes it. */
const t0: TransitionData = {
  times: -1,
  steps: [
    ...[0.95, 0].map(
      (to, i): TransitionStep => ({
        ...{ at: i * 700, target: "img_full", what: "alpha", to, duration: 700, ease: "sineInOut" },
      }),
    ),
    ...flecks.flatMap(([, delay], i): TransitionStep[] => [
      { at: delay, target: `fleck${i}`, what: "alpha", from: 0, to: 1, duration: 250 },
      {
        at: delay,
        target: `fleck${i}`,
        what: "place",
        from: [0, 0],
        to: [0, -64],
        relative: true,
        duration: 800,
      },
      { at: delay + 450, target: `fleck${i}`, what: "alpha", to: 0, duration: 350 },
      { at: delay + 800, target: `fleck${i}`, what: "place", to: [0, 0], relative: true },
    ]),
  ],
};

/** The terrace from which the player goes to war. */
export default (
  <Place
    title="商戰"
    tint="Iron"
    scene={
      <Scene name="warDrum" stands={stands} foot={foot}>
        <Drum />
        <Flag index={0} />
        <Flag index={1} />
        {fires.map(([x, y], i) => (
          <Fire left={x - 58} top={from(y - 110)} late={i} />
        ))}
        <Fighter name="comp_hero1" x={198} y={984} height={480} />
        <Fighter name="comp_hero2" x={560} y={984} height={480} />
        <Fighter name="comp_hero0" x={365} y={1052} height={560} />
      </Scene>
    }
  >
    <Column left={12} top={104} gap={4}>
      <SceneButton name="btn_fightRecord" art="warReport" title="戰報" />
      <SceneButton name="btn_tongJi" art="warWanted" title="通緝" />
      <SceneButton name="btn_taxOffice" art="warTax" title="稅務所" />
    </Column>
    <Column right={12} top={104} gap={4}>
      <SceneButton name="btn_rank" art="warRank" title="積分榜" />
      <SceneButton name="btn_changge" art="warShop" title="兌換" />
    </Column>

    <Component name="comp_income" left={48} right={48} bottom={140} height={92} transitions={{ t0 }}>
      <Row cover art="plaque" pad={[0, 24, 10, 128]} gap={10}>
        <Text look="onDarkSmall" fit="both">
          金粉
        </Text>
        <Text name="txt_sui" look="number" size={36} color="#ffdf7a" grow={1}>
          2,460
        </Text>
        <Button name="btn_TAX" look="paper" small width={160} height={60}>
          淘金坊
        </Button>
      </Row>
      <Picture name="img_full" art="incomeGlow" left={-44} top={-60} alpha={0} />
      <IncomeSeat name="btn_step" left={-8} top={-24} />
      {flecks.map(([left], i) => (
        <Picture name={`fleck${i}`} art="fleck" left={left} top={-4} alpha={0} touchable={false} />
      ))}
    </Component>

    <Foot left={0} right={0} bottom={0}>
      <CheckBox name="btn_speedUp" color="#fff1cf">
        快速戰鬥
      </CheckBox>
      <Spring />
      <Button name="btn_fight" width={246} height={98} fontSize={36}>
        出戰
      </Button>
    </Foot>
  </Place>
);
