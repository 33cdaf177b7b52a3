import { screen } from "../../art/look";
import { Component, List, Loader, Picture, RedPoint, Row, Text } from "../kit";
import { OFFERS_FOOT } from "../kit/offers";
import { TABS } from "./measures";

/** A kind of offers, as a sign over the fair. */
export const titleItem = (
  <Component as="button" width={116} height={104} controllers={{ button: ["up", "selected"] }}>
    <Picture
      art="chestShine"
      left={-14}
      top={-30}
      width={144}
      height={132}
      at={{ button: { show: "selected" } }}
    />
    <Loader
      name="icon"
      left={23}
      top={2}
      width={70}
      height={70}
      pivot={[0.5, 0.5]}
      at={{ button: { scale: { selected: [1.14, 1.14] }, tween: 160 } }}
    />
    <Row left={0} right={0} bottom={0} height={34} art="caption" at={{ button: { show: "up" } }} />
    <Row left={0} right={0} bottom={0} height={34} art="captionOn" at={{ button: { show: "selected" } }} />
    <Text
      name="title"
      look="onDark"
      size={22}
      align="center"
      left={4}
      right={4}
      bottom={2}
      height={30}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={8} top={-4} />
  </Component>
);

/** Six kinds of offers for players who buy something, with a sign for each below the eave. */
export default (
  <Component width={screen.width} height={screen.height - OFFERS_FOOT}>
    <Component name="comp_empty" cover />
    <Component
      name="comp_list"
      left={0}
      right={0}
      top={TABS.top}
      height={TABS.height}
      transitions={{
        t0: {
          steps: [
            {
              at: 0,
              target: "group_main",
              what: "place",
              from: [0, -40],
              to: [0, 0],
              relative: true,
              duration: 260,
              ease: "backOut",
            },
            { at: 0, target: "group_main", what: "alpha", from: 0, to: 1, duration: 160 },
          ],
        },
      }}
    >
      <Row name="group_main" cover>
        <List
          name="list_title"
          item="titleItem"
          layout="row"
          scroll="horizontal"
          selection="single"
          align="center"
          gap={6}
          left={12}
          right={12}
          top={0}
          bottom={0}
        />
      </Row>
    </Component>
  </Component>
);
