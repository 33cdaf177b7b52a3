import type { Component } from "../../platform/kit/Component";
import type { Controller } from "../../platform/kit/Controller";
import { root } from "../../platform/kit/Root";
import type { Transition } from "../../platform/kit/Transition";
import { bagInitCFG_1_Data } from "../items/cells";
import { tipOf } from "../tips/tipOf";
import type { SlotState } from "./showLevel";

/** A button that is drawn as a `Chest`. */
interface ChestButton {
  title: string;
  readonly pages: { readonly state: Controller<SlotState> };
  readonly parts: {
    readonly comp_chest: { readonly pages: { readonly lid: Controller<"closed" | "open"> } };
  };
  getTransition(name: string): Transition | null;
}

export function showChest(chest: ChestButton, points: number, state: SlotState): void {
  chest.title = String(points);
  chest.pages.state.selectedPage = state;
  chest.parts.comp_chest.pages.lid.selectedPage = state === "had" ? "open" : "closed";
  chest.getTransition("t0")?.playWhile(state === "ready");
}

/** The width of a cell, with the gap to the next one. */
const CELL = 92;

/** Tells over a chest what it holds, until the next touch. */
export function showContent(
  chest: Component,
  gains: readonly (readonly [itemId: number, count: number])[],
): void {
  const tip = tipOf("Tips/gainsTip");
  const { list } = tip.parts;
  bagInitCFG_1_Data(list, gains);
  tip.width = tip.designWidth + (gains.length - 1) * CELL;
  root.popups.show(tip, chest, "above");
  const { x, width } = chest.rectToStage();
  tip.x = Math.max(0, Math.min(x + (width - tip.width) / 2, root.width - tip.width));
}
