import { PathConfig } from "../../core/text/PathConfig";
import { CItem, type CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";

type Project = Readonly<CMerchants> | null;

/** The icon of the qualification that a project yields. */
export function qualificationIcon(project: Project): string {
  const item = CItem.take(project?.qualifications ?? 0);
  return item ? PathConfig.getItemIconUrl(item.Icon) : "";
}

/** Shows what a project yields a minute. */
export function showQualification(
  { loader_qua, txt_qua }: { loader_qua: Loader; txt_qua: TextField },
  project: Project,
  data: proto.QualificationDetailData | undefined,
): void {
  loader_qua.url = qualificationIcon(project);
  txt_qua.text = `${CItem.take(project?.qualifications ?? 0)?.itemName ?? ""}：${data?.totalQua ?? 0}/分`;
}
