import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { pairIn } from "../../data/lists";
import { CPupilQuality } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { tipOf } from "../../ui/tips/tipOf";
import { SerVantJobName } from "../heroes/SerVantType";
import { PupilUtils } from "./PupilUtils";
import type { PupilVo } from "./PupilVo";
import { share } from "./share";

/** Tells about the child, or the twins, in a seat. */
export function pupilDetails(seat: PupilVo): Component {
  const tip = tipOf("Pupil/PupilDetailView");
  const { parts } = tip;
  const { pupils, eduLv } = seat.pupilData;
  const [, basic] = pairIn(App.roleData.identityGradeVO?.train_basic);
  const effect = CPupilQuality.take(seat.pupilQuatily)?.basicEffect ?? 0;
  parts.txt_name.text = pupils.map(({ pupilName }) => pupilName).join("、");
  parts.txt_teacher.text =
    App.BosomUtils.getBosomInfo(seat.firstPupil?.techerId ?? 0)?.Config?.beautyName ?? "";
  parts.txt_quality.text = PupilUtils.getQualityName(seat.pupilQuatily);
  parts.txt_job.text = SerVantJobName[seat.firstPupil?.joy ?? 0] ?? "";
  parts.txt_teach.text = PupilUtils.getTeachName(eduLv);
  parts.txt_basic.text = String(basic);
  parts.txt_effect.text = EuiUtils.percentDesc(effect);
  parts.txt_addition.text = `+${Math.floor(basic * share(effect))}`;
  return tip;
}
