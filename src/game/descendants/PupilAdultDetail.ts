import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CPupilQuality, CTeach } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import { tipOf } from "../../ui/tips/tipOf";
import { parentBonus } from "./parentBonus";

const NOTHING = "+0%";

/** What a grown child's income is made of. */
export function adultDetails(adult: proto.pupil): Component {
  const tip = tipOf("Pupil/PupilAdultDetail");
  const { parts } = tip;
  const plus = (bonus: number) => `+${EuiUtils.percentDesc(bonus)}`;
  parts.txt_basic.text = String(CTeach.take(App.roleData.lvl)?.basic ?? 0);
  parts.txt_quality.text = EuiUtils.percentDesc(CPupilQuality.take(adult.quatily)?.qualityEffect ?? 0);
  const influence = App.BosomUtils.getBosomInfo(adult.techerId)?.fovar;
  parts.txt_teacher.text = `+${parentBonus(adult.quatily, influence)}%`;
  parts.txt_teach.text = plus(adult.teachPuls);
  parts.txt_single.text = plus(adult.singlePlus);
  parts.txt_job.text = plus(adult.joyPuls);
  for (const field of [parts.txt_bank, parts.txt_menke, parts.txt_zhiji]) field.text = NOTHING;
  return tip;
}
