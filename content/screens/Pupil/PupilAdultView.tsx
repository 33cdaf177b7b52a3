import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  ClosingHint,
  Column,
  Component,
  ItemCell,
  Loader,
  Picture,
  RoundButton,
  Row,
  Shape,
  Text,
  Use,
} from "../kit";

const { width, height, tall } = screen;
const LETTERS = [1, 2, 3, 4];
const LETTER_MS = 80;
/** How far the letters sink and turn towards the ends, to follow the ribbon's bow. */
const [SAG, TURN] = [3, 2.6];

/** One letter after the other drops onto the ribbon, then the scroll unrolls from its middle. */
const come: TransitionData = {
  autoPlay: true,
  steps: [
    ...LETTERS.flatMap((number): TransitionStep[] => {
      const [target, at] = [`img_cry${number}`, 350 + number * LETTER_MS];
      return [
        { at: 0, target, what: "alpha", to: 0 },
        { at, target, what: "alpha", to: 1, duration: 60 },
        { at, target, what: "scale", from: [2, 2], to: [1, 1], duration: 220, ease: "quadIn" },
      ];
    }),
    { at: 0, target: "comp_scroll", what: "scale", from: [0.12, 1], to: [0.12, 1] },
    {
      at: 700,
      target: "comp_scroll",
      what: "scale",
      from: [0.12, 1],
      to: [1, 1],
      duration: 350,
      ease: "quadOut",
    },
  ],
};

/** A child who has learned everything steps out of the gate. */
export default (
  <Component
    panel="screen"
    width={width}
    height={height}
    opaque
    clip
    controllers={{ c_start: ["story", "buttons"] }}
    transitions={{ come }}
  >
    <Shape fill="#2a0c10" cover />
    <Loader
      name="bgLoad"
      art="resource/assets/image/place/threshold.png"
      left={0}
      bottom={0}
      width={width}
      height={tall}
      touchable={false}
    />
    <Component name="avator" left={75} width={600} top={225} bottom={494} touchable={false} />
    <Picture art="ribbon" left={65} top="3%" touchable={false} />
    {LETTERS.map((number, i) => (
      <Picture
        name={`img_cry${number}`}
        art={`cry${number}`}
        left={201 + i * 88}
        top="3%"
        margin={[39 + SAG * Math.abs(i - 1.5), 0, 0, 0]}
        width={84}
        height={84}
        rotation={(i - 1.5) * TURN}
        pivot={[0.5, 0.5]}
        touchable={false}
      />
    ))}
    <Use name="pupilType" item="Servant/heroPennant" left={14} top="14%" />
    <Component name="comp_scroll" left={6} right={6} bottom={140} height={356} pivot={[0.5, 0.5]}>
      <Picture art="handScroll" cover />
      <Row left={64} right={60} top={40} height={56} gap={14}>
        <Text name="txt_name" look="heading" size={44} width={200} />
        <Row height={40} width={150} justify="center" pad={[0, 0, 5, 0]}>
          <Picture art="silkJade" cover />
          <Text name="txt_job" look="number" size={22} color="#ffeec2" align="center" width={130} />
        </Row>
        <Text name="txt_age" look="body" size={26} align="right" grow={1} />
      </Row>
      <Text
        name="txt_desc"
        look="body"
        size={26}
        wrap
        lineSpacing={10}
        left={64}
        right={60}
        top={108}
        height={84}
      />
      <Picture art="divider" left={64} right={60} top={196} height={10} />
      <Row left={64} right={60} top={200} height={116} gap={14}>
        <Column gap={10} grow={1}>
          <Row gap={8}>
            <Text look="small" size={22} width={52}>
              摯親
            </Text>
            <Text name="txt_teacher" look="body" size={26} bold width={200} />
          </Row>
          <Row gap={8}>
            <Text look="small" size={22} width={52}>
              收益
            </Text>
            <Picture art="income" width={34} height={34} />
            <Text name="txt_money" look="heading" size={30} width={110} />
            <RoundButton name="btn_tip" sign="help" width={44} height={44} />
          </Row>
        </Column>
        <ItemCell name="item_book" />
        <Text name="txt_book" look="good" size={34} width={130} />
      </Row>
    </Component>
    <Row left={40} right={40} bottom={24} justify="center" gap={28} at={{ c_start: { show: "buttons" } }}>
      <Button name="btn_ok" look="paper" width={220}>
        確定
      </Button>
      <Button name="btn_goto" width={320}>
        前往聯姻
      </Button>
    </Row>
    <ClosingHint name="txt_hint" visible bottom={56} at={{ c_start: { show: "story" } }}>
      點擊繼續
    </ClosingHint>
  </Component>
);
