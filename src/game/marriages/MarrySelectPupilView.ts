import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { MarryUtils } from "./MarryUtils";
import type { MarryVo } from "./MarryVo";
import { sampleEntry } from "./sampleChild";

const [MAN, WOMAN] = [1, 2];

/** Lets the player choose the child who accepts a proposal. */
export class MarrySelectPupilView extends BaseView.of("Marry/MarrySelectView") {
  static override sample = sampleEntry;

  override extraParams: [suitor: MarryVo];

  override addEvent(): void {
    this.drawnOn("UPDATEMARRYLIST");
  }

  draw(): void {
    const [suitor] = this.extraParams;
    const candidates = MarryUtils.getUnMarryListBySex(suitor.pupil.sex === MAN ? WOMAN : MAN);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_412001);
    this.parts.list.show(candidates, (item, own) => item.setData(suitor, own));
    this.pages.c_hasData.selectedPage = candidates.length ? "list" : "nobody";
  }
}
