import { Component, Loader, Picture, RichText, riseAndFade, Text } from "../kit";

/** A message that rises and goes. */
export const compTxt = (
  <Component width={560} height={48} touchable={false}>
    <Picture art="toast" cover />
    <RichText
      name="titls"
      look="onDark"
      size={24}
      align="center"
      wrap={false}
      left={50}
      right={50}
      top={4}
      bottom={6}
    />
  </Component>
);

/** The message with which every feature refuses, warns or reports success. */
export const compScaleTxt = (
  <Component width={660} height={84} touchable={false} transitions={{ t0: riseAndFade() }}>
    <Picture art="toast" cover />
    <RichText name="titls" look="onDark" size={28} align="center" left={50} right={50} top={6} bottom={8} />
  </Component>
);

/** The gain of an item, with its amount; as wide as its text needs. */
export const compResGet = (
  <Component width={130} height={52} touchable={false} transitions={{ t0: riseAndFade({ stay: 500 }) }}>
    <Picture name="tipBg" art="caption" cover />
    <Loader name="loader_icon" left={12} top={2} width={48} height={48} />
    <RichText name="txt_count" look="number" fit="both" left={68} top={9} />
  </Component>
);

/** Announces a bonus that was just triggered, below the top bar of the main screen. */
export const TravelTriggerBuff = (
  <Component width={640} height={220} touchable={false}>
    <Loader name="bg_load" left={0} right={0} bottom={0} height={150} />
    <Component name="titleEff" left={320} bottom={75} width={1} height={1} />
    <Text name="txt_title" look="title" align="center" left={120} right={120} bottom={46} height={60} />
  </Component>
);

export const VisitAddPlus = (
  <Component width={600} height={210} touchable={false}>
    <Picture art="toast" left={0} right={0} bottom={0} height={130} />
    <Component as="button" name="btn_avtor" left={110} bottom={30} width={1} height={1} scale={1.6} />
    <RichText
      name="txt_title"
      look="heading"
      color="#ffe08a"
      align="center"
      wrap={false}
      left={140}
      right={140}
      bottom={62}
    />
    <RichText
      name="txt_title2"
      look="onDark"
      align="center"
      wrap={false}
      left={140}
      right={140}
      bottom={24}
    />
  </Component>
);
