import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { MarrySelectItem } from "./MarrySelectItem";
import { MarryUtils } from "./MarryUtils";
import type { MarryVo } from "./MarryVo";
import { sampleEntry } from "./sampleChild";

const [MAN, WOMAN] = [1, 2];

/** Which of the own children marries who asks. */
export class MarrySelectPupilView extends BaseView.of("Marry/MarrySelectView") {
  static override sample = sampleEntry;

  override extraParams: [suitor: MarryVo];
  private candidates: readonly MarryVo[] = [];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.drawnOn("UPDATEMARRYLIST");
  }

  draw(): void {
    this.candidates = MarryUtils.getUnMarryListBySex(this.extraParams[0].pupil.sex === MAN ? WOMAN : MAN);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_412001);
    this.parts.list.count = this.candidates.length;
    this.pages.c_hasData.selectedPage = this.candidates.length ? "list" : "nobody";
  }

  private drawRow(index: number, item: MarrySelectItem): void {
    const own = this.candidates[index];
    if (own) item.setData(this.extraParams[0], own);
  }
}
