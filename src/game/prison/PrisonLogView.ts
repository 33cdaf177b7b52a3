import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { agoText } from "../../core/text/durations";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { PrisonReq } from "./PrisonReq";

type Note = proto.PrisonNoteStruct;

/** What the log says, by `powState`: caught, ransomed, won over. */
const texts: Readonly<Record<number, number>> = {
  1: CTextId.cId_447011,
  2: CTextId.cId_447012,
  3: CTextId.cId_447013,
};

/** What became of the player's captives, the latest news first. */
export class PrisonLogView extends BaseView.of("Prison/PrisonLogView") {
  override addEvent(): void {
    this.onNotices({ UPDATE_LOG: this.draw });
  }

  override askServer(): void {
    PrisonReq.reqCSprisonLog();
  }

  private draw(notes: readonly Note[]): void {
    const latestFirst = [...notes].sort((a, b) => b.time - a.time);
    this.parts.list.show(latestFirst, (row, note) => row.setData(note));
    this.pages.state.selectedPage = notes.length ? "list" : "nothing";
  }
}

export class PrisonLogItem extends BaseItemView.of("Prison/logItem") {
  setData({ powState, powName, time }: Note): void {
    const text = texts[powState];
    this.parts.txt_desc.text = text ? App.LangMgr.format(text, [powName]) : "";
    this.parts.txt_time.text = agoText(App.TimerMgr.serverUnixTimeSec - time);
  }
}
