import { Component, Loader, Picture, RichText, Row, riseAndFade, Text } from "../kit";

/** A message that rises and goes. */
export const compTxt = (
  <Component width={600} height={56} touchable={false}>
    <Picture art="toast" cover />
    <RichText
      name="titls"
      look="onDark"
      align="center"
      wrap={false}
      left={40}
      right={40}
      top={8}
      height={38}
    />
  </Component>
);

/** With this every feature refuses, warns or reports success. */
export const compScaleTxt = (
  <Component width={640} height={76} touchable={false} transitions={{ t0: riseAndFade() }}>
    <Picture art="toast" cover />
    <RichText
      name="titls"
      look="onDark"
      size={28}
      align="center"
      wrap={false}
      left={40}
      right={40}
      top={16}
      height={44}
    />
  </Component>
);

/** An item, and how much of it came in. */
export const compResGet = (
  <Component
    width={230}
    height={60}
    touchable={false}
    controllers={{ c1: ["free", "host"] }}
    transitions={{ t0: riseAndFade({ stay: 500 }) }}
  >
    <Picture name="tipBg" art="caption" cover />
    <Row cover pad={[2, 16]} gap={8}>
      <Loader name="loader_icon" width={52} height={52} />
      <RichText name="txt_count" look="number" wrap={false} width={130} />
    </Row>
  </Component>
);

export const TravelTriggerBuff = (
  <Component width={640} height={150} touchable={false}>
    <Loader name="bg_load" cover />
    <Component name="titleEff" left={320} top={75} width={1} height={1} />
    <Text name="txt_title" look="title" align="center" left={120} right={120} top={34} height={60} />
  </Component>
);

export const VisitAddPlus = (
  <Component width={640} height={150} touchable={false}>
    <Picture art="cardDark" cover />
    <Component as="button" name="btn_avtor" left={80} top={120} width={1} height={1} />
    <RichText name="txt_title" look="onDark" wrap={false} left={150} right={24} top={30} height={40} />
    <RichText name="txt_title2" look="onDark" wrap={false} left={150} right={24} top={80} height={40} />
  </Component>
);
