// Pictures for the gate of the ruins: the signs of its buttons, and the box that the giant leaves behind.
import { disc, glow } from "../../art/draw";
import { ramps } from "../../art/look";
import { greatChest } from "../../art/parts/greatChest";
import { make } from "../../art/parts/Part";
import { sign } from "../../art/parts/signs";

const { cinnabar, jade } = ramps;

export const ruinPictures = {
  signShop: sign("shop", jade),
  signCall: sign("drum", cinnabar),
  greatChest: greatChest(false),
  greatChestOpen: greatChest(true),
  hoardGlow: make(700, 700, disc(350, 350, 340, glow("#fff6c0e0", "#ffd25a90@40", "#ff9a3a00"))),
};
