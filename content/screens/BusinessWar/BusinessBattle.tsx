import type { TransitionStep } from "../../../src/platform/kit/format";
import type { Children } from "../kit";
import { Column, Component, Loader, MaskShape, Picture, RoundButton, Row, Shape, Text, Use } from "../kit";
import type { Common } from "../kit/hosts";

const middle: [number, number] = [0.5, 0.5];
const FIELD = { width: 750, height: 1334 };
const [PIECE, FOOT] = [200, 16];
const ring = { method: "ring", amount: 1 } as const;

const blink: TransitionStep[] = [
  { at: 0, target: "img_lost", what: "alpha", from: 1, to: 0.25, duration: 85 },
  { at: 85, target: "img_lost", what: "alpha", to: 1, duration: 85 },
];

/** The strength lost by a blow jumps out beside the head. */
const lost: TransitionStep[] = [
  { at: 0, target: "txt_lost", what: "alpha", from: 1, to: 1 },
  { at: 0, target: "txt_lost", what: "scale", from: [0.4, 0.4], to: [1, 1], duration: 140, ease: "backOut" },
  { at: 520, target: "txt_lost", what: "alpha", to: 0, duration: 200 },
];

/** A chess piece with the head of a hero. The groove around it tells how strong he still is. */
export const BattleHeadItem = (
  <Component
    as="button"
    width={PIECE}
    height={PIECE + FOOT}
    controllers={{ c1: ["alive", "dead"], c2: ["plain", "ours", "theirs"], side: ["ours", "theirs"] }}
    transitions={{ lost: { steps: lost } }}
  >
    <Component
      name="comp_piece"
      cover
      at={{ c1: { grayed: { dead: true } } }}
      transitions={{ t0: { steps: blink } }}
    >
      <Picture art="piece" left={0} top={0} />
      <Loader name="load_head" fit="cover" left={36} top={36} width={128} height={128} mask="round" />
      <MaskShape name="round" kind="ellipse" left={36} top={36} width={128} height={128} />
      <Loader name="load_frame" left={0} top={0} width={PIECE} height={PIECE} />
      <Picture name="img_lost" art="strengthLost" left={0} top={0} fill={ring} />
      <Loader
        name="load_strength"
        art="strengthOurs"
        left={0}
        top={0}
        width={PIECE}
        height={PIECE}
        fill={ring}
      />
    </Component>
    <Text
      name="txt_strength"
      look="number"
      size={28}
      align="center"
      left={20}
      right={20}
      top={146}
      height={36}
      at={{ c1: { show: "alive" }, side: { move: { theirs: [0, -130] } } }}
    />
    <Row
      name="group_name"
      left={24}
      right={24}
      top={180}
      height={40}
      art="chip"
      pad={[0, 10, 3, 10]}
      at={{ c2: { show: ["ours", "theirs"], move: { theirs: [0, -200] } } }}
    >
      <Text name="txt_name" look="onDark" color="#ffffff" align="center" grow={1} />
    </Row>
    <Text
      name="txt_lost"
      look="title"
      size={60}
      color="#ffe08a"
      align="center"
      width={260}
      height={120}
      left={170}
      top={60}
      pivot={middle}
      rotation={-5}
      alpha={0}
      at={{ side: { move: { theirs: [-400, -40] } } }}
    />
  </Component>
);

/** The places of a line-up, in a wedge: the fallen left, the one who fights at the point, the waiting right. */
const wedge = [
  [-388, 264],
  [-304, 192],
  [-220, 122],
  [-136, 52],
  [0, 0],
  [136, 52],
  [220, 122],
  [304, 192],
  [388, 264],
] as const;

/** Places in the order in which they are drawn: the nearer to the point, the further in front. */
const order = [0, 8, 1, 7, 2, 6, 3, 5, 4] as const;

