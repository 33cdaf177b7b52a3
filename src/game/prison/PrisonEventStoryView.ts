import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { CNpc, CPrisonEvent, type CStory } from "../../data/tables";
import type { proto } from "../../net/proto";
import { StoryUtils } from "../story/StoryUtils";
import { ESpeaker } from "../story/speakerOf";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

type Line = Readonly<CStory>;
type PrisonEvent = proto.PrisonEventStruct;

/** How long a line stands before the next one. */
const LINE_MS = 1000;

/** What follows the last line, by `CPrisonEvent.type`: the event is settled, or the player chooses a gift. */
const endings: Readonly<Record<number, (event: PrisonEvent) => void>> = {
  1: ({ index }) => PrisonReq.reqCSoperateEvent(index),
  2: (event) => App.ViewMgr.bringPanel("PrisonGiftSelectView", [event]),
};

/** A guard tells what has happened. */
export class PrisonEventStoryView extends BaseView.of("Prison/PrisonEventStoryView") {
  static override sample = () => [PrisonUtils.Model.events[0] ?? { index: 1, id: 1 }];

  override extraParams: [event: PrisonEvent];
  private lines: readonly Line[] = [];
  /** The index of the line that came last. */
  private lineIndex = 0;
  /** True while a tap still gives more time to read the line; it does so once for each line. */
  private canLinger = false;

  override addEvent(): void {
    this.onTaps({ btn_mask: this.linger });
  }

  override initData(): void {
    const [{ id }] = this.extraParams;
    const row = CPrisonEvent.take(id);
    this.lines = endings[row?.type ?? 0] ? StoryUtils.storyList(row?.desc ?? 0) : [];
    this.parts.list.removeRows();
    if (!this.lines.length) {
      Log.error(`监狱事件找不到，请查找配置==${id}`);
      this.hide();
      return;
    }
    this.tell(0);
  }

  private tell(index: number): void {
    const line = this.lines[index];
    if (!line) return;
    const { list } = this.parts;
    this.lineIndex = index;
    this.canLinger = true;
    list.addRow(`ui://Prison/eventStoryItem${line.place % 2 ? 2 : ""}`).setData(line);
    list.scrollToItem(index, true);
    this.wait();
  }

  private wait(): void {
    this.addTimer(LINE_MS, 1, this.goOn, this);
  }

  private linger(): void {
    if (this.canLinger) this.wait();
    this.canLinger = false;
  }

  private goOn(): void {
    if (this.lineIndex + 1 < this.lines.length) {
      this.tell(this.lineIndex + 1);
      return;
    }
    const [event] = this.extraParams;
    endings[CPrisonEvent.take(event.id)?.type ?? 0]?.(event);
    this.hide();
  }
}

/** Who speaks, and what is said. */
export class PrisonEventStoryItem extends BaseItemView.of("Prison/eventStoryItem") {
  setData({ type, relation, talk }: Line): void {
    const { btn_head, bubble } = this.parts;
    bubble.parts.txt_talk.text = talk;
    if (type === ESpeaker.other) btn_head.icon = PathConfig.getHeadIcon(CNpc.take(relation)?.head ?? "");
    this.playTransition("say");
  }
}
