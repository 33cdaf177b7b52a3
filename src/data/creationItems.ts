import { pairIn } from "./lists";
import { CBeauty, CGuest } from "./tables";

// The hero or confidant that an item brings: the first whose row names it.

export const heroOfItem = (itemId: number): number | undefined => whoseItem(CGuest, itemId);
export const confidantOfItem = (itemId: number): number | undefined => whoseItem(CBeauty, itemId);

const whoseItem = ({ hash }: typeof CGuest | typeof CBeauty, itemId: number) =>
  hash.values.find(({ creatItem }) => pairIn(creatItem)[0] === itemId)?.id;
