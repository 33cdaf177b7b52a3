import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { Util } from "../../core/util/Util";
import { numbersIn } from "../../data/lists";
import { CBeauty, CBeautyGet, CGuest, CSkillGift } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { createObject } from "../../platform/kit/Packages";
import { PropertyUtils } from "../../ui/skills/PropertyUtils";
import { textTip } from "../../ui/tips/holdTip";
import { BosomUtils } from "../bosom/BosomUtils";
import { SerVantJobName } from "./SerVantType";

type ConfidantTip = Component<Screens["UILibNew/ServantLoveDes"]>;
type HeroTip = Component<Screens["UILibNew/BosomLoveSkillDes"]>;

let shared: ConfidantTip | undefined;
let heroFacts: HeroTip | undefined;

/** What this level of a skill adds, whatever the levels below it gave. */
export function skillEffect(skillId: number): string {
  const [attribute = 0, value = 0] = numbersIn(CSkillGift.take(skillId)?.quality);
  return Util.format(PropertyUtils.getPropDes(attribute), [PropertyUtils.valueFormat(attribute, value)]);
}

export const skillTip = (skillId: number): KitPart =>
  textTip(CSkillGift.take(skillId)?.skillName ?? "", skillEffect(skillId));

/** Who a confidant is, and how one wins her. */
export function confidantTip(confidantId: number): KitPart {
  shared ??= createObject("UILibNew/ServantLoveDes") as unknown as ConfidantTip;
  const { txt_quality, txt_beauty, txt_get } = shared.parts;
  const row = CBeauty.take(confidantId);
  txt_quality.text = (row && EuiUtils.QualityName(row.quality)) ?? "暂无";
  txt_beauty.text = row ? BosomUtils.beautyTypeDes(confidantId) : "暫無";
  txt_get.text = (row && CBeautyGet.take(confidantId)?.achDec) || "暫無";
  return shared;
}

/** Who a hero is, and how one wins them. */
export function heroTip(heroId: number): KitPart {
  heroFacts ??= createObject("UILibNew/BosomLoveSkillDes") as unknown as HeroTip;
  const { txt_quality, txt_job, txt_des } = heroFacts.parts;
  const row = CGuest.take(heroId);
  txt_quality.text = (row && EuiUtils.QualityName(row.quality)) ?? "暫無";
  txt_job.text = SerVantJobName[row?.job ?? 0] ?? "暫無";
  txt_des.text = App.SysOpenMgr.getBackSuffix(row?.achieve ?? 0);
  return heroFacts;
}
