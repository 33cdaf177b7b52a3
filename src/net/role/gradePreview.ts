import { EuiUtils } from "../../core/eui/EuiUtils";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { pairIn } from "../../data/lists";
import type { CIdentityGrade } from "../../data/tables";

type Grade = Readonly<CIdentityGrade>;

/** The kind from 1 to 6, the label, the icon of an item if there is one, and one or two coloured values. */
export type PreviewRow = [kind: number, label: string, ...texts: string[]];

interface Privilege {
  label: string;
  /** The label when the values of the level before show, too; the same unless given. */
  comparedLabel?: string;
  /** The column with the number, or with the pair [item, count]. */
  column: "reward2" | "talk_limit" | "talk_recovery" | "train_limit" | "train_basic" | "merchants_add";
  write?: (count: number) => string;
  /** The row shows even when its value is 0. */
  always?: boolean;
  /** A value is marked as better only if the old one was above 0. */
  needsBefore?: boolean;
}

const privileges: readonly Privilege[] = [
  { label: "每日獎勵：", column: "reward2", always: true },
  { label: "貴族約會上限：", comparedLabel: "贵族談心上限：", column: "talk_limit" },
  {
    label: "貴族約會精力恢復：",
    comparedLabel: "贵族談心恢復：",
    column: "talk_recovery",
    write: (seconds) => `${seconds}秒`,
  },
  { label: "后裔培養上限：", column: "train_limit" },
  { label: "后裔基礎培養：", column: "train_basic", write: (count) => `+${count}`, needsBefore: true },
  { label: "集市立項加成：", column: "merchants_add", write: (rate) => `+${rate / 100}%` },
];

const BETTER = "#32A758";
const SINGLE = "#EFF3E4";
const COMPARED = "#CFBC9A";

function read(grade: Grade, column: Privilege["column"]): { itemId?: number; count: number } {
  const value = grade[column];
  if (typeof value === "number") return { count: value };
  const [itemId, count] = pairIn(value);
  return { itemId, count };
}

/** What a grade brings. Values better than at the grade before are marked; `compares` shows the old ones, too. */
export function gradePreview(grade: Grade, before: Grade | null, compares = false): PreviewRow[] {
  const plain = compares ? COMPARED : SINGLE;
  return privileges.flatMap((privilege, i): PreviewRow[] => {
    const { label, comparedLabel = label, column, write = String, always, needsBefore } = privilege;
    const { itemId, count } = read(grade, column);
    if (!always && count <= 0) return [];
    const old = before && read(before, column).count;
    const isBetter = old !== null && count > old && !(needsBefore && old <= 0);
    const row: PreviewRow = [i + 1, compares ? comparedLabel : label];
    if (itemId !== undefined) row.push(EuiUtils.getItemUrl(itemId));
    if (compares) row.push(HtmlUtil.createColor2(write(old ?? 0), plain));
    row.push(HtmlUtil.createColor2(write(count), isBetter ? BETTER : plain));
    return [row];
  });
}
