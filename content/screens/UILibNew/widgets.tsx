import {
  Component,
  List,
  Loader,
  Picture,
  RedPoint,
  RoundButton,
  Row,
  Shape,
  Text,
  Use,
  unfold,
} from "../kit";

export const slider = (
  <Component as="slider" width={260} height={56}>
    <Picture art="sliderTrack" left={0} right={0} top={17} />
    <Picture name="bar" art="sliderFill" left={3} right={3} top={20} />
    <Picture name="gaoguang" art="scrollBar" left={14} width={26} top={22} height={6} alpha={0.4} />
    <Picture name="grip" art="sliderKnob" left={104} top={0} />
  </Component>
);

/** Lets the player choose a number: minus, a slider and plus below the number. */
function quantity(width: number) {
  return (
    <Component width={width} height={100}>
      <Text name="title" align="center" left={0} right={0} top={0} height={34} />
      <Row left={0} right={0} bottom={0} gap={22}>
        <RoundButton name="btn_left" sign="minus" />
        <Use item="UILibNew/slider" name="slider" grow={1} />
        <RoundButton name="btn_right" sign="plus" />
      </Row>
    </Component>
  );
}

export const com_Slider = quantity(480);
export const com_Slider_1 = quantity(360);

export const comp_selCheck = (
  <Component opaque controllers={{ c1: ["plate", "plain"] }}>
    <Picture art="inset" cover at={{ c1: { show: "plate" } }} />
    <Row gap={10} pad={[6, 14]}>
      <Use item="UILibNew/checkBox" name="btn" width={50} mode="check" touchable={false} />
      <Text name="title" width={150} />
    </Row>
  </Component>
);

/** The title only carries the text; "txt_replace" shows it. */
export const lab_align = (
  <Component as="label" width={300} height={34}>
    <Text name="title" visible={false} wrap left={0} right={0} top={0} height={34} valign="top" />
    <Text name="txt_replace" wrap left={0} right={0} top={0} height={34} valign="top" />
  </Component>
);

export const titleCom = (
  <Component width={280} height={56} controllers={{ c1: ["plain", "effect"] }}>
    <Loader name="loader_bg" cover at={{ c1: { show: "effect" } }} />
    <Loader name="loader_titleIcon" cover at={{ c1: { show: "effect" } }} />
    <Text name="txt_effTitle" look="onPicture" align="center" cover at={{ c1: { show: "effect" } }} />
    <Text name="txt_title" look="good" align="center" cover at={{ c1: { show: "plain" } }} />
  </Component>
);

/** The ribbon has room for four characters; only its empty edges reach out of the line. */
const ribbon = { left: 0, top: -4, width: 160, height: 40 };

/** A player's title, in the second line of a row. */
export const titleLine = (
  <Component width={200} height={32} controllers={{ c1: ["plain", "effect"] }}>
    <Loader name="loader_bg" {...ribbon} at={{ c1: { show: "effect" } }} />
    <Loader name="loader_titleIcon" {...ribbon} at={{ c1: { show: "effect" } }} />
    <Text
      name="txt_effTitle"
      look="onPicture"
      size={22}
      align="center"
      {...ribbon}
      at={{ c1: { show: "effect" } }}
    />
    <Text name="txt_title" look="good" size={22} fit="both" left={0} top={3} at={{ c1: { show: "plain" } }}>
      【縣伯】
    </Text>
  </Component>
);

function progress(art: string) {
  return (
    <Component as="progress" width={260} height={30}>
      <Picture art="progressTrack" cover />
      <Picture name="bar" art={art} left={3} right={3} top={3} bottom={3} />
      <Text name="title" look="number" size={22} align="center" cover />
    </Component>
  );
}

export const progress_gold = progress("progressGold");
export const progress_jade = progress("progressJade");
export const progress_red = progress("progressRed");

export const tabButton = (
  <Component as="button" width={150} height={70} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="tab" cover at={{ button: { show: "up" } }} />
    <Picture art="tabOn" cover at={{ button: { show: "selected" } }} />
    <Text
      name="title"
      look="tab"
      align="center"
      left={14}
      right={14}
      top={8}
      bottom={4}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={-4} top={-4} />
  </Component>
);

export const dropDownRow = (
  <Component as="button" width={200} height={58} controllers={{ button: ["up", "selected"] }} opaque>
    <Shape fill="#a8733f" fillAlpha={0.45} left={14} right={14} bottom={0} height={2} />
    <Shape
      fill="#d9962f"
      fillAlpha={0.35}
      radius={8}
      left={4}
      right={4}
      top={4}
      bottom={6}
      at={{ button: { show: "selected" } }}
    />
    <Text
      name="title"
      look="songDark"
      align="center"
      left={10}
      right={10}
      top={0}
      bottom={4}
      at={{ button: { color: { selected: "#ffe08a" } } }}
    />
  </Component>
);

/** The list that a drop-down opens. */
export const dropDownList = (
  <Component width={220} height={80} opaque transitions={{ open: unfold() }}>
    <Picture art="cardDark" cover />
    <List
      name="list"
      item="dropDownRow"
      selection="single"
      scroll="vertical"
      left={10}
      right={10}
      top={9}
      bottom={13}
    />
  </Component>
);

export const dropDownField = (
  <Component as="dropdown" width={220} height={60} options={{ item: "ui://UILibNew/dropDownList" }} opaque>
    <Picture art="dropDown" cover />
    <Text name="title" left={18} right={56} top={0} bottom={4} />
  </Component>
);
