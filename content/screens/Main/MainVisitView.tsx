import { screen } from "../../art/look";
import { Component, Loader, MapButton, Picture, RoundButton, Row, Shape, Text, Use } from "../kit";

/** Another player's estate. The visited map comes right above the lowest child. */
export default (
  <Component
    width={screen.width}
    height={screen.height}
    transitions={{
      t0: {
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
            to: [0, -160],
            relative: true,
            duration: 900,
          },
          { at: 600, target: "img_like", what: "alpha", to: 0, duration: 300 },
        ],
      },
    }}
  >
    <Shape fill="#5a7a6a" cover />
    <Use name="mainFuNei" item="Scene_FuNei" cover />
    <Use name="mainTop" item="MainTop" left={0} top={0} />
    <Row art="cardDark" left={12} top={164} width={330} height={110} pad={[8, 16]} gap={14}>
      <Loader name="loadHouse" width={84} height={84} />
      <Text name="txt_houseName" look="onDark" grow={1} />
      <Text name="txt_add" look="number" color="#9df07f" width={70}>
        +0%
      </Text>
    </Row>
    <Row name="group_right" right={12} bottom={170} gap={14}>
      <MapButton name="btn_sp" art="tabEstate" title="府內" />
      <MapButton name="btn_mk" art="tabHeroes" title="門客" />
    </Row>
    <Row name="group_harbour" right={12} bottom={170} visible={false}>
      <MapButton name="btn_zy" art="tabSuburb" title="莊園" />
    </Row>
    <Row left={0} right={0} bottom={30} justify="center" gap={40}>
      <MapButton name="btn_zan" art="charm" title="點讚" />
      <MapButton name="btn_daodan" art="power" title="搗亂" />
    </Row>
    <Row name="zanCountGroup" left={318} bottom={128} width={40} height={36} art="caption" center>
      <Text name="txt_freeCount" look="number" size={20} align="center" width={34} />
    </Row>
    <Row name="grou_dianzanEff" left={260} bottom={150} width={80} height={80} visible={false}>
      <Picture
        name="img_like"
        art="UILibNew/GYZY_TS_tubiao"
        width={80}
        height={80}
        pivot={[0.5, 0.5]}
        touchable={false}
      />
    </Row>
    <RoundButton name="btn_back" sign="back" left={16} bottom={20} />
  </Component>
);
