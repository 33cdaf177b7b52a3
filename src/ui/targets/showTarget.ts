import type { Display } from "../../platform/display/Display";
import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";
import type { ProgressBar } from "../../platform/kit/ProgressBar";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import type { TextField } from "../../platform/text/TextField";
import { frames } from "../../platform/time/Frames";
import type { BagGridItem } from "../items/BagGridItem";
import { bagInitCFG_1_Data } from "../items/cells";

/** What can be claimed, is being worked on, was claimed. */
export type TargetState = "complete" | "doing" | "end";

export interface Target {
  readonly state: TargetState;
  /** Heading, where the row has one. */
  readonly title?: string;
  readonly text: string;
  readonly value: number;
  readonly max: number;
  readonly gains: readonly (readonly [itemId: number, count: number])[];
  /** Whether a button leads the player to where the target is reached. */
  readonly hasWay?: boolean;
}

/** Children by the names that `TargetRow` of the screens gives them. */
export interface TargetLine {
  readonly parts: {
    readonly txt_title?: TextField;
    readonly txt_desc: TextField;
    readonly pro_bar: ProgressBar;
    readonly list_reward: List<BagGridItem>;
    readonly btn_go: KitPart;
  };
  readonly pages: { readonly state: Controller<TargetState> };
}

export function showTarget({ parts, pages }: TargetLine, target: Target): void {
  const { state, title = "", text, value, max, gains, hasWay = true } = target;
  const { txt_title, txt_desc, pro_bar, list_reward, btn_go } = parts;
  pages.state.selectedPage = state;
  if (txt_title) txt_title.text = title;
  txt_desc.text = text;
  pro_bar.max = max;
  pro_bar.value = value;
  bagInitCFG_1_Data(list_reward, gains);
  btn_go.visible = hasWay;
}

/** How long a finger that is on its way still means what it saw. */
export const ON_ITS_WAY_MS = 600;

/** What a list shows, and since when. */
interface Sight {
  readonly ids: readonly unknown[];
  readonly page: unknown;
  readonly since: number;
  /** A row was answered, and the list hasn't been drawn since. */
  readonly isAnswered?: boolean;
}
const sights = new WeakMap<Display, Sight>();

function forget(this: Display): void {
  sights.delete(this);
}

/**
 * News may put other rows in the places of a list, and a tap on its way isn't meant for them, so the list takes no
 * touches for a moment. To be called with the ids of the rows whenever they are drawn, and with their page where tabs
 * share the list.
 */
export function restForOthers(list: Display, ids: readonly unknown[], page?: unknown): void {
  const last = sights.get(list);
  const before = last?.page === page ? last : undefined;
  const since = before?.since ?? frames.time;
  sights.set(list, { ids, page, since });
  list.on("removed", forget, list);
  const changed = before?.ids.flatMap((id, i) => (id === ids[i] ? [] : i)) ?? [];
  if (!changed.length) return;
  for (const i of changed) {
    const place = list instanceof List ? list.rowAt(i) : list;
    // A finger that is already down was aimed at the row that stood there before.
    if (place) stage.touches.cancelTapsOn(place);
  }
  const seenMs = frames.time - since;
  // The list rests no longer than its last rows were seen: nobody can have aimed at them before.
  if (seenMs > 0) root.deafen(list, Math.min(ON_ITS_WAY_MS, seenMs));
}

/**
 * To be called when the player answers a row of such a list: he expects the others to move up, but not after further taps
 * on a slow connection. `isSent` is false where the same answer is still on its way.
 */
export function expectNext(row: Display, isSent = true): void {
  const list = row.parent ?? row;
  const sight = sights.get(list);
  if (!sight) return;
  const isExpected = isSent && !sight.isAnswered;
  sights.set(list, { ...sight, isAnswered: true, since: isExpected ? frames.time + ON_ITS_WAY_MS : 0 });
}

const order: readonly TargetState[] = ["complete", "doing", "end"];

/** Sorts targets into a new list: what can be claimed first, what was claimed last, each by its row in the table. */
export function inTargetOrder<T>(
  list: readonly T[],
  stateOf: (one: T) => TargetState,
  idOf: (one: T) => number,
): T[] {
  const rank = (one: T) => order.indexOf(stateOf(one));
  return [...list].sort((a, b) => rank(a) - rank(b) || idOf(a) - idOf(b));
}
