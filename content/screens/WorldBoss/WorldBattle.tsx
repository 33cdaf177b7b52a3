import { EAVE } from "../../../src/game/ruins/growFromEave";
import { Component, Loader, Picture, Place, RoundButton, Row, SceneButton, Shape, Text, Use } from "../kit";
import { bloodBar, middle, news } from "./layout";

/** The common middle of drum and dial; the player's heroes stand around them on a wider ring. */
const [X, ABOVE] = [375, 116];
const RING = 304;

const heroAt = (slot: number) => {
  const angle = ((164 - slot * 18.5) * Math.PI) / 180;
  return { left: X + RING * Math.cos(angle) - 56, bottom: ABOVE + RING * Math.sin(angle) - 56 };
};

/** Where other players hover on both sides, on a screen of the usual height; the outer ones come first. */
const players = [
  [80, 250],
  [670, 262],
  [78, 428],
  [672, 442],
  [80, 612],
  [670, 628],
  [134, 336],
  [616, 352],
  [132, 520],
  [618, 536],
] as const;

export const gaugeLabel = (
  <Component width={80} height={30}>
    <Text name="title" look="number" size={22} color="#ffffff" align="center" cover pivot={middle} />
  </Component>
);

export const comp_circle = (
  <Component width={480} height={268} touchable={false}>
    <Picture art="dial" left={0} top={0} />
    <Shape name="graph_circle" kind="ellipse" left={35} top={39} width={410} height={410} />
    <Component name="comp_graph" cover />
    <Picture name="img_point" art="pointer" left={0} top={0} pivot={middle} />
  </Component>
);

/** The stone giant, the drum that sends a hero against it, and the dial that tells what the blow is worth. */
export default (
  <Place
    title="石敢當"
    tint="Jade"
    controllers={{ c1: ["fight", "rest"], c2: ["battle", "ranking"] }}
    scene={
      <Component name="comp_field" cover touchable={false}>
        <Component name="comp_scene" left={0} top={EAVE} width={750} height={0} pivot={[0.5, 0]}>
          <Loader
            art="resource/assets/image/bigBg/WorldBoss_Bg_0.jpg"
            left={0}
            top={-EAVE}
            width={750}
            height={1624}
          />
        </Component>
        <Component name="comp_stage" left={0} top={EAVE} width={750} height={0} pivot={[0.5, 0]}>
          <Component name="btn_spine" left={362} top={735} width={1} height={1}>
            <Picture art="footShade" left={-270} top={-35} width={520} height={76} />
          </Component>
          <Component name="btn_boss_effect" left={362} top={735} width={1} height={1} />
          <Picture name="img_blow" art="greatBlow" left={112} top={300} pivot={middle} visible={false} />
        </Component>
      </Component>
    }
  >
    {players.map(([x, y], i) => (
      <Use
        name={`player_item_${i}`}
        item="UILibNew/HeadItem_round"
        left={x - 50}
        top={y - 50}
        pivot={middle}
        scale={0.92}
        visible={false}
      />
    ))}
    <Use name="bar_blood" item="bar_blood" {...bloodBar} />
    <Row name="group_news" visible={false} {...news} art="chip" pad={[0, 16, 3, 16]}>
      <Text name="txt_desHurt" look="onDark" size={22} align="center" grow={1} />
    </Row>
    <Use name="item_player" item="victor" left={115} top="15%" visible={false} />

    <Picture art="foot" left={0} bottom={0} />
    {Array.from({ length: 9 }, (_, slot) => (
      <Use
        name={`item_hero_${slot}`}
        item="BattleHeadItem"
        pivot={middle}
        scale={slot === 4 ? 1 : 0.8}
        {...heroAt(slot)}
      />
    ))}
    <Use
      name="comp_circle"
      item="comp_circle"
      pivot={[0.5, 244 / 268]}
      left={X - 240}
      bottom={ABOVE - 24}
      at={{ c1: { grayed: { rest: true } } }}
    />
    <Component
      name="btn_battle"
      as="button"
      left={X - 132}
      bottom={ABOVE - 136}
      width={264}
      height={268}
      controllers={{ button: ["up", "down"] }}
      at={{ c1: { grayed: { rest: true } } }}
    >
      <Picture art="drum" left={0} top={0} at={{ button: { icon: { down: "drumDown" } } }} />
      <Text
        name="title"
        look="buttonGold"
        size={60}
        color="#8a1d16"
        align="center"
        left={40}
        right={40}
        top={88}
        height={88}
        at={{ button: { move: { down: [0, 5] } } }}
      >
        出擊
      </Text>
    </Component>
    <RoundButton name="btn_back" sign="back" left={22} bottom={24} />
    <SceneButton name="btn_show" art="power" title="傷害榜" left={120} bottom={10} />
    <SceneButton name="btn_clickServant" art="tabHeroes" title="換將" right={120} bottom={10} />
    <Use name="btn_auto" item="btn_auto" right={10} bottom={10} />
    <Row
      name="group_rest"
      left={X - 170}
      bottom={ABOVE + RING + 96}
      width={340}
      height={48}
      art="chip"
      pad={[0, 16, 4, 16]}
      at={{ c1: { show: "rest" } }}
    >
      <Text name="txt_rest" look="onDark" align="center" grow={1} />
    </Row>
    <Component name="btn_effect" left={X} bottom={ABOVE + RING} width={1} height={1} touchable={false} />
    <Component name="btn_blood" left={X} top={735} width={1} height={1} touchable={false} />
    <Use
      name="comp_empty"
      item="WorldHurtRank"
      left={0}
      right={0}
      top={214}
      bottom={0}
      at={{ c2: { show: "ranking" } }}
    />
  </Place>
);
