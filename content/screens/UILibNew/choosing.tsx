// Pieces for choosing people: the people, the seats for them, and the tabs for their jobs.
import { Component, Loader, MaskShape, Picture, Row, Shape, Text } from "../kit";

const inner = { left: 5, right: 5, top: 5, bottom: 5 };

/** A person who can be chosen; dark while chosen already or away. */
export const candidateItem = (
  <Component as="button" width={132} height={178} controllers={{ state: ["free", "chosen", "away"] }}>
    <Loader name="loader_ground" art="cardGround1" fit="stretch" {...inner} />
    <MaskShape name="graph_mask" radius={14} {...inner} />
    <Loader name="loader_half" fit="cover" valign="top" {...inner} mask="graph_mask" />
    <Shape
      fill="#0c2a34"
      fillAlpha={0.62}
      radius={12}
      {...inner}
      at={{ state: { show: ["chosen", "away"] } }}
    />
    <Loader name="loader_frame" art="cardFrame1" fit="stretch" cover />
    <Loader name="loader_job" right={5} top={5} width={34} height={34} />
    <Shape fill="#1f0d08" fillAlpha={0.55} left={9} right={9} bottom={11} height={58} radius={8} />
    <Text
      name="txt_name"
      look="onPicture"
      size={22}
      align="center"
      left={8}
      right={8}
      bottom={38}
      height={30}
    />
    <Text
      name="txt_value"
      look="number"
      size={22}
      color="#ffdf7a"
      align="center"
      left={8}
      right={8}
      bottom={12}
      height={28}
    />
    <Picture name="img_select" art="tick" left={41} top={28} at={{ state: { show: "chosen" } }} />
    <Row
      name="group_times"
      left={8}
      top={8}
      width={44}
      height={30}
      art="chip"
      center
      pad={[0, 0, 2, 0]}
      visible={false}
    >
      <Text name="txt_times" look="number" size={22} color="#ffe08a" align="center" width={40} />
    </Row>
    <Row name="group_note" left={8} right={8} top={78} height={34} art="caption" pad={[0, 8, 2, 8]}>
      <Text name="txt_note" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
    </Row>
  </Component>
);

/** The seat of somebody who was chosen; below it stands what they add. */
export const seatItem = (
  <Component as="button" width={96} height={122} controllers={{ state: ["open", "taken", "locked"] }}>
    <Picture art="chair" left={2} top={0} at={{ state: { show: "open" } }} />
    <Picture art="chairLocked" left={2} top={0} at={{ state: { show: "locked" } }} />
    <MaskShape name="round" kind="ellipse" left={8} top={6} width={80} height={80} />
    <Loader name="loader_head" fit="cover" left={8} top={6} width={80} height={80} mask="round" />
    <Loader
      name="loader_ring"
      art="head5"
      fit="stretch"
      left={0}
      top={-2}
      width={96}
      height={96}
      at={{ state: { show: "taken" } }}
    />
    <Text
      name="txt_value"
      look="number"
      size={22}
      color="#b8f29a"
      align="center"
      left={6}
      right={6}
      bottom={0}
      height={30}
    />
  </Component>
);

/** A tab with the sign of a job, or with a word. */
export const jobTab = (
  <Component as="button" width={84} height={60} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <Row cover center pad={[0, 6, 6, 6]}>
      <Loader name="icon" width={42} height={42} />
    </Row>
    <Text
      name="title"
      look="songDark"
      align="center"
      left={6}
      right={6}
      top={0}
      bottom={6}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
  </Component>
);
