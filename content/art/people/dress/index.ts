import * as civil from "./civil";
import type { Dress } from "./Dress";
import * as martial from "./martial";
import * as working from "./working";

/** What people wear between neck and hem, by name. */
export const dresses = { ...civil, ...martial, ...working } satisfies Record<string, Dress>;
export type DressName = keyof typeof dresses;
