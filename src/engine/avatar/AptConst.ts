import { ActConst } from "./ActConst";

/** Where an effect lies: before or behind the body. */
export const AptConst = {
  layer_body_top: "body_top",
  layer_body_bottom: "body_bottom",
} as const;

type Order = readonly string[];

/** The kinds of body parts from front to back, for each direction. */
const usual: readonly Order[] = [
  ["wgid", "mid", "wid"],
  ["wgid", "wid", "mid"],
  ["wid", "wgid", "mid"],
  ["wid", "mid", "wgid"],
  ["wid", "mid", "wgid"],
  ["mid", "wgid", "wid"],
  ["wgid", "mid", "wid"],
  ["wgid", "mid", "wid"],
];
const armed: Order = ["wid", "mid", "wgid"];
const special: Record<string, readonly Order[]> = {
  [ActConst.Attack]: usual.map((order, dir) => (dir === 2 ? armed : order)),
  [ActConst.Dealth]: usual.map(() => armed),
};

export const partOrder = (act: string, dir: number): Order => (special[act] ?? usual)[dir] ?? [];
