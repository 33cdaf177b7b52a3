// How screens tell of a grade.
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import type { CIdentityGrade } from "../../data/tables";
import type { PreviewRow } from "../../net/role/gradePreview";
import type { Controller } from "../../platform/kit/Controller";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";

export type Grade = Readonly<CIdentityGrade>;

interface Flag {
  readonly parts: {
    readonly loader_flag: Loader;
    readonly txt_lvl: TextField;
    readonly txt_title: TextField;
  };
}

export function showFlag({ parts: { loader_flag, txt_lvl, txt_title } }: Flag, grade: Grade | null): void {
  loader_flag.url = grade ? PathConfig.getQizhi(grade.picture) : "";
  txt_lvl.text = `${grade?.id ?? ""}`;
  txt_title.text = grade?.title ?? "";
}

const HEADING = "系統解鎖";
/** How many lines fit on a card under the heading. */
const LINES = 4;

/** What opens with a grade, below a heading: one name a line, or two if there are many. Empty if nothing opens. */
export function unlockText(level: number): string {
  const names = App.roleData.getUnlockInfo(level);
  return names.length ? [HEADING, ...inLines(names, names.length > LINES ? 2 : 1), ""].join("\n") : "";
}

/** The same text for places that are wide and low. */
export function unlockTextAcross(level: number): string {
  const names = App.roleData.getUnlockInfo(level);
  return names.length ? [HEADING, ...inLines(names, 4)].join("\n") : "";
}

function inLines(names: readonly string[], perLine: number): string[] {
  const lines: string[] = [];
  for (let at = 0; at < names.length; at += perLine) lines.push(names.slice(at, at + perLine).join(" "));
  return lines;
}

interface GainLine {
  readonly parts: { readonly txt_label: TextField; readonly loader_icon: Loader };
  readonly pages: { readonly gain: Controller<"plain" | "item"> };
}

/** Kinds that stand for an item have its icon before their values. */
const WITH_ICON = [1, 5];

/** Shows a row's label and icon, and returns its values. */
export function showGain({ parts, pages }: GainLine, [kind, label, ...rest]: PreviewRow): string[] {
  const hasIcon = WITH_ICON.includes(kind);
  parts.txt_label.text = label;
  parts.loader_icon.url = hasIcon ? (rest.shift() ?? "") : "";
  pages.gain.selectedPage = hasIcon ? "item" : "plain";
  return rest;
}
