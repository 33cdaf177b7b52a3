import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  breathe,
  Column,
  Component,
  Cost,
  Loader,
  Picture,
  Progress,
  RichText,
  Row,
  Text,
  Use,
} from "../kit";

/** Height of the scroll's upper edge; the speaker stands behind it. */
const SCROLL = 302;
/** Width of the room for the speaker. */
const SPEAKER = 840;

/** Places of the answers and of their result, between the speaker and what was said. */
const answers = { left: 0, right: 0, bottom: 346, height: 190, justify: "center" } as const;
const told = { left: 150, width: 450, bottom: 366, height: 64 } as const;

/** The speaker comes in from his side and settles; played backwards, he leaves. */
const comeIn = (from: number): TransitionData => ({
  steps: [
    {
      at: 0,
      target: "loadAvator",
      what: "place",
      from: [from, 0],
      to: [0, 0],
      relative: true,
      duration: 260,
      ease: "quadOut",
    },
    { at: 0, target: "loadAvator", what: "alpha", from: 0, to: 1, duration: 160 },
  ],
});

/** A person speaks, over the running town: the player at the left, others at the right. */
export default (
  <Component
    width={screen.width}
    height={screen.height}
    controllers={{
      c_story: ["left", "right"],
      asks: ["nothing", "drink", "greet", "bet", "guess"],
      tells: ["nothing", "gain", "favour"],
    }}
    transitions={{ tleft: comeIn(-220), tright: comeIn(220) }}
    opaque
  >
    <Picture art="speechVeil" cover />
    <Component
      name="loadAvator"
      left={250 - SPEAKER / 2}
      width={SPEAKER}
      top={0}
      bottom={SCROLL - 26}
      at={{ c_story: { move: { right: [236, 0] } } }}
      clip
      touchable={false}
    >
      <Component name="figure" left={0} right={0} top="29%" bottom={-SCROLL - 2}>
        <Picture art="speakerLight" left={(SPEAKER - 860) / 2} top={-290} width={860} height={860} />
      </Component>
    </Component>
    <Picture art="speech" left={12} right={12} bottom={30} height={280} />
    <Row
      left={52}
      width={240}
      bottom={262}
      height={76}
      art="namePlate"
      justify="center"
      pad={[0, 0, 8, 0]}
      at={{ c_story: { move: { right: [406, 0] } } }}
    >
      <Text name="txt_name" look="title" size={36} align="center" width={200}>
        福伯
      </Text>
    </Row>
    <RichText
      name="txt_desc"
      look="heading"
      size={30}
      left={84}
      width={584}
      bottom={92}
      height={146}
      wrap
      valign="top"
      lineSpacing={10}
    >
      老爺走後，鋪子關了，夥計散了，只剩老奴守著這座府邸。
    </RichText>
    <Row name="clickGoGroup" right={66} bottom={70} height={48} gap={6} at={{ asks: { show: "nothing" } }}>
      <Text look="small" size={22} fit="both">
        點擊繼續
      </Text>
      <Component width={48} height={48} transitions={{ breathe: breathe("flower", 1.16) }}>
        <Picture name="flower" art="goOn" cover pivot={[0.5, 0.5]} />
      </Component>
    </Row>
    <Row name="selectEvt" {...answers} gap={30} at={{ asks: { show: "drink" } }}>
      <Button name="btn_A" look="paper" width={250}>
        白送的好酒
      </Button>
      <Row flow="stack" width={250} height={140}>
        <Button name="btn_B" width={250} left={0} top={24}>
          來壺神仙釀
        </Button>
        <Cost name="selectCost" left={50} top={-26} width={150} touchable={false} />
      </Row>
    </Row>
    <Row name="selectEvt2" {...answers} gap={20} at={{ asks: { show: "greet" } }}>
      {["compA", "compB", "compC"].map((name) => (
        <Use name={name} item="guizuSelectItem" />
      ))}
    </Row>
    <Row name="selectEvt3" {...answers} gap={20} at={{ asks: { show: "bet" } }}>
      {[1, 2, 3].map((number) => (
        <Use name={`guessItem${number}`} item="GuessItem" />
      ))}
    </Row>
    <Component
      name="emptyCom"
      left={25}
      width={700}
      bottom={356}
      height={210}
      at={{ asks: { show: "guess" } }}
    />
    <Row {...told} art="caption" center pad={[0, 30]} touchable={false} at={{ tells: { show: "gain" } }}>
      <Text name="txt_addInfo" look="number" size={30} color="#a8e58c" align="center" grow={1} />
    </Row>
    <Column
      {...told}
      height={112}
      art="tooltip"
      pad={[14, 30]}
      gap={6}
      touchable={false}
      at={{ tells: { show: "favour" } }}
    >
      <Text name="txt_haoganduDesc" look="onDark" align="center" height={36} />
      <Row gap={10}>
        <Picture art="UILibNew/GYZY_meiguihua" width={44} height={44} />
        <Progress name="bar_progress" look="red" grow={1} />
      </Row>
    </Column>
    <Component
      name="effFlower"
      left={130}
      bottom={430}
      width={1}
      height={1}
      touchable={false}
      at={{ tells: { show: "favour" } }}
    />
    <Component name="com_empty_full" cover visible={false} />
  </Component>
);

/** A way to please a noble. */
export const guizuSelectItem = (
  <Component as="button" width={210} height={186}>
    <Picture art="tooltip" cover />
    <Loader name="imgLoad" left={32} top={14} width={90} height={90} />
    <Text name="txt_val" look="number" size={28} color="#ff9ab0" left={128} top={42} width={74} height={36} />
    <Text
      name="txt_free"
      look="number"
      size={26}
      color="#a8e58c"
      align="center"
      left={10}
      right={10}
      top={124}
      height={40}
    >
      免費
    </Text>
    <Cost name="cost" left={30} top={120} width={150} touchable={false} />
  </Component>
);

/** A chest to choose. */
export const GuessItem = (
  <Component as="button" width={170} height={190}>
    <Loader name="imgLoad" left={5} top={0} width={160} height={140} />
    <Row name="descGroup" left={10} right={10} top={140} height={44} art="purse" center>
      <Text name="txt_val" look="number" size={26} color="#ffdf7a" align="center" width={120} />
    </Row>
  </Component>
);
