import { blur, disc, glow, oval, put } from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { inked } from "../volume";
import type { Picture } from "./Picture";
import { sheet } from "./sheet";

const { clay, gold, jade, cinnabar, paper, sky, wood } = ramps;

/** What captives are given, by the names of `CPrisonEvent.picture1`. */
const gifts = {
  gift_wine: ["jar", clay],
  gift_cake: ["cake", gold],
  gift_noodles: ["bowl", cinnabar],
  gift_robe: ["robe", sky],
  gift_quilt: ["cotton", paper],
  gift_tea: ["teapot", jade],
  gift_book: ["books", sky],
  gift_letter: ["brush", wood],
  gift_herbs: ["herb", jade],
  gift_flute: ["flute", wood],
} as const satisfies Record<string, readonly [MotifName, Ramp]>;

export function giftPicture(name: string): Picture | undefined {
  const [motif, ramp] = gifts[name as keyof typeof gifts] ?? [];
  if (!motif || !ramp) return undefined;
  return sheet(
    200,
    200,
    disc(100, 96, 96, glow("#fff2c0", "#ffe08a00")) +
      oval(104, 172, 62, 11, "#3a1c12", `opacity=".3" ${blur(4)}`) +
      put("translate(22 16) scale(1.56)", inked(motifs[motif](ramp))),
  );
}
