import type { TransitionData } from "../../../src/platform/kit/format";
import { Component, Foot, Loader, Picture, Place, Row, Scene, SceneButton, Text, Use } from "../kit";
import { CELLS, IncomeSeat } from "../kit/prison";

/** A new worker has begun: the house shakes, and dust flies. */
const t0: TransitionData = {
  steps: [
    { at: 0, target: "img_shine", what: "alpha", from: 0, to: 1, duration: 160 },
    {
      at: 0,
      target: "icon",
      what: "scale",
      from: [1, 1],
      to: [1.05, 0.94],
      duration: 110,
      ease: "quadOut",
    },
    { at: 110, target: "icon", what: "scale", to: [0.97, 1.05], duration: 130, ease: "quadOut" },
    { at: 240, target: "icon", what: "scale", to: [1, 1], duration: 220, ease: "backOut" },
    { at: 400, target: "img_shine", what: "alpha", to: 0, duration: 500 },
  ],
};

/** The house of the gold washers, with what they have gathered. */
export const factoryItem = (
  <Component
    as="button"
    width={460}
    height={520}
    controllers={{ c1: ["open", "locked"] }}
    transitions={{ t0 }}
  >
    <Picture
      name="img_shine"
      art="shine"
      left={-60}
      top={20}
      width={560}
      height={480}
      alpha={0}
      touchable={false}
    />
    <Loader
      name="icon"
      left={0}
      top={0}
      width={440}
      height={490}
      valign="bottom"
      pivot={[0.5, 0.95]}
      at={{ c1: { grayed: { locked: true } } }}
    />
    <Picture art="lock" left={164} top={232} width={104} height={117} at={{ c1: { show: "locked" } }} />
  </Component>
);

/** Where the sacks of the house's yield lie, from the first one to a full pile. */
const sacks = [
  [40, 22],
  [0, 44],
  [80, 44],
  [40, 66],
  [20, 12],
  [60, 12],
] as const;

/** The house and its sacks. The lower edge is that of the yard, before which the cells lie. */
export const Scene_PrisonFactory = (
  <Component width={750} height={600} opaque>
    <Component name="p1" left={96} top={556} width={1} height={1} />
    <Component name="p2" left={256} top={506} width={1} height={1} />
    <Use name="factory_sand" item="factoryItem" left={110} top={30} />
    <Component name="comp_sacks" left={470} top={316} width={164} height={150} touchable={false}>
      {sacks.map(([x, y]) => (
        <Picture art="goldSack" left={x} top={y} />
      ))}
    </Component>
  </Component>
);

/** The yard where captives who gave in wash gold. */
export default (
  <Place
    title="淘金坊"
    tint="Ash"
    scene={[
      <Scene name="goldYard" above={CELLS} foot={CELLS} />,
      <Component name="comp_stand" left={0} width={750} bottom={CELLS} height={0} pivot={[0.5, 0]}>
        <Use name="sceneFactory" item="Scene_PrisonFactory" left={0} top={-600} />
      </Component>,
    ]}
  >
    <SceneButton name="btn_worker" art="jailWorkers" title="工人" right={10} top={104} />
    <Row name="group_debuff" art="caption" left={12} top={110} height={52} pad={[0, 18, 2, 8]} gap={4}>
      <Loader name="loader_debuff" width={44} height={44} />
      <Text name="txt_debuff" look="number" color="#ff9a78" fit="both">
        -25%
      </Text>
    </Row>
    <Component name="comp_income" right={14} bottom={CELLS + 14} width={240} height={104}>
      <Picture art="boardPost" left={130} top={74} touchable={false} />
      <Row left={50} right={0} top={20} height={64} art="signBoard" pad={[0, 16, 8, 62]}>
        <Text name="txt_count" look="number" size={32} color="#ffdf7a" align="center" grow={1}>
          0
        </Text>
      </Row>
      <IncomeSeat name="btn_get" left={-6} top={-10} />
    </Component>
    <Foot left={0} right={0} bottom={0} />
  </Place>
);
