import { Component, Loader, MaskShape, Picture, RedPoint, Row, Text } from "../kit";

/** The animal on the ground of its quality, in a frame. */
const Portrait = () => [
  <Picture art="cardShadow" left={-4} right={-22} top={0} bottom={-14} touchable={false} />,
  <Loader name="loader_ground" fit="stretch" left={4} right={4} top={4} bottom={4} touchable={false} />,
  <MaskShape name="round" left={9} right={9} top={10} bottom={10} radius={12} />,
  <Loader name="loader_half" left={-8} top={10} width={236} height={379} mask="round" touchable={false} />,
  <Loader name="loader_frame" fit="stretch" cover touchable={false} />,
  <Loader name="loader_quality" fit="grow" left={6} top={14} touchable={false} />,
];

const NameAndLevel = () => [
  <Text
    name="txt_name"
    look="onPicture"
    align="center"
    left={62}
    right={14}
    bottom={16}
    height={40}
    touchable={false}
  />,
  <Row left={-2} bottom={0} width={66} height={66} art="levelSeal" pad={[0, 4, 2, 4]}>
    <Text name="txt_level" look="number" size={24} color="#ffe08a" align="center" grow={1} />
  </Row>,
];

export const petItem = (
  <Component
    as="button"
    width={220}
    height={290}
    opaque
    controllers={{ hasZhuren: ["worn", "free"], c_isAwake: ["shown", "hidden"] }}
  >
    {Portrait()}
    <Row
      right={14}
      bottom={56}
      width={144}
      height={34}
      art="caption"
      pad={[0, 8, 2, 8]}
      at={{ hasZhuren: { show: "worn" } }}
    >
      <Text name="txt_owner" look="onDarkSmall" align="center" grow={1} />
    </Row>
    <Row right={14} top={10} height={44} gap={2} at={{ c_isAwake: { show: "shown" } }}>
      <Picture art="star" width={38} height={37} />
      <Text name="txt_awake" look="number" size={30} color="#ffe08a" width={50} />
    </Row>
    {NameAndLevel()}
    <Picture name="img_new" art="fresh" left={84} top={-8} visible={false} touchable={false} />
    <RedPoint right={-4} top={-4} />
  </Component>
);

/** A pet that can be chosen for release. */
export const petItem2 = (
  <Component as="button" width={188} height={248} opaque controllers={{ button: ["up", "selected"] }}>
    <Component left={0} top={0} width={220} height={290} scale={0.854} touchable={false} name="comp_card">
      {Portrait()}
      {NameAndLevel()}
    </Component>
    <Picture art="cellOn" left={-4} right={-4} top={-4} bottom={-4} at={{ button: { show: "selected" } }} />
    <Picture art="tick" right={8} top={8} width={52} height={52} at={{ button: { show: "selected" } }} />
  </Component>
);

/** The head of a pet; a mere shadow while the player doesn't have it. */
export const petHeadItem = (
  <Component
    as="button"
    width={104}
    height={104}
    opaque
    controllers={{ c_isHas: ["owned", "missing"], button: ["up", "selected"] }}
  >
    <Component name="comp_head" cover touchable={false} at={{ c_isHas: { grayed: { missing: true } } }}>
      <Loader name="loader_ground" fit="stretch" cover />
      <MaskShape name="round" left={8} right={8} top={8} bottom={8} radius={12} />
      <Loader name="icon" fit="cover" left={8} right={8} top={8} bottom={8} mask="round" />
    </Component>
    <Picture
      art="lock"
      width={40}
      height={40}
      right={2}
      bottom={2}
      touchable={false}
      at={{ c_isHas: { show: "missing" } }}
    />
    <Picture
      art="cellOn"
      left={-4}
      right={-4}
      top={-4}
      bottom={-4}
      touchable={false}
      at={{ button: { show: "selected" } }}
    />
  </Component>
);
