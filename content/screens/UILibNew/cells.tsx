import { Component, Loader, MaskShape, Picture, popIn, RedPoint, Row, Text, Use } from "../kit";

const middle: [number, number] = [0.5, 0.5];

const itemCell = (size: number) => (
  <Component as="button" width={size} height={size} transitions={{ t0: popIn("icon") }}>
    <Loader name="loadQuaBg" art="cell" fit="stretch" cover />
    <Loader name="icon" left={8} right={8} top={8} bottom={8} pivot={middle} />
    <Component name="effContent" cover touchable={false} />
    <Loader name="loader_bosomType" left={-12} top={-14} width={46} height={46} visible={false} />
    <Row name="group_num" left={8} right={10} bottom={4}>
      <Text name="num" look="number" align="right" grow={1} />
    </Row>
    <Text name="txt_itemName" look="tiny" align="center" left={-12} right={-12} top={size + 2} height={28} />
    <Picture name="img_sel" art="cellOn" cover visible={false} />
    <RedPoint right={-8} top={-8} />
  </Component>
);

/** The item cell of every screen. */
export const GridItem = itemCell(116);
/** The cell for lists with five items in a row. */
export const GridItem_sum = itemCell(104);
/** The cell for the reward in a row of a list. */
export const GridItem_row = itemCell(80);

/** The reward of a level, a day or a chest: still to come, to be claimed, or had. */
export const gainSlot = (
  <Component as="button" width={88} height={88} controllers={{ state: ["waits", "ready", "had"] }}>
    <Picture art="chosen" left={-13} top={-13} width={114} height={114} at={{ state: { show: "ready" } }} />
    <Use name="item" item="GridItem_row" left={4} top={4} at={{ state: { alpha: { had: 0.5 } } }} />
    <Picture name="img_lock" art="lock" right={-10} top={-8} width={30} height={34} />
    <Picture art="had" left={-4} top={10} width={96} height={68} at={{ state: { show: "had" } }} />
    <RedPoint visible right={-6} top={-8} at={{ state: { show: "ready" } }} />
  </Component>
);

/** A portrait among awards. */
export const GridItem_1 = (
  <Component
    as="button"
    width={116}
    height={116}
    controllers={{ c1: ["normal", "plain"] }}
    transitions={{ t0: popIn("icon") }}
  >
    <Loader name="loadQuaBg" art="cell" fit="stretch" cover />
    <Loader name="icon" fit="cover" left={8} right={8} top={8} bottom={8} pivot={middle} mask="graph_mask" />
    <MaskShape name="graph_mask" left={8} right={8} top={8} bottom={8} radius={14} />
    <Loader name="loader_bosomType" left={-4} top={-4} width={40} height={40} visible={false} />
    <Text name="txt_value_1" look="number" align="center" left={6} right={6} bottom={4} />
  </Component>
);

export const headCircle = (
  <Component as="button" width={132} height={132}>
    <Component name="comp_load" left={12} right={12} top={12} bottom={12}>
      <Loader name="loadHead" fit="cover" cover mask="round" />
      <MaskShape name="round" kind="ellipse" cover />
    </Component>
    <Loader name="bgLoad" art="head5" fit="stretch" cover />
    <Loader name="jobType" right={-2} bottom={4} width={44} height={44} />
    <Row name="group_name" left={2} right={2} bottom={-18} height={34} art="caption" pad={[0, 8, 2, 8]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1} />
    </Row>
  </Component>
);

function playerHead(size: number, rim = "", kind: "rect" | "ellipse" = "rect") {
  const inset = size * (rim ? 0.06 : 0.09);
  return (
    <Component as="button" width={size} height={size} controllers={{ c_has: ["player", "nobody"] }}>
      {!rim && <Picture art="cell" cover />}
      <Picture
        art="nobody"
        left="22%"
        top="20%"
        width="56%"
        height="56%"
        alpha={0.3}
        at={{ c_has: { show: "nobody" } }}
      />
      <Loader name="loader_quality" fit="stretch" cover visible={false} />
      <Loader
        name="icon"
        fit="cover"
        left={inset}
        right={inset}
        top={inset}
        bottom={inset}
        mask="graph_mask"
      />
      <MaskShape
        name="graph_mask"
        kind={kind}
        radius={14}
        left={inset}
        right={inset}
        top={inset}
        bottom={inset}
      />
      {rim && <Picture art={rim} cover />}
      <Loader name="loader_kuang" fit="stretch" cover touchable={false} />
      <Row
        name="group_name"
        visible={!rim}
        left={0}
        right={0}
        bottom={-20}
        height={34}
        art="caption"
        pad={[0, 8, 2, 8]}
        at={{ c_has: { show: "player" } }}
      >
        <Text name="title" look="onDarkSmall" align="center" grow={1} />
      </Row>
    </Component>
  );
}

export const HeadItem = playerHead(116);
export const HeadItem_1 = playerHead(92);
/** The head for rows that tell the name themselves. */
export const HeadItem_row = playerHead(80, "headRim");
export const HeadItem_round = playerHead(100, "head5", "ellipse");

export const JobTypeItem = (
  <Component as="button" width={56} height={56}>
    <Loader name="loader_kuang" fit="stretch" cover />
    <Loader name="icon" left={6} right={6} top={6} bottom={6} />
  </Component>
);

export const xiaoxing = (
  <Component as="button" width={35} height={35}>
    <Picture art="star" cover />
  </Component>
);

/** The red point that other components are given at run time. */
export const GYZY_TS_hongdian = (
  <Component>
    <Picture art="badge" />
  </Component>
);
