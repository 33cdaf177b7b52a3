import { screen } from "../../art/look";
import { Component, List, Picture, RichText, Row, Shape, Use } from "../kit";

/** The window through which announcements run. */
export const MainMarquee = (
  <Component width={346} height={44} touchable={false}>
    <Picture name="img_ground" art="ribbon" cover />
    <Component name="maskTxt" left={28} top={2} width={290} height={40} clip>
      <Shape name="maskBg" fillAlpha={0} fill="#000000" cover />
      <RichText name="txt" look="onDark" size={23} fit="both" wrap={false} left={0} top={5} />
    </Component>
  </Component>
);

const bar = 138;
const chat = 44;

/** The main screen. Until the opening story is over, "c2" hides the bars and "c3" the chat. */
export default (
  <Component
    panel="screen"
    width={screen.width}
    height={screen.height}
    controllers={{ c1: ["normal", "aside"], c2: ["playing", "opening"], c3: ["playing", "opening"] }}
  >
    <Row name="group_up" left={0} right={0} top={0} height={780} at={{ c2: { show: "playing" } }}>
      <Use name="mainTop" item="MainTop" left={0} top={0} />
      <Use name="MainLeftIcon" item="MainLeftIconView" left={2} top={146} />
      <List
        name="upIconList"
        item="MainUpIcon"
        layout="flowAcross"
        columns={3}
        gap={[10, 4]}
        right={6}
        top={160}
        width={296}
        height={350}
      />
      <Use name="MainBuildRecord" item="MainBuildRecord" right={6} top={160} />
      <Use name="MainBuildProfit" item="MainBuildProfit" right={6} top={296} />
    </Row>
    <Row name="group_up2" left={0} right={0} top={0} height={780}>
      <Use name="MainLeftInManor" item="MainLeftIconInManor" left={2} top={146} visible={false} />
      <Use name="mainMarquee" item="MainMarquee" left={0} top={0} touchable={false} visible={false} />
    </Row>
    <Use
      name="MainRightIcon"
      item="MainRightIconView"
      right={4}
      top={404}
      bottom={bar + chat}
      visible={false}
      at={{ c2: { show: "playing" } }}
    />
    <Use name="MainBuildIcon" item="MainBuildIcon" right={10} bottom={288} />
    <Use name="mainChat" item="MainChat" left={0} bottom={bar} at={{ c3: { show: "playing" } }} />
    <Use
      name="mainTask"
      item="MainTask"
      left={13}
      bottom={bar + chat + 10}
      at={{ c1: { move: { aside: [0, -200] }, tween: 200 } }}
    />
  </Component>
);
