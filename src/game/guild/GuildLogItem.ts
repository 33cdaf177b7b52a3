import { DateUtils } from "../../core/text/DateUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { harmlessMarkup } from "../../platform/text/markup";

export class GuildLogItem extends BaseItemView.of("Guild/logItem") {
  setData({ timeStap, text }: proto.GangLogStruct): void {
    this.parts.txt_log.text = `${DateUtils.getFormatBySecond(timeStap, 2)} ${harmlessMarkup(text)}`;
  }
}
