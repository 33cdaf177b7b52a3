import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { Component, GreatAct, Loader, Picture, RoundButton, Row, Shape, Text, Use } from "../kit";

/** The flower of a like rises and is gone. */
const rising: TransitionData = {
  steps: [
    { at: 0, target: "img_like", what: "alpha", from: 0, to: 1, duration: 200 },
    {
      at: 0,
      target: "img_like",
      what: "scale",
      from: [0.4, 0.4],
      to: [1.4, 1.4],
      duration: 420,
      ease: "backOut",
    },
    {
      at: 0,
      target: "img_like",
      what: "place",
      from: [0, 0],
      to: [0, -220],
      relative: true,
      duration: 1100,
    },
    { at: 700, target: "img_like", what: "alpha", to: 0, duration: 400 },
    { at: 1100, target: "img_like", what: "place", to: [0, 0], relative: true },
  ],
};

/** Another player's estate. The visited map comes right above the lowest child. */
export default (
  <Component panel="screen" width={screen.width} height={screen.height} transitions={{ t0: rising }}>
    <Shape fill="#a3c45f" cover />
    <Use name="mainFuNei" item="VisitCourts" cover visible={false} />
    <Row name="group_up" left={0} right={0} top={0} height={250}>
      <Use name="mainTop" item="MainTop" left={0} top={0} />
      <Picture art="nameBoard" left={40} top={158} width={306} height={62} />
      <Picture art="houseSeat" left={10} top={146} />
      <Loader name="loadHouse" left={6} top={140} width={92} height={92} />
      <Text
        name="txt_houseName"
        look="onDark"
        font="Song"
        size={24}
        left={96}
        top={168}
        width={162}
        height={38}
      />
      <Text
        name="txt_add"
        look="number"
        color="#b8f29a"
        align="center"
        left={258}
        top={168}
        width={76}
        height={38}
      />
    </Row>
    <Row name="group_right" right={8} bottom={30} gap={4}>
      <GreatAct name="btn_sp" art="seatHome" title="府內" />
      <GreatAct name="btn_mk" art="seatHeroes" title="英雄" />
    </Row>
    <Row name="group_harbour" right={8} bottom={30} visible={false}>
      <GreatAct name="btn_zy" art="seatManor" title="莊園" />
    </Row>
    <Row left={0} right={0} bottom={30} justify="center" gap={34} pad={[0, 40, 0, 0]}>
      <GreatAct name="btn_zan" art="seatLike" title="點讚" />
      <GreatAct name="btn_daodan" art="seatTrouble" title="搗亂" />
    </Row>
    <Row
      name="zanCountGroup"
      left={336}
      bottom={120}
      width={44}
      height={36}
      art="caption"
      center
      visible={false}
    >
      <Text name="txt_freeCount" look="number" size={22} align="center" width={36} />
    </Row>
    <Row name="grou_dianzanEff" left={242} bottom={150} width={96} height={96} visible={false}>
      <Picture name="img_like" art="likeFlower" alpha={0} pivot={[0.5, 0.5]} touchable={false} />
    </Row>
    <RoundButton name="btn_back" sign="back" left={22} bottom={40} />
  </Component>
);
