import { CN } from "../../core/text/CN";
import { ColorUtil } from "../../core/text/ColorUtil";
import { dateText } from "../../core/text/dates";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn } from "../../data/lists";
import { CBeauty, CBeautyGet } from "../../data/tables";
import { TaskUtil } from "../tasks/TaskUtil";
import { TravelConts } from "./TravelConts";
import { TravelUtils } from "./TravelUtils";

const NEVER = -1;
const coloured = (text: string, colour: string) => `[color=${colour}]${text}[/color]`;

/** A person whom the player has met on the way, or could meet. */
export class GirlItem extends BaseItemView.of("Travel/GirlItem") {
  setData(cId: number, mode: number): void {
    const row = CBeauty.take(cId);
    const time = TravelUtils.getKnowTime(cId);
    const isMet = time !== NEVER;
    const { btn_head, txt_name, txt_condtion, txt_friendVal, img_aixin, bar_progress } = this.parts;
    this.pages.c_yijieshi.selectedPage = isMet ? "met" : "unmet";
    btn_head.setItemData(PathConfig.getHeadIcon(row?.head ?? ""), "", null, row?.quality);
    btn_head.isShowName(false);
    txt_name.text = row?.beautyName ?? "";
    const target = TravelUtils.pointsToMeet(cId);
    txt_condtion.text = isMet ? metOn(time) : conditionOf(cId, row?.beautyName ?? "", target);
    txt_friendVal.text = String(isMet ? TravelUtils.getYxlOrHgd(cId) : (row?.friendship ?? 0));
    img_aixin.visible = txt_friendVal.visible = isMet || mode === TravelConts.TYPE_1;
    this.pages.c_bar.selectedPage = isMet || target === undefined ? "none" : "bar";
    bar_progress.max = target ?? 1;
    bar_progress.value = TravelUtils.getProgress(cId);
  }
}

const metOn = (time: number) =>
  `${coloured(dateText(time, "/"), ColorUtil.C_40AD66_STR)}   ${coloured(CN.JIESHI, ColorUtil.C_985d36_STR)}`;

function conditionOf(cId: number, name: string, target: number | undefined): string {
  const row = CBeautyGet.take(cId);
  if (!row) return "";
  const params = numbersIn(row.param);
  const isOwn = !row.condition || target !== undefined;
  return (
    CN.JIESHICond +
    (isOwn ? Util.format(row.dec, [name, target ?? ""]) : TaskUtil.getTaskDesc(row.condition, params))
  );
}
