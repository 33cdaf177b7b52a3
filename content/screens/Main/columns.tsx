import { Component, List, MaskShape, Picture, Reach, Use } from "../kit";

/** The button at the end of a column that folds the column away; its arrow turns with it. */
export const foldButton = (
  <Component as="button" width={56} height={34}>
    <Reach left={-24} right={-10} top={-14} bottom={0} />
    <Picture art="foldTab" cover />
    <Picture name="img_rotate" art="foldArrow" left={15} top={7} pivot={[0.5, 0.5]} />
  </Component>
);

const width = 104;
const toggle = 30;

/** A rail of signs with its toggle above or below. It slides out from under the mask. */
const column = (item: string, height: number, toggleBelow = false) => {
  const top = toggleBelow ? 0 : toggle;
  return (
    <Component width={width} height={height + toggle} controllers={{ c1: ["unfolded", "folded"] }}>
      <Component name="listCom" left={0} top={top} width={width} height={height} mask="img_mask">
        <Picture name="img_bg" art="rail" cover />
        <List
          name="list"
          item={item}
          scroll="vertical"
          left={6}
          top={10}
          width={92}
          height={height - 20}
          gap={4}
        />
      </Component>
      <MaskShape name="img_mask" left={0} top={top} bottom={toggleBelow ? toggle : 0} width={width} />
      <Use
        name="btn_rotate"
        item="foldButton"
        left={24}
        {...(toggleBelow ? { bottom: 0 } : { top: 0 })}
        scale={[1, toggleBelow ? -1 : 1]}
        pivot={[0.5, 0.5]}
      />
    </Component>
  );
};

export const MainLeftIconView = column("MainLeftIcon", 550);
export const MainRightIconView = column("MainRightIcon", 450, true);
export const MainLeftIconInManor = column("MainLeftIconItemManor", 550);
