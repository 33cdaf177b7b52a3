import { Column, Component, List, Loader, MaskShape, Picture, popIn, RichText, Row, Text, Use } from "../kit";
import type { Common } from "../kit/hosts";

const middle: [number, number] = [0.5, 0.5];
const mine = { c1: { show: "mine" } };
const theirs = { c1: { show: "theirs" } };
const BANNER = { width: 327, height: 417 };

const comeFrom = (x: number) => ({
  steps: [
    {
      at: 0,
      what: "place" as const,
      from: [x, 0] as [number, number],
      to: [0, 0] as [number, number],
      relative: true,
      duration: 320,
      ease: "backOut" as const,
    },
    { at: 0, what: "alpha" as const, from: 0, to: 1, duration: 160 },
  ],
});

export const stars = (
  <Component width={104} height={24} touchable={false}>
    {[0, 1, 2, 3, 4].map((i) => (
      <Picture name={`star${i}`} art="star" left={i * 20} top={0} width={24} height={23} />
    ))}
  </Component>
);

/** A hero of a line-up; the one who fights stands in a ring of light. */
export const heroHeadItem = (
  <Component as="button" width={126} height={150} controllers={{ state: ["waits", "lit"] }}>
    <Picture name="img_kuang" art="haloFight" left={-17} top={-12} at={{ state: { show: "lit" } }} />
    <Component
      name="comp_seat"
      left={13}
      top={18}
      width={100}
      height={100}
      pivot={middle}
      at={{ state: { scale: { waits: [0.86, 0.86], lit: [1.06, 1.06] }, tween: 200 } }}
    >
      <Loader name="load_head" left={4} top={4} right={4} bottom={4} mask="round" />
      <MaskShape name="round" kind="ellipse" left={5} top={5} right={5} bottom={5} />
      <Picture art="head5" cover />
    </Component>
    <Use name="comp_stars" item="stars" left={11} top={112} />
  </Component>
);

export const heroHeadCom = (
  <Component width={750} height={150} touchable={false}>
    <List name="list" item="heroHeadItem" layout="row" gap={0} left={0} top={0} width={750} height={150} />
  </Component>
);

const Power = ({ art, ...bar }: Common & { art: string }) => (
  <Component as="progress" left={31} right={31} bottom={33} height={26} {...bar}>
    <Picture name="bar" art={art} cover />
  </Component>
);

/** The hero who fights, leaning out over the upper edge of his banner. */
export const heroCom = (
  <Component
    {...BANNER}
    controllers={{ c1: ["mine", "theirs"] }}
    transitions={{ t0: comeFrom(-420), t1: comeFrom(420) }}
  >
    <Picture art="bannerMine" cover at={mine} />
    <Picture art="bannerTheirs" cover at={theirs} />
    <Component name="com_mcBg" left={-40} top={-70} width={407} height={900} mask="inside" />
    <MaskShape name="inside" left={16} right={16} top={-120} height={496} />
    <Picture art="hemMine" left={16} bottom={16} at={mine} />
    <Picture art="hemTheirs" left={16} bottom={16} at={theirs} />
    <Picture name="img_cracks" art="cracks" cover visible={false} />
    <RichText
      name="txt_name"
      look="number"
      size={30}
      align="center"
      wrap={false}
      left={10}
      right={10}
      bottom={64}
      height={42}
    />
    <Picture art="progressTrack" left={28} right={28} bottom={30} height={32} />
    <Power name="bar_lost" art="progressGold" />
    <Power name="bar1" art="progressJade" at={mine} />
    <Power name="bar2" art="progressRed" at={theirs} />
    <Text
      name="txt_step"
      look="title"
      size={76}
      align="center"
      left={-120}
      right={-120}
      bottom={-92}
      height={100}
      pivot={middle}
    />
  </Component>
);

export const skillCom = (
  <Component width={560} height={760} transitions={{ t0: popIn("comp_told", 300) }}>
    <Picture art="winnerLight" left={20} top={40} />
    <Picture art="winnerSun" left={115} top={135} />
    <Component name="com_mcBg" left={0} top={0} width={560} height={720} mask="inside" />
    <MaskShape name="inside" left={-90} right={-90} top={-200} height={800} />
    <Component name="comp_told" left={0} right={0} bottom={0} height={210} pivot={middle}>
      <Picture art="winnerRibbon" left={4} top={0} />
      <Text name="txt_SkillName" look="title" align="center" left={90} right={90} top={22} height={64} />
      <Row left={40} right={40} top={132} height={62} art="caption" pad={[0, 20]}>
        <Text name="txt_Skilldesc" look="onDark" size={28} align="center" grow={1} />
      </Row>
    </Component>
  </Component>
);

const Medal = ({ title, check, ...place }: Common & { title: string; check?: boolean }) => (
  <Component
    {...place}
    as="button"
    options={check ? { mode: "check" } : undefined}
    width={92}
    height={92}
    controllers={{ button: ["up", "selected"] }}
  >
    <Picture art="iconSeat" cover />
    <Text
      name="title"
      look="number"
      size={28}
      align="center"
      cover
      at={{ button: { color: { selected: "#8ff0a8" } } }}
    >
      {title}
    </Text>
    {!check && <Picture name="img_gray" art="iconSeat" cover tint="#6a6070" />}
    {!check && <Text name="txt_cd" look="number" size={30} align="center" cover />}
  </Component>
);

/** A fight: two line-ups and, on a diagonal between them, the two heroes who fight. */
export default (
  <Component panel="screen" width={750} height={1334} controllers={{ c1: ["fight", "skill"] }} opaque>
    <Component name="comp_scene" cover touchable={false}>
      <Row cover center>
        <Loader name="load_bg" over width={790} height={1664} fit="stretch" />
      </Row>
    </Component>
    <Component name="comp_fight" cover touchable={false} at={{ c1: { show: "fight" } }}>
      <Row cover center>
        <Component name="comp_field" width={750} height={960} pivot={middle}>
          <Use name="heroCom1" item="heroCom" pivot={middle} left={50} top={478} />
          <Use name="heroCom2" item="heroCom" pivot={middle} left={366} top={60} />
          <Picture
            name="img_slash"
            art="slash"
            left={35}
            top={425}
            pivot={middle}
            rotation={-34}
            visible={false}
          />
          <Component name="comp_effects" left={0} top={0} width={1} height={1} />
        </Component>
      </Row>
    </Component>
    <Use name="heroHeadCom2" item="heroHeadCom" left={0} top={12} at={{ c1: { show: "fight" } }} />
    <Use name="heroHeadCom1" item="heroHeadCom" left={0} bottom={8} at={{ c1: { show: "fight" } }} />
    <Column cover center at={{ c1: { show: "skill" } }} name="group_skill">
      <Use name="skillCom" item="skillCom" />
    </Column>
    <Use name="heroSkillHeadCom1" item="heroHeadCom" left={0} bottom={8} at={{ c1: { show: "skill" } }} />
    <Medal name="btn_jump" title="跳過" right={28} bottom={268} />
    <Medal name="btn_speedUp" title="2倍" right={28} bottom={168} check />
  </Component>
);
