import { disc, round, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { titleGlow, titlePicture } from "./titlePicture";

/** How busy a server is. */
const lamp = (material: Material) => {
  const [light, main, deep, dark] = ramps[material];
  return make(28, 28, disc(14, 14, 11, round(light, main, deep), `stroke="${dark}" stroke-width="2"`));
};

/** A leaf that drifts down from the tree. */
const leaf = (light: string, deep: string) =>
  make(
    34,
    30,
    shape("M3 27C1 12 12 2 31 3C32 18 22 29 8 26z", round(light, deep)) +
      shape("M3 28Q14 20 24 9L25 10Q16 22 4 29z", deep),
  );

const newMark =
  shape("M2 3H58L50 18L58 33H2z", ramps.cinnabar[1], `stroke="${ramps.cinnabar[3]}" stroke-width="2"`) +
  `<text x="25" y="26" font-size="22" font-weight="700" text-anchor="middle" fill="#fff6dc">新</text>`;

export default {
  gameTitle: titlePicture,
  titleGlow,
  leafRed: leaf("#f2a13c", "#c9512a"),
  leafGold: leaf("#ffe08a", "#e8943a"),
  serverState1: lamp("leaf"),
  serverState2: lamp("cinnabar"),
  serverState4: lamp("stone"),
  newServer: make(60, 36, newMark),
};
