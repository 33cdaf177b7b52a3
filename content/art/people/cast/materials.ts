// Cloths, hair and skins of people, besides the materials of the town.
import { type Ramp, ramps } from "../../look";

export const cloths = {
  ...ramps,
  hemp: ["#f6e8c6", "#d8bf90", "#a98a5c", "#634a2c"],
  indigo: ["#9db4d0", "#4a6690", "#2e4367", "#18253d"],
  tea: ["#dce6b4", "#93a95e", "#5f7a3e", "#33471f"],
  moon: ["#ffffff", "#e6edf0", "#b3c3cc", "#667a88"],
  lilac: ["#f7ecfd", "#cfaee2", "#9468b4", "#4f3069"],
  ebony: ["#8b8394", "#453e4e", "#2a2531", "#141019"],
  celadon: ["#eefaf0", "#a9d6c0", "#6aa893", "#2f6a5c"],
  wine: ["#ff9a7c", "#c23440", "#861a30", "#470c1c"],
  midnight: ["#93a4e0", "#39478f", "#222c62", "#0f1536"],
  saffron: ["#ffe6a0", "#f0a83a", "#c06f1c", "#6e3a0c"],
  fur: ["#e9cfa6", "#b98a58", "#7c5230", "#43291a"],
  snow: ["#ffffff", "#e3e8ee", "#a9b4c4", "#5c6a7e"],
} as const satisfies Record<string, Ramp>;
export type Cloth = keyof typeof cloths;

export const hairs = {
  black: ["#7a5f6a", "#3c2a33", "#241820", "#140c12"],
  brown: ["#a3714f", "#5d3a28", "#3a2219", "#22130f"],
  grey: ["#cfc9cc", "#8c8488", "#5d555c", "#332c33"],
  white: ["#ffffff", "#e4e2e0", "#b9b4b4", "#7d7778"],
  red: ["#ffb37a", "#c65a2a", "#862f16", "#4a160c"],
} as const satisfies Record<string, Ramp>;

export const skins = {
  pale: ["#fff0e0", "#fbdcc0", "#e8ad8a", "#9c5a41"],
  fair: ["#fff3e8", "#fde3cf", "#efbda3", "#a9694f"],
  warm: ["#ffead6", "#f8d0ae", "#e0a37e", "#96593f"],
  tan: ["#fbdcb9", "#edba8e", "#cc8a62", "#7f4a30"],
  ruddy: ["#ffe0c8", "#f0b48e", "#cf8462", "#84442f"],
} as const satisfies Record<string, Ramp>;
