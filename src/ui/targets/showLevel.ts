import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import type { BagGridItem } from "../items/BagGridItem";
import { putGridItem } from "../items/cells";

/** Whether a gain is still to come, can be claimed, or was claimed. */
export type SlotState = "waits" | "ready" | "had";

export interface SlotGain {
  readonly gain: readonly [itemId: number, count: number];
  readonly state: SlotState;
  /** Only those who have paid get this, and the player hasn't: there is nothing to claim yet. */
  readonly isLocked?: boolean;
}

/** An item "UILibNew/gainSlot". */
export interface Slot {
  visible: boolean;
  readonly parts: { readonly item: BagGridItem; readonly img_lock: KitPart };
  getController(name: "state"): Controller | null;
}

/** Children by the names that `LadderRow` of the screens gives them. */
interface LevelLine {
  readonly parts: {
    readonly txt_level: TextField;
    readonly item_0: Slot;
    readonly item_1: Slot;
    readonly item_2: Slot;
  };
  readonly pages: { readonly level: Controller<"ahead" | "reached"> };
}

/** Fills a slot, or hides it without a gain. A tap claims the gain if that can be done, else it explains the item. */
export function showSlot(slot: Slot, content: SlotGain | undefined): void {
  slot.visible = !!content;
  if (!content) return;
  const { gain, state, isLocked = false } = content;
  const { item, img_lock } = slot.parts;
  const shown = isLocked && state === "ready" ? "waits" : state;
  const look = slot.getController("state");
  if (look) look.selectedPage = shown;
  putGridItem(item, gain);
  item.isShowTips = shown !== "ready";
  img_lock.visible = isLocked;
}

/** Fills a `LadderRow`: the free gain stands first, then those that are paid for. */
export function showLevel(
  { parts, pages }: LevelLine,
  level: number,
  isReached: boolean,
  gains: readonly (SlotGain | undefined)[],
): void {
  parts.txt_level.text = `${level}`;
  pages.level.selectedPage = isReached ? "reached" : "ahead";
  [parts.item_0, parts.item_1, parts.item_2].forEach((slot, i) => {
    showSlot(slot, gains[i]);
  });
}
