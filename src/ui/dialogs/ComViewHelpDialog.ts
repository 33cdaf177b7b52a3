import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";
import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import { EsystemType } from "../open/EsystemType";

/** Text ids: the title of a topic, then its lines. */
type Topic = readonly number[];

const LEAST_HEIGHT = 240;

/** Explains a screen. Its parameter is a system id, or the topics themselves. */
export class ComViewHelpDialog extends BaseView.of("UILibNew/ViewHelpTips") {
  static override sample(): unknown[] {
    return [1];
  }

  override extraParams: [help: number | readonly Topic[]];

  override initData(): void {
    const [help] = this.extraParams;
    const topics = typeof help === "number" ? topicsOf(help) : help;
    const { list_show } = this.parts;
    list_show.show(topics, (row, [title, ...lines]) => {
      if (title !== undefined) row.setData(App.LangMgr.format(title), lines.map(lineOf));
    });
    list_show.scrollPane.scrollToTop();
    fitRows(this, list_show, LEAST_HEIGHT);
  }
}

const topicsOf = (systemId: number) => listsIn(CSystemOpen.take(systemId)?.help);

function lineOf(textId: number): string {
  return App.LangMgr.format(textId, [textId === CTextId.cId_427006 ? levelForSeats() : ""]);
}

function levelForSeats(): string {
  const [[, level = ""] = []] = listsIn(CSystemOpen.take(EsystemType.WeaveRoom_Buy_Seat)?.condition);
  return String(level);
}
