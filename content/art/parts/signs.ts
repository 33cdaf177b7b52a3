// Signs of the round buttons beside a figure.
import { put } from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { tiger } from "../motifs/folk";
import { petHead } from "../pets";
import { inked } from "../volume";
import { make, type Part, type PartTable } from "./Part";

const { sky, rose, cinnabar, plum, silver } = ramps;

/** A thing as the sign of a button. */
export const sign = (name: MotifName, ramp: Ramp): Part =>
  make(96, 96, put("scale(.889) translate(4 4)", motifs[name](ramp)));

const about: Record<string, () => string> = {
  signDetails: () => motifs.scroll(sky),
  signTalent: () => motifs.lotus(rose),
  signBond: () => motifs.heart(cinnabar),
  signDress: () => motifs.robe(plum),
  signLook: () => motifs.mirror(silver),
  signBeast: () => inked(tiger()),
};

export const signs: PartTable = {
  ...Object.fromEntries(
    Object.entries(about).map(([name, draw]) => [
      name,
      () => make(96, 96, put("scale(.889) translate(4 4)", draw())),
    ]),
  ),
  /** A dog's head, for lists without any pets. */
  lostPet: () => make(260, 200, put("translate(130 98) scale(.8)", petHead("看家犬"))),
};
