import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";

const BELOW = 5;
/** What an event can restore, by `rewardType`. */
const treats: Readonly<Record<number, string>> = { 801: "精力+", 802: "體力+" };

/** Lies over a dialogue and shows, once all is said, how much vigour the player has gained. */
export class InspectEventCom extends BaseSimpleView.of("Inspection/comp_event_story") {
  private lines: readonly string[] = [];

  setEvents(events: readonly proto.donationEvent[]): void {
    this.lines = events.map(({ rewardType, addNumber }) => {
      const treat = treats[rewardType];
      return treat ? treat + addNumber : "";
    });
    this.parts.txt_des.text = this.lines.join("\n");
  }

  override addEvent(): void {
    this.onNotices({ Story_Dialog_Finish: this.showBelow });
  }

  override initData(): void {
    this.parts.txt_des.visible = false;
  }

  override onDispose(): void {
    for (const line of this.lines) if (line) App.TipsMgr.ribbonImgAndDes("", line);
  }

  private showBelow(): void {
    const said = App.ViewMgr.getView("StoryMainView")?.get_txt_desc_node();
    if (!said) return;
    const { x, y } = said.toSpaceOf(this, 0, said.textHeight + BELOW);
    this.parts.txt_des.setXY(x, y);
    this.parts.txt_des.visible = true;
  }
}
