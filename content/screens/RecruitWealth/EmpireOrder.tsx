import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Button,
  Component,
  LadderRow,
  Picture,
  Progress,
  RoundButton,
  Row,
  Rows,
  SceneButton,
  Text,
  Use,
} from "../kit";
import { NameBoard, OfferPage, OnLamp } from "../kit/offers";

/** Height of the next great level, which stays in view below the others. */
const LEDGE = 150;

/** The seal of a new level turns over. */
const turnUp: TransitionData = {
  steps: [
    { at: 0, what: "scale", from: [1, 1], to: [0, 1.1], duration: 160, ease: "sineIn" },
    { at: 160, what: "scale", to: [1, 1], duration: 420, ease: "backOut" },
  ],
};

export const EmpireItem = <LadderRow />;

/** Levels of the season pass: on paper for everybody, on lacquer for those who have bought it. */
export default (
  <OfferPage
    scene={[
      <OnLamp />,
      <Row left={20} top={104} width={400} height={40} art="caption" pad={[0, 14, 2, 14]}>
        <Text name="txt_time" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
      </Row>,
      <Component
        name="comp_level"
        left={42}
        top={166}
        width={150}
        height={150}
        pivot={[0.5, 0.5]}
        touchable={false}
        transitions={{ rise: turnUp }}
      >
        <Picture art="levelBoard" cover />
        <Text
          name="txt_level"
          look="number"
          size={60}
          color="#ffe9a0"
          align="center"
          left={20}
          right={20}
          top={36}
          height={76}
        />
      </Component>,
      <Progress name="bar_exp" look="gold" left={24} top={332} width={190} height={34} />,
      <RoundButton name="btn_exp" sign="plus" left={222} top={327} />,
      <SceneButton name="btn_reward" art="signGift" title="獎勵" right={12} top={108} />,
      <SceneButton name="btn_shop" art="signShop" title="商店" right={12} top={234} />,
    ]}
    pad={[92, 24, 0, 24]}
    gap={0}
  >
    <NameBoard />
    <Row left={24} top={30} width={226} height={56} art="choiceOn" pad={[0, 12, 9, 12]}>
      <Text look="heading" align="center" grow={1}>
        普通密令
      </Text>
    </Row>
    <Row left={338} top={30} width={388} height={56} art="quality6" pad={[0, 0, 4, 34]}>
      <Text look="number" size={30} color="#ffe9a0" fit="both">
        帝國密令
      </Text>
      <Text name="txt_bought" look="songDark" align="right" grow={1} margin={[0, 34, 0, 0]}>
        已開通
      </Text>
    </Row>
    <Button name="btn_open" width={190} right={18} top={10}>
      開通
    </Button>
    <Rows item="EmpireItem" gap={0} grow={1} />
    <Component name="comp_next" height={LEDGE} margin={[0, -24, 0, -24]}>
      <Picture art="ledge" left={0} right={0} top={-16} bottom={0} />
      <Use name="item_next" item="EmpireItem" left={24} top={14} />
    </Component>
  </OfferPage>
);
