// What lies over the estate while the player builds: the table, its cards, and the buttons above roofs.
import { begonia, blur, box, clipped, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { make, type PartTable } from "./Part";

const { gold, jade, plum, sky, cinnabar, paper, clay, night, rose, wood, silver, stone } = ramps;

/** A tab on the edge of the table; the open one is of paper. */
const flap = (isOpen: boolean) =>
  make(
    150,
    62,
    shape(
      "M4 60V22Q4 4 22 4H128Q146 4 146 22V60z",
      isOpen ? lit(gold[0], gold[1], gold[2]) : lit(gold[2], "#8a5a2a", gold[3]),
      `stroke="${gold[3]}" stroke-width="1.3"`,
    ) +
      shape(
        "M8 62V23Q8 8 23 8H127Q142 8 142 23V62z",
        isOpen ? down("#fffdf2", "#f6e2b4") : down("#5a3020", "#32160e"),
      ),
    [40, 30, 40, 10],
  );

const cards = {
  plain: { rim: paper, sky: ["#8fcbe0", "#e3f2dc"], hill: ["#8fb653", "#b9d277"], ground: paper },
  chosen: { rim: gold, sky: ["#8fcbe0", "#e3f2dc"], hill: ["#8fb653", "#b9d277"], ground: paper },
  locked: { rim: stone, sky: ["#8b98a0", "#a9b3b4"], hill: ["#77807c", "#8d9690"], ground: stone },
} as const;

/** Sky and a hill for a house, and paper for its name and price. */
function houseCard(kind: keyof typeof cards) {
  const [w, h] = [168, 268];
  const { rim, sky: air, hill, ground } = cards[kind];
  return make(
    w,
    h,
    (kind === "chosen" ? box(2, 2, w - 4, h - 6, 20, "#ffe27a", `opacity=".9" ${blur(5)}`) : "") +
      box(8, 12, w - 16, h - 18, 14, "#0d0402", `opacity=".5" ${blur(3)}`) +
      box(6, 6, w - 12, h - 16, 14, lit(rim[0], rim[1], rim[2]), `stroke="${rim[3]}" stroke-width="1.4"`) +
      box(11, 11, w - 22, h - 26, 10, down(ground[0], ground[1])) +
      clipped(
        `houseCard${kind}`,
        box(11, 11, w - 22, 152, 10, "#000"),
        box(11, 11, w - 22, 152, 0, down(air[0], air[1])),
        oval(w / 2, 158, 108, 44, hill[0]),
        oval(w / 2 - 20, 150, 60, 20, hill[1]),
      ) +
      box(11, 161, w - 22, 2.5, 0, rim[2]),
  );
}

/** The back of a card, with texts. */
const houseCardBack = () =>
  make(
    168,
    268,
    box(8, 12, 152, 250, 14, "#0d0402", `opacity=".5" ${blur(3)}`) +
      box(6, 6, 156, 252, 14, lit(paper[0], paper[1], paper[2]), `stroke="${paper[3]}" stroke-width="1.4"`) +
      box(11, 11, 146, 242, 10, down("#fffaf0", "#f6e6c0")) +
      box(16, 16, 136, 232, 7, "none", `stroke="${paper[3]}" stroke-width="1" opacity=".5"`),
  );

const doneSeal = () =>
  make(
    140,
    44,
    box(2, 4, 136, 38, 19, jade[3]) +
      box(2, 1, 136, 38, 19, lit(jade[0], jade[1], jade[2])) +
      line("M16 20L24 28L38 12", "#fff", 6),
    [50, 20, 24, 20],
  );

/** A round button over the map; its sign is drawn around 0 for a button of 72. */
function roundSign(ramp: Ramp, sign: string, size: number) {
  const c = size / 2;
  return make(
    size,
    size,
    disc(c, c + 5, c - 6, "#1c0c08", `opacity=".45" ${blur(2.5)}`) +
      disc(c, c + 2, c - 5, gold[3]) +
      disc(c, c - 2, c - 5, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.2"`) +
      disc(c, c - 2, c - 10, lit(ramp[1], ramp[2], ramp[3])) +
      oval(c - 4, c - 14, c * 0.55, c * 0.32, glow("#ffffff90", "#ffffff00")) +
      put(
        `translate(${c} ${c - 2}) scale(${size / 72})`,
        line(sign, "#1c0c08", 10, 'opacity=".35" transform="translate(1 2)"'),
        line(sign, "#fff6dc", 7.5),
      ),
  );
}

/** The seat of a large button over the map. */
function greatSeat(ground: Ramp, name: MotifName, ramp: Ramp) {
  const size = 116;
  return make(
    size,
    size,
    disc(58, 63, 45, "#1c0c08", `opacity=".45" ${blur(3)}`) +
      disc(58, 60, 46, gold[3]) +
      disc(58, 56, 46, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.2"`) +
      disc(58, 56, 40.5, lit(ground[1], ground[2], ground[3])) +
      oval(50, 40, 30, 22, glow(`${ground[0]}a0`, `${ground[0]}00`)) +
      disc(58, 56, 37.5, "none", `stroke="${gold[1]}" stroke-width="1" opacity=".5"`) +
      put("translate(21 16) scale(.75)", `<g filter="url(#ink-3-2b120e)">${motifs[name](ramp)}</g>`),
  );
}

/** The board that hangs over the edge of the table and names what lies on it. */
function nameBoard() {
  const [w, h] = [300, 76];
  return make(
    w,
    h,
    put("translate(0 6)", shape(begonia(10, 6, w - 20, h - 20, 13), "#0d0402", `opacity=".55" ${blur(4)}`)) +
      shape(
        begonia(7, 4, w - 14, h - 16, 13),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.3"`,
      ) +
      shape(begonia(11, 8, w - 22, h - 24, 12), down("#c8402e", "#9c231e@50", "#6a1414")) +
      shape(
        begonia(15.5, 12.5, w - 31, h - 33, 10),
        "none",
        `stroke="${gold[1]}" stroke-width="1.2" opacity=".7"`,
      ),
    [60, 26, 60, 30],
  );
}

/** A sheet of paper on the table, for texts. */
const tableSheet = () =>
  make(
    120,
    100,
    box(6, 9, 108, 86, 10, "#0d0402", `opacity=".5" ${blur(3)}`) +
      box(
        4,
        4,
        112,
        88,
        10,
        down("#fffaf0", "#fbeecb@60", "#f1ddb0"),
        `stroke="${paper[3]}" stroke-width="1.6"`,
      ) +
      box(8.5, 8.5, 103, 79, 7, "none", `stroke="${paper[3]}" stroke-width="1" opacity=".45"`),
    26,
  );

/** A plaque for the income, the most important number. */
const incomePlate = () =>
  make(
    230,
    54,
    shape(
      begonia(4, 3, 222, 44, 9),
      lit(gold[0], gold[1], gold[2]),
      `stroke="${gold[3]}" stroke-width="1.2"`,
    ) +
      shape(begonia(7, 6, 216, 38, 8), down("#7d2a1d", "#4f1812", "#3a100c")) +
      oval(60, 25, 70, 22, glow("#ffb86a66", "#ffb86a00")) +
      shape(begonia(10, 9, 210, 32, 7), "none", `stroke="${gold[2]}" stroke-width="1" opacity=".6"`),
    [34, 18, 34, 20],
  );

/** A seat for somebody who runs the shop. */
const chair = (isOpen: boolean) =>
  make(
    92,
    92,
    disc(46, 49, 41, "#0d0402", 'opacity=".5"') +
      disc(46, 46, 41, lit(gold[2], "#8a5a2a", gold[3]), `stroke="${wood[3]}" stroke-width="1.6"`) +
      disc(46, 46, 36, lit("#5a3020", "#2a110b")) +
      disc(46, 46, 31, "none", `stroke="${gold[2]}" stroke-width="2" stroke-dasharray="7 6" opacity=".8"`) +
      (isOpen
        ? line("M46 33V59M33 46H59", gold[1], 6)
        : put("translate(24 22) scale(.44)", `<g opacity=".85">${motifs.key(silver)}</g>`)),
  );

/** The rim around the person in a seat. */
const chairRim = () =>
  make(
    92,
    92,
    disc(46, 46, 41, "none", `stroke="${gold[3]}" stroke-width="8"`) +
      disc(46, 46, 41, "none", `stroke="${gold[1]}" stroke-width="5"`) +
      disc(46, 46, 42.5, "none", `stroke="${gold[0]}" stroke-width="1.2"`),
  );

export const estateParts: PartTable = {
  flap: () => flap(false),
  flapOn: () => flap(true),
  nameBoard,
  tableSheet,
  incomePlate,
  chair: () => chair(true),
  chairRim,
  chairLocked: () => chair(false),
  houseCard: () => houseCard("plain"),
  houseCardOn: () => houseCard("chosen"),
  houseCardLocked: () => houseCard("locked"),
  houseCardBack,
  doneSeal,
  placeOk: () => roundSign(jade, "M-13 1L-4 11L14 -10", 92),
  placeNo: () => roundSign(cinnabar, "M-10 -10L10 10M10 -10L-10 10", 72),
  placeFlip: () => roundSign(night, "M-12 -6H10L4 -13M12 7H-10L-4 14", 72),
  seatTrade: () => greatSeat(sky, "ship", clay),
  seatHome: () => greatSeat(plum, "house", jade),
  seatBuild: () => greatSeat(jade, "hammer", silver),
  seatBuildOn: () => greatSeat(cinnabar, "hammer", silver),
  seatHeroes: () => greatSeat(night, "person", jade),
  seatManor: () => greatSeat(jade, "pagoda", gold),
  seatLike: () => greatSeat(rose, "peony", rose),
  seatTrouble: () => greatSeat(cinnabar, "firecracker", cinnabar),
  seatProfit: () => greatSeat(cinnabar, "ingots", gold),
  seatVisitors: () => greatSeat(plum, "lady", rose),
};
