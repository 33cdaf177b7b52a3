import { dateTimeText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { harmlessMarkup } from "../../platform/text/markup";

export class GuildLogItem extends BaseItemView.of("Guild/logItem") {
  override sound = "";

  setData({ timeStap, text }: proto.GangLogStruct): void {
    this.parts.txt_log.text = `${dateTimeText(timeStap)} ${harmlessMarkup(text)}`;
  }
}
