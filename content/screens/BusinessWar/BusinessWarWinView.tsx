import type { TransitionData } from "../../../src/platform/kit/format";
import { ClosingHint, Column, Component, List, MaskShape, Picture, RichText, Row, Text } from "../kit";

const middle: [number, number] = [0.5, 0.5];
const SUN = 330;
/** Upper edge of the paper. */
const PAPER = 290;

/** The sun rises behind the paper, then the ribbon unrolls. */
const t0: TransitionData = {
  steps: [
    {
      at: 0,
      target: "comp_sun",
      what: "place",
      from: [0, 200],
      to: [0, 0],
      relative: true,
      duration: 240,
      ease: "backOut",
    },
    { at: 0, target: "comp_ribbon", what: "alpha", to: 0 },
    { at: 200, target: "comp_ribbon", what: "alpha", to: 1, duration: 60 },
    {
      at: 200,
      target: "comp_ribbon",
      what: "scale",
      from: [0.2, 1],
      to: [1, 1],
      duration: 180,
      ease: "quadOut",
    },
  ],
};

const Score = ({ name, label, look }: { name: string; label: string; look: "good" | "bad" }) => (
  <Row grow={1} height={56} art="inset" pad={[0, 20]}>
    <Text look="small" fit="both">
      {label}
    </Text>
    <Text name={name} look={look} size={30} align="right" grow={1} />
  </Row>
);

/** A won fight of the business war. */
export default (
  <Component panel="popup" width={750} height={776} transitions={{ t0 }} opaque>
    <Picture art="winnerLight" left={115} top={-70} touchable={false} />
    <Component name="comp_sun" left={0} right={0} top={0} height={PAPER + 40} touchable={false}>
      <Picture art="winnerFlagLeft" left={70} top={0} />
      <Picture art="winnerFlagRight" left={510} top={0} />
      <Picture art="winnerSun" left={(750 - SUN) / 2} top={20} />
      <Component name="comp_hero" left={175} top={-16} width={400} height={620} mask="inside" />
      <MaskShape name="inside" left={75} right={75} top={-140} height={PAPER + 160} />
    </Component>
    <Picture art="popup" left={36} right={36} top={PAPER} bottom={40} />
    <Component name="comp_ribbon" left={99} top={PAPER - 30} width={552} height={136} pivot={middle}>
      <Picture art="winnerRibbon" cover />
      <Text look="title" size={56} align="center" left={80} right={80} top={16} height={80}>
        大獲全勝
      </Text>
    </Component>
    <Component name="btn_effect" left={375} top={170} width={1} height={1} touchable={false} />
    <Column left={70} right={70} top={PAPER + 98} gap={14}>
      <Row gap={14} height={72}>
        <RichText name="txt_conWin" look="heading" size={30} height={72} align="center" wrap={false} grow={1}>
          連勝 [size=56][color=#c2361f]5[/color][/size] 場
        </RichText>
        <Row name="group_multiple" height={72} justify="center" grow={1}>
          <Row height={50} art="caption" pad={[0, 20, 2, 12]} gap={6}>
            <Picture name="imgTime" art="time" width={42} height={42} />
            <Text name="txt_multiple" look="number" size={26} color="#ffdf7a" fit="both">
              2倍積分
            </Text>
          </Row>
        </Row>
      </Row>
      <Row gap={14}>
        <Score name="txt_myScore" label="我方積分" look="good" />
        <Score name="txt_otherScore" label="對方積分" look="bad" />
      </Row>
      <List
        name="list_reward"
        item={["UILibNew/GridItem", "UILibNew/HeadItem"]}
        layout="flowAcross"
        columns={5}
        gap={[7, 30]}
        align="center"
        height={150}
        margin={[8, 0, 0, 0]}
      />
    </Column>
    <ClosingHint bottom={0} />
  </Component>
);
