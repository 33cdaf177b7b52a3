// What others see around a player's name and words: portrait, frame, title, bubble.
import { App } from "../../core/App";
import type { CAdorning } from "../../data/tables";

export type Decoration = Readonly<CAdorning>;

/** The values of `CAdorning.type`; one less is the index among the worn decorations. */
export enum DecorationKind {
  head = 1,
  frame,
  title,
  bubble,
}

const { head, frame, title } = DecorationKind;

/** Whether decorations of this kind come in groups. Frames and bubbles have only one origin. */
const hasGroups = (kind: DecorationKind) => kind === head || kind === title;

/** The decorations of a kind by their origin. Of the portraits that everybody is born with, only the player's own. */
export function groupsOf(kind: DecorationKind): (readonly Decoration[])[] {
  const groups = App.roleData.getDecorateCfg(kind).map((rows) => (isInborn(rows[0]) ? own() : rows));
  return hasGroups(kind) ? groups : groups.slice(0, 1);
}

const isInborn = (row: Decoration | undefined) => row?.type === head && !row.sub_type;
const own = () => [App.roleData.getDefultHeadCfg()].filter((row) => row !== null);

/** What is chosen first: the player's own portrait, the worn frame, else what the list begins with. */
export function firstChoice(kind: DecorationKind, groups: readonly (readonly Decoration[])[]) {
  const worn = kind === frame && groups[0]?.find(({ id }) => id === App.roleData.headKuangId);
  return (kind === head && own()[0]) || worn || groups[0]?.[0];
}

/** Server time at which a decoration expires; 0 for never. */
export const endOf = ({ id }: Decoration): number => Number(App.roleData.adorningDict[id]?.validityTime ?? 0);

/** Whether the player has a decoration, and it hasn't expired. */
export function isUsable(row: Decoration): boolean {
  const end = endOf(row);
  if (end && end <= App.TimerMgr.serverUnixtime) return false;
  return isInborn(row) || App.roleData.canWear(row);
}

export const isWorn = ({ id, type }: Decoration): boolean => App.roleData.selectAdorning[type - 1] === id;