function side(ours: boolean) {
  const [point, away] = ours ? [897, 1] : [437, -1];
  return (
    <Component {...FIELD} touchable={false}>
      <Component name="comp_field" cover>
        <Row cover center>
          <Component name="comp_pieces" {...FIELD}>
            {order.map((place) => (
              <Use
                name={`item_hero_${place}`}
                item="BattleHeadItem"
                pivot={[0.5, PIECE / 2 / (PIECE + FOOT)]}
                scale={place === 4 ? 1 : 0.8}
                left={375 + wedge[place][0] - PIECE / 2}
                top={point + away * wedge[place][1] - PIECE / 2}
              />
            ))}
          </Component>
        </Row>
      </Component>
      <Component
        name="comp_general"
        width={430}
        height={128}
        left={ours ? 96 : 160}
        {...(ours ? { bottom: 12 } : { top: 12 })}
      >
        <Row left={40} right={0} top={12} height={104} art="plaque" pad={[0, 32, 14, 96]}>
          <Column grow={1} gap={4}>
            <Row gap={8}>
              <Text name="txt_name" look="onDark" color="#ffffff" grow={1} />
              <Text name="txt_total" look="number" size={24} color="#ffdf7a" align="right" width={124} />
            </Row>
            <Component name="bar_total" as="progress" height={26}>
              <Picture art="progressTrack" cover />
              <Picture
                name="bar"
                art={ours ? "progressJade" : "progressRed"}
                left={3}
                right={3}
                top={3}
                bottom={3}
              />
            </Component>
          </Column>
        </Row>
        <Use name="btn_head_mid" item="UILibNew/HeadItem_round" left={2} top={2} scale={1.24} />
      </Component>
    </Component>
  );
}

export const comp_battle_my = side(true);
export const comp_battle_enemy = side(false);

const things = ["Coin", "Coin", "Abacus", "Coin", "Scroll", "Coin", "Coin", "Abacus"];

/** The clash of two pieces. */
export const clash = (
  <Component width={660} height={300} touchable={false}>
    {["Ink", "Rays", "Core"].map((layer) => (
      <Picture name={`img_${layer.toLowerCase()}`} art={`clash${layer}`} left={0} top={0} pivot={middle} />
    ))}
    <Component name="comp_things" cover>
      {things.map((thing) => (
        <Picture art={`flying${thing}`} left={300} top={120} pivot={middle} />
      ))}
    </Component>
    <Component name="comp_sparks" left={330} top={150} width={1} height={1} />
  </Component>
);

interface LeverProps extends Common {
  art: string;
  title: string;
  check?: boolean;
  children?: Children;
}

const Lever = ({ art, title, check, children, ...place }: LeverProps) => (
  <Component
    {...place}
    as="button"
    options={check ? { mode: "check" } : undefined}
    width={108}
    height={122}
    art="sceneSeat"
    controllers={{ button: ["up", "selected"] }}
  >
    {check && (
      <Picture
        art="chosen"
        left={-1}
        top={-9}
        width={110}
        height={110}
        at={{ button: { show: "selected" } }}
      />
    )}
    <Picture art={art} left={18} top={10} />
    {children}
    <Text name="title" look="onDark" size={22} align="center" left={10} right={10} top={86} height={28}>
      {title}
    </Text>
  </Component>
);

/** Two line-ups on a chess board, and those who play them. */
export default (
  <Component panel="screen" {...FIELD} opaque>
    <Component name="comp_board" cover touchable={false}>
      <Loader
        name="load_board"
        art="resource/assets/image/bigBg/L_bg.png"
        left={-6}
        right={-6}
        top={-6}
        bottom={-6}
        fit="cover"
      />
    </Component>
    <Use name="comp_battle_enemy" item="comp_battle_enemy" cover />
    <Use name="comp_battle_my" item="comp_battle_my" cover />
    <Row cover center touchable={false}>
      <Use name="comp_clash" item="clash" pivot={middle} />
    </Row>
    <Row cover center>
      <Component name="btn_start" as="button" width={420} height={150} opaque>
        <Component name="comp_versus" left={210} top={75} width={1} height={1} />
      </Component>
    </Row>
    <RoundButton name="btn_back" sign="back" left={10} bottom={34} />
    <Row right={6} bottom={10}>
      <Lever name="btn_selFast" art="fastSign" title="加速" check />
      <Lever name="btn_jump" art="skipSign" title="跳過">
        <Shape
          name="img_gray"
          kind="ellipse"
          fill="#05080c"
          fillAlpha={0.62}
          left={10}
          top={2}
          width={88}
          height={88}
        />
        <Text name="txt_cd" look="number" size={34} align="center" left={0} right={0} top={24} height={44} />
      </Lever>
    </Row>
  </Component>
);
