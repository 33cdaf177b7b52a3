import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { Column, Component, GiftItem, GiftPopup, List, Picture, Popup, Shape, Text, Use } from "../kit";

const fadeIn: TransitionData = {
  autoPlay: true,
  steps: [{ at: 0, target: "veil", what: "alpha", from: 0, to: 1, duration: 240 }],
};

/** The words grow out of the speaker's mouth. */
const say: TransitionData = {
  steps: [
    { at: 0, target: "bubble", what: "scale", from: [0.4, 0.4], to: [1, 1], duration: 260, ease: "backOut" },
    { at: 0, what: "alpha", from: 0, to: 1, duration: 140 },
  ],
};

const line = (side: "left" | "right") => (
  <Component width={702} height={146} transitions={{ say }}>
    <Use
      name="btn_head"
      item="UILibNew/HeadItem_round"
      {...{ [side]: 4 }}
      top={16}
      width={112}
      height={112}
    />
    <Component
      name="bubble"
      {...{ [side]: 120 }}
      top={18}
      width={500}
      height={112}
      pivot={side === "left" ? [0, 0.4] : [1, 0.4]}
    >
      <Picture art={side === "left" ? "bubble_301" : "bubble_301Mine"} cover />
      <Text
        name="txt_talk"
        look="song"
        size={28}
        wrap
        valign="middle"
        left={side === "left" ? 44 : 28}
        right={side === "left" ? 28 : 44}
        top={12}
        bottom={20}
      />
    </Component>
  </Component>
);

export const eventStoryItem = line("left");
export const eventStoryItem2 = line("right");

/** A guard tells what has happened, over the yard. */
export default (
  <Component width={screen.width} height={screen.height} transitions={{ fadeIn }} opaque>
    <Component name="veil" cover>
      <Shape fill="#0b0f14" fillAlpha={0.64} cover />
    </Component>
    <List
      name="list"
      item={["eventStoryItem", "eventStoryItem2"]}
      layout="column"
      scroll="vertical"
      selection="none"
      gap={10}
      left={24}
      right={24}
      top="34%"
      height={620}
    />
    <Component name="btn_mask" cover opaque />
  </Component>
);

export const selectGiftItem = <GiftItem />;
export const PrisonGiftSelectView = (
  <GiftPopup title="贈物" close="btn_back">
    相贈
  </GiftPopup>
);

/** What a gift has done, and what came of it. */
export const PrisonEventResultView = (
  <Popup title="中秋之夜" width={640} gap={22}>
    <Text name="txt_desc" look="body" align="center" valign="middle" wrap lineSpacing={8} height={130} />
    <Column art="inset" height={150} center>
      <List
        name="list"
        item="UILibNew/GridItem"
        layout="row"
        gap={24}
        width={480}
        height={120}
        align="center"
      />
    </Column>
  </Popup>
);
