import { Component, List, MaskShape, Picture, Use } from "../kit";

const folding = { c1: ["unfolded", "folded"] };

export const foldButton = (
  <Component as="button" width={56} height={40}>
    <Picture art="caption" cover />
    <Picture art="arrowUp" left={13} top={5} width={30} height={30} />
  </Component>
);

const Fold = ({ top }: { top: number }) => (
  <Use
    name="btn_rotate"
    item="foldButton"
    left={24}
    top={top}
    pivot={[0.5, 0.5]}
    at={{ c1: { rotation: { folded: 180 }, tween: 250 } }}
  />
);

/** The frame with its icons slides up, out from under the mask. */
export const MainLeftIconView = (
  <Component width={104} height={600} controllers={folding}>
    <Component name="listCom" left={0} top={50} width={104} height={550} mask="img_mask">
      <Picture name="img_bg" art="insetDark" cover alpha={0.5} />
      <List name="list" item="MainLeftIcon" left={6} top={20} width={92} height={510} gap={6} count={5} />
    </Component>
    <MaskShape name="img_mask" left={0} top={50} width={104} height={550} />
    <Fold top={0} />
  </Component>
);

/** The toggle stands below: the column rests on the chat strip. */
export const MainRightIconView = (
  <Component width={104} height={470} controllers={folding}>
    <List
      name="list"
      item="MainRightIcon"
      left={6}
      top={0}
      width={92}
      height={410}
      gap={6}
      count={4}
      mask="img_mask"
    />
    <MaskShape name="img_mask" left={0} top={0} width={104} height={410} />
    <Fold top={426} />
  </Component>
);

export const MainLeftIconInManor = (
  <Component width={108} height={553} controllers={folding}>
    <Component name="listCom" left={0} top={48} width={108} height={505}>
      <Picture name="img_bg" art="insetDark" cover alpha={0.5} mask="mask_bg" />
      <List
        name="list"
        item="MainLeftIconItemManor"
        scroll="vertical"
        left={8}
        top={8}
        width={92}
        height={490}
        count={5}
        mask="mask_bg"
      />
      <MaskShape name="mask_bg" left={0} top={0} width={108} height={505} />
    </Component>
    <Fold top={0} />
  </Component>
);
