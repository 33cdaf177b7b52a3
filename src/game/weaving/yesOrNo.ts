import type { BaseView } from "../../core/view/BaseView";

/** The two buttons of a question; both close it. */
export const yesOrNo = (question: BaseView, onYes: () => void) => ({
  btn_cancel: () => question.hide(),
  btn_ok: () => {
    onYes();
    question.hide();
  },
});
