import { down, edge, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { part } from "../../art/parts";
import { make, type Part } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";

const { gold, cinnabar, rose } = ramps;

/** The title over the gains of many journeys, in place of the usual one. */
const spoils = make(
  460,
  110,
  shape("M30 24H430L410 58L430 92H30L50 58z", lit(gold[0], gold[1], gold[2]), edge(2)) +
    shape("M40 31H420L403 58L420 85H40L57 58z", down(cinnabar[1], cinnabar[2], cinnabar[3])) +
    serif("遊歷所得", 230, 74, 46, down("#fffbe0", "#ffe08a@55", "#f7b23c"), "#7a1d12", 8),
);

const chest = (number: number): Part => part(`chest${number}`) ?? spoils;

export default {
  YL_BT_youli: spoils,
  YL_BX_tong1: chest(1),
  YL_BX_ying1: chest(2),
  YL_BX_jin1: chest(3),
  signMeet: make(96, 96, put("scale(.89) translate(4 4)", motifs.lady(rose))),
  signGift: make(96, 96, put("scale(.89) translate(4 4)", motifs.gift(cinnabar))),
};
