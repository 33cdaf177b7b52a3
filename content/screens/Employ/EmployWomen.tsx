import { Component, Foot, Loader, MaskShape, Picture, Place, RedPoint, Row, Scene, Text, Use } from "../kit";

const PANE = 14;
/** The name at the foot of a leaf. */
const board = {
  look: "number",
  size: 26,
  align: "center",
  left: 16,
  right: 16,
  top: 516,
  height: 44,
} as const;

/** A leaf of the folding screen: the shadow of the guest behind it, or a piece of the painting on all of them. */
export const screenLeaf = (
  <Component as="button" width={142} height={620} controllers={{ state: ["guest", "empty"] }} opaque>
    <Picture art="leaf" left={0} top={0} />
    <MaskShape name="pane" left={PANE} top={16} width={114} height={464} />
    <Picture name="img_silk" art="silk" left={PANE} top={16} mask="pane" at={{ state: { show: "empty" } }} />
    <Loader
      name="loader_shadow"
      tint="#5a2a1c"
      alpha={0.86}
      left={-72}
      top={70}
      width={286}
      height={440}
      valign="bottom"
      mask="pane"
      at={{ state: { show: "guest" } }}
    />
    <Text name="title" {...board} color="#fff1c4" at={{ state: { show: "guest" } }} />
    <Text {...board} color="#c8965a" at={{ state: { show: "empty" } }}>
      虛席
    </Text>
    <RedPoint right={-2} top={-6} />
  </Component>
);

/** Five leaves between the player and the guests. */
export default (
  <Place title="" tint="Dusk" scene={<Scene name="snowGate" stands="50%" foot={870} />}>
    <Row left={75} right={75} top={100} height={48} art="purse" center pad={[0, 20, 4, 20]}>
      <Text name="txt_halo" look="onDarkSmall" align="center" grow={1} />
    </Row>
    {[0, 1, 2, 3, 4].map((i) => (
      <Use
        name={`btn_guest_${i}`}
        item="screenLeaf"
        left={19 + i * 142.5}
        top="50%"
        margin={[i % 2 ? -318 : -330, 0, 0, 0]}
      />
    ))}
    <Foot left={0} right={0} bottom={0} />
    <Component name="btn_stopClick" cover visible={false} opaque />
  </Place>
);
