import { Component, Loader, Picture, Place, RoundButton, Row, Shape, Text, Use } from "../kit";

/** A country of the hunt, seen through a round window: its king waits there. */
export const HuntScentItem = (
  <Component as="button" width={360} height={310} controllers={{ c1: ["left", "right"] }}>
    <Loader name="icon" left={66} top={16} width={228} height={228} touchable={false} />
    <Picture art="windowRim" left={50} top={0} />
    <Component name="comp_lock" left={66} top={16} width={228} height={228} touchable={false}>
      <Shape kind="ellipse" fill="#0c2a34" fillAlpha={0.56} cover />
      <Picture art="lock" left={80} top={112} width={68} height={76} />
    </Component>
    <Loader
      name="loader_flag"
      left={4}
      top={110}
      width={84}
      height={120}
      at={{ c1: { move: { right: [268, 0] } } }}
    />
    <Row left={80} right={80} top={230} height={70} art="plaque" pad={[0, 20, 10, 20]}>
      <Text name="title" look="number" size={32} color="#ffdf7a" align="center" grow={1} />
    </Row>
    <Picture name="img_finish" art="cleared" left={105} top={92} touchable={false} />
  </Component>
);

/** The way of the hunters, country by country. */
export default (
  <Place
    title="古跡尋寶"
    tint="Leaf"
    scene={
      <Component left={0} top="50%" width={750} height={0} touchable={false}>
        <Loader
          art="resource/assets/image/bigBg/G_XB_BG0.jpg"
          left={0}
          top={-812}
          width={750}
          height={1624}
        />
      </Component>
    }
  >
    <Use name="btn_scane_3" item="HuntScentItem" left={36} top="11%" />
    <Use name="btn_scane_2" item="HuntScentItem" right={20} top="34%" />
    <Use name="btn_scane_1" item="HuntScentItem" left={20} top="57%" />
    <Picture art="foot" left={0} bottom={0} />
    <RoundButton name="btn_back" sign="back" left={22} bottom={24} />
  </Place>
);
