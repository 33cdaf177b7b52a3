import { Component, List, MaskShape, Picture, Use } from "../kit";

export const foldButton = (
  <Component as="button" width={56} height={40}>
    <Picture art="caption" cover />
    <Picture art="arrowUp" left={13} top={5} width={30} height={30} />
  </Component>
);

const width = 104;
const toggle = 48;

/** A list of entries with its toggle above or below. The frame with the icons slides out from under the mask. */
const column = (item: string, height: number, toggleBelow = false) => {
  const top = toggleBelow ? 0 : toggle;
  return (
    <Component width={width} height={height + toggle} controllers={{ c1: ["unfolded", "folded"] }}>
      <Component name="listCom" left={0} top={top} width={width} height={height} mask="img_mask">
        <Picture name="img_bg" art="insetDark" cover alpha={0.5} />
        <List
          name="list"
          item={item}
          scroll="vertical"
          left={6}
          top={10}
          width={92}
          height={height - 20}
          gap={6}
        />
      </Component>
      <MaskShape name="img_mask" left={0} top={top} width={width} height={height} />
      <Use
        name="btn_rotate"
        item="foldButton"
        left={24}
        top={toggleBelow ? height + 4 : 0}
        pivot={[0.5, 0.5]}
        rotation={toggleBelow ? 180 : 0}
        at={{ c1: { rotation: { folded: toggleBelow ? 0 : 180 }, tween: 250 } }}
      />
    </Component>
  );
};

export const MainLeftIconView = column("MainLeftIcon", 530);
export const MainRightIconView = column("MainRightIcon", 430, true);
export const MainLeftIconInManor = column("MainLeftIconItemManor", 530);
