import {
  Component,
  Cost,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  RedPoint,
  RichText,
  RoundButton,
  Scene,
  Spring,
  Text,
} from "../kit";

const edge = "46%";

/** A race: what it is about, how long it still runs or pays, and when it was run. */
export const LimitRankActItem_sub = (
  <Component as="button" width={702} height={148} controllers={{ c1: ["running", "paying"] }}>
    <Loader name="icon" cover />
    <Loader name="loader_title" left={22} top={8} width={124} height={124} />
    <Text name="title" look="onPicture" size={34} left={166} top={12} width={330} height={46} />
    <Picture art="caption" left={158} top={59} width={262} height={36} />
    <RichText name="txt_time" look="onDark" left={168} top={60} width={250} height={34} />
    <Text name="txt_des" look="onDarkSmall" color="#fff1cf" left={168} top={98} width={430} height={30} />
    <RoundButton sign="next" right={24} top={42} touchable={false} at={{ c1: { show: "running" } }} />
    <Picture art="chestShine" right={-2} top={-10} width={166} height={150} at={{ c1: { show: "paying" } }} />
    <Picture art="chest3" right={24} top={20} width={112} height={108} at={{ c1: { show: "paying" } }} />
    <RedPoint right={2} top={-4} />
  </Component>
);

/** All races that run, or all that pay their rewards; a tap folds the group. */
export const LimitRankActItem = (
  <Component width={702} height={210} controllers={{ c1: ["open", "folded"] }}>
    <Picture art="rowDark" left={0} right={0} top={0} height={56} />
    <Text
      name="txt_state"
      look="songDark"
      color="#ffdf7a"
      size={30}
      left={26}
      top={6}
      width={400}
      height={42}
    />
    <RoundButton
      name="btn_fold"
      sign="next"
      right={10}
      top={0}
      scale={0.86}
      pivot={[0.5, 0.5]}
      at={{ c1: { rotation: { open: 90, folded: 0 } } }}
    />
    <List
      name="list_sub"
      item="LimitRankActItem_sub"
      layout="column"
      selection="none"
      gap={6}
      left={0}
      top={62}
      width={702}
      height={148}
      at={{ c1: { show: "open" } }}
    />
  </Component>
);

/** All races for places that end at a set time, before dragon boats at the finish. */
export default (
  <Place title="限時衝榜" tint="Sky" scene={<Scene name="regatta" height={940} stands={edge} foot={40} />}>
    <Desk edge={edge} pad={[24, 24, 0, 24]} foot={[<Spring />, <Cost name="btn_res" />]}>
      <List
        name="list_show"
        item="LimitRankActItem"
        layout="column"
        scroll="vertical"
        selection="none"
        gap={12}
        grow={1}
      />
    </Desk>
  </Place>
);
