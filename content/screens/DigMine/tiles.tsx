import { fogLap } from "../../art/mineTiles";
import { Component, Loader, Picture, Row, Text } from "../kit";

/** One tile of the shaft: its ground, what is set or lies in it, and the fog over it. */
export const btn_grid = (
  <Component as="button" width={110} height={110} opaque controllers={{ c1: ["seen", "hidden"] }}>
    <Loader name="loader_mid" left={0} top={0} width={110} height={110} at={{ c1: { show: "seen" } }} />
    <Loader name="loader_old" left={15} top={15} width={80} height={80} at={{ c1: { show: "seen" } }} />
    <Picture name="icon_lk" art="cracks" left={0} top={0} at={{ c1: { show: "seen" } }} />
    <Loader name="loader_hole" left={-10} top={-4} width={130} height={120} at={{ c1: { show: "seen" } }} />
    <Loader
      name="loader_item"
      left={18}
      top={18}
      width={74}
      height={74}
      pivot={[0.5, 0.5]}
      at={{ c1: { show: "seen" } }}
    />
    <Component name="comp_mask" left={0} top={0} width={110} height={110}>
      <Loader
        name="loader_fog"
        left={-fogLap}
        top={-fogLap}
        width={110 + 2 * fogLap}
        height={110 + 2 * fogLap}
      />
      <Picture name="loader_left" art="fogUpright" left={-33} top={-1} />
      <Picture name="loader_right" art="fogUpright" left={76} top={-1} />
      <Picture name="loader_up" art="fogAcross" left={0} top={-20} />
      <Picture name="loader_down" art="fogAcross" left={0} top={88} />
    </Component>
  </Component>
);

/** The tool under the finger; its middle is where it strikes. */
export const btn_dragDJ = (
  <Component
    as="button"
    width={150}
    height={150}
    touchable={false}
    controllers={{ c1: ["hammer", "cannon", "bomb", "outside"] }}
  >
    <Picture
      art="halo"
      left={10}
      top={6}
      at={{ c1: { show: ["hammer", "cannon", "bomb"] } }}
      visible={false}
    />
    <Loader name="icon" left={5} top={5} width={140} height={140} at={{ c1: { alpha: { outside: 0.8 } } }} />
  </Component>
);

/** A wheel of the depth: one digit, and the next one below it. */
export const wheel = (
  <Component width={28} height={38} clip>
    {[0, 1, 2].map((i) => (
      <Text
        name={`title_${i}`}
        look="number"
        size={26}
        bold
        align="center"
        left={-6}
        right={-6}
        top={i * 38}
        height={38}
        color="#ffe9a8"
      >
        0
      </Text>
    ))}
  </Component>
);

/** A box with a tool; held down, it gives out the tool to throw. */
export const btn_tool = (
  <Component
    as="button"
    width={150}
    height={150}
    controllers={{ held: ["no", "yes"], stock: ["some", "none"] }}
  >
    <Picture art="toolSeat" cover at={{ held: { icon: { yes: "toolSeatOn" } } }} />
    <Loader
      name="icon"
      left={19}
      top={10}
      width={112}
      height={112}
      at={{ held: { alpha: { yes: 0.35 } }, stock: { grayed: { none: true } } }}
    />
    <Row right={12} bottom={12} width={84} height={34} art="chip" />
    <Text
      name="title"
      look="number"
      size={26}
      bold
      align="center"
      right={14}
      bottom={12}
      width={80}
      height={34}
      at={{ stock: { color: { none: "#ff9a7a" } } }}
    >
      0
    </Text>
  </Component>
);
