import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import type { BagGridItem } from "../items/BagGridItem";
import { putGridItem } from "../items/cells";

/** Still to come, to be claimed, or had. */
export type SlotState = "waits" | "ready" | "had";

export interface SlotGain {
  readonly gain: readonly [itemId: number, count: number];
  readonly state: SlotState;
  /** Only for those who paid, and the player hasn't: nothing to claim yet. */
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

/** Without a gain the slot is away. While it can be claimed its tap does that, else the item tells what it is. */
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

/** The free gain first, then those that are paid for. */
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
