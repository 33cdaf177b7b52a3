import { Button, LadderRow, List, Picture, Progress, RoundButton, Row, SceneButton, Text, Use } from "../kit";
import { NameBoard, OfferPage, OnLamp } from "../kit/offers";

export const EmpireItem = <LadderRow />;

/** Levels of the season pass: on paper for everybody, on lacquer for those who have bought it. */
export default (
  <OfferPage
    scene={[
      <OnLamp />,
      <Row left={20} top={104} width={400} height={40} art="caption" pad={[0, 14, 2, 14]}>
        <Text name="txt_time" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
      </Row>,
      <Row left={42} top={166} width={150} height={150}>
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
      </Row>,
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
    </Row>
    <Button name="btn_open" width={190} right={18} top={10}>
      開通
    </Button>
    <List
      name="list"
      item="EmpireItem"
      layout="column"
      virtual
      scroll="vertical"
      selection="none"
      gap={0}
      grow={1}
    />
    <Row height={150} margin={[0, -24, 0, -24]}>
      <Picture art="ledge" left={0} right={0} top={-16} bottom={0} />
      <Use name="item_next" item="EmpireItem" left={24} top={14} />
    </Row>
  </OfferPage>
);
