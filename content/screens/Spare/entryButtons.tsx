import { breathe, Component, Loader, MaskShape, Picture, RedPoint, Use } from "../kit";

/** An entry of the main screen that comes and goes by itself. */
export const btn_funcItem = (
  <Component as="button" width={92} height={96} transitions={{ t1: breathe("img_quan") }}>
    <Picture name="img_quan" art="chosen" left={1} top={-2} width={90} height={90} pivot={[0.5, 0.5]} />
    <Loader name="loader_icon" left={8} top={5} width={76} height={76} />
    <RedPoint name="img_RedPoint" right={0} top={-6} />
  </Component>
);

/** A column of such entries, which slide away under their toggle. */
export const MainBtnEnteryView = (
  <Component width={104} height={420} controllers={{ c1: ["unfolded", "folded"] }}>
    <Component name="comp_btn" left={6} top={44} width={92} height={376} mask="img_mask" />
    <MaskShape name="img_mask" left={0} top={36} right={0} bottom={0} />
    <Use name="btn_rotate" item="Main/foldButton" left={24} top={0} pivot={[0.5, 0.5]} />
  </Component>
);
