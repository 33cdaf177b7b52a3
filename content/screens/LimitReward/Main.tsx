import {
  ChoiceTab,
  ChoiceTabs,
  Component,
  Foot,
  List,
  Loader,
  Picture,
  Place,
  RedPoint,
  Row,
  Scene,
  TargetRow,
  Text,
} from "../kit";
import { Fireworks, OFFERS_FOOT, OfferPage } from "../kit/offers";

const FAIR = 460;

/** An offer; the chosen one rises out of the foot as a sheet of paper. */
export const LimitRewardMainItem = (
  <Component as="button" width={126} height={132} controllers={{ button: ["up", "selected"] }}>
    <Picture art="offerTab" cover at={{ button: { show: "selected" } }} />
    <Loader
      name="icon"
      left={22}
      top={14}
      width={82}
      height={82}
      at={{ button: { move: { selected: [0, -8] } } }}
    />
    <Text
      name="title"
      look="onDark"
      size={22}
      align="center"
      left={2}
      right={2}
      bottom={6}
      height={34}
      at={{
        button: { color: { selected: "#6a2a18" }, outline: { selected: 0 }, fontSize: { selected: 26 } },
      }}
    />
    <RedPoint right={8} top={4} />
  </Component>
);

export const LimitRewardItem = <ChoiceTab signed />;
export const LimitRewardItem2 = <TargetRow />;

/** Targets of this week, by groups. */
export const LimitReward = (
  <OfferPage
    scene={[
      <Component name="comp_crier" left={270} top={108} width={420} height={500} touchable={false} />,
      <Row left={20} top={108} width={262} height={44} art="caption" pad={[0, 14, 2, 14]}>
        <Text name="txt_time" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
      </Row>,
    ]}
    head={<ChoiceTabs name="list_group" item="LimitRewardItem" scroll="horizontal" />}
    pad={[24, 24, 0, 24]}
  >
    <List name="list" item="LimitRewardItem2" gap={-4} grow={1} virtual scroll="vertical" />
  </OfferPage>
);

/** The hub of all offers that run now; the fair is the scene of all of them. */
export default (
  <Place
    title="限時好禮"
    tint="Rose"
    scene={
      <Scene name="fair" height={FAIR} stands={0} foot={FAIR}>
        <Fireworks />
      </Scene>
    }
  >
    <Component name="comp_content" left={0} right={0} top={0} bottom={OFFERS_FOOT} />
    <Foot left={0} right={0} bottom={0}>
      <List
        name="list"
        item="LimitRewardMainItem"
        layout="row"
        selection="single"
        left={110}
        right={6}
        bottom={0}
        height={132}
      />
    </Foot>
  </Place>
);
