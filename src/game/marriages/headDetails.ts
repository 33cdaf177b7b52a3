import { EuiUtils } from "../../core/eui/EuiUtils";
import { CBeauty, CGraduateJob } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import { tipOf } from "../../ui/tips/tipOf";
import { PupilUtils } from "../descendants/PupilUtils";
import { MarryUtils } from "./MarryUtils";

const PARENT = "摯親：";
/** The same label in another house. */
const THEIR_PARENT = "掌櫃：";

/** Tells whose head it is. Children who can still marry show their dowry. */
export function headDetails(child: proto.pupil, shows: "dowry" | "income", isPartner = false): Component {
  const tip = tipOf("Marry/MarryHeadDetail");
  const { parts } = tip;
  parts.txt_name.text = child.pupilName;
  parts.txt_label.text = isPartner ? THEIR_PARENT : PARENT;
  parts.txt_teacher.text = CBeauty.take(child.techerId)?.beautyName ?? "";
  parts.txt_quality.text = PupilUtils.getQualityName(child.quatily);
  parts.txt_job.text = CGraduateJob.take(child.graduate_joy)?.GraduateDec ?? "";
  parts.txt_money.text = EuiUtils.overLength(child.moneySpeed);
  parts.group_dowry.visible = shows === "dowry";
  parts.item_jiazhuang.setData(MarryUtils.getBook(child.joy, child.quatily));
  tip.height = tip.designHeight - (shows === "dowry" ? 0 : parts.group_dowry.height);
  return tip;
}
