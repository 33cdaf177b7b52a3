import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CBeauty, CBeautyGet, CGuest, CSkillGift } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { textTip } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";
import { BosomUtils } from "../confidants/BosomUtils";
import { SerVantJobName } from "./SerVantType";

export const skillTip = (skillId: number): KitPart =>
  textTip(CSkillGift.take(skillId)?.skillName ?? "", SkillUtil.levelDes(skillId));

/** Who a confidant is, and how one wins her. */
export function confidantTip(confidantId: number): KitPart {
  const tip = tipOf("UILibNew/ServantLoveDes");
  const { txt_quality, txt_beauty, txt_get } = tip.parts;
  const row = CBeauty.take(confidantId);
  txt_quality.text = (row && EuiUtils.QualityName(row.quality)) ?? "暂无";
  txt_beauty.text = row ? BosomUtils.beautyTypeDes(confidantId) : "暫無";
  txt_get.text = (row && CBeautyGet.take(confidantId)?.achDec) || "暫無";
  return tip;
}

/** Who a hero is, and how one wins them. */
export function heroTip(heroId: number): KitPart {
  const tip = tipOf("UILibNew/BosomLoveSkillDes");
  const { txt_quality, txt_job, txt_des } = tip.parts;
  const row = CGuest.take(heroId);
  txt_quality.text = (row && EuiUtils.QualityName(row.quality)) ?? "暫無";
  txt_job.text = SerVantJobName[row?.job ?? 0] ?? "暫無";
  txt_des.text = App.SysOpenMgr.getBackSuffix(row?.achieve ?? 0);
  return tip;
}
