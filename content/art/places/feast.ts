// Feasts in the yard under the full moon: pictures for a single feast, for invitations, and for what can be hosted.
import {
  across,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  shape,
  solid,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { change, describe } from "../people/cast/describe";
import { players } from "../people/cast/players";
import { points, tube } from "../people/curves";
import { figure } from "../people/figure";
import { bust } from "../people/portrait";
import { characterOf } from "../pictures/cast";
import { dust, H, lanternBig, W } from "./common";

const { gold, cinnabar, wood, rose, jade, plum, sky } = ramps;
const inked = (body: string, width = 2.2) => `<g filter="url(#ink-${width})">${body}</g>`;

// --- the yard ---

const roof = (x: number, y: number, w: number, h: number, colour: string) =>
  shape(
    `M${x - w / 2 - 26} ${y + h}Q${x - w * 0.36} ${y + h * 0.62} ${x - w * 0.3} ${y}H${x + w * 0.3}Q${x + w * 0.36} ${y + h * 0.62} ${x + w / 2 + 26} ${y + h}L${x + w / 2 + 20} ${y + h + 8}H${x - w / 2 - 20}z`,
    colour,
  ) + line(`M${x - w * 0.33} ${y - 1}H${x + w * 0.33}`, mix(colour, "#8fb0ff", 0.3), 5);

/** Paper windows with light behind them. */
const wall = (x: number, y: number, w: number, h: number) => {
  const frame = "#5a2630";
  const panes = Array.from({ length: Math.floor(w / 62) }, (_, i) => {
    const left = x - w / 2 + 8 + i * 62;
    return (
      box(left, y + 12, 50, h - 24, 2, down("#f7c468", "#d9763a"), `stroke="${frame}" stroke-width="4"`) +
      line(
        `M${left + 12} ${y + 12}v${h - 24}M${left + 25} ${y + 12}v${h - 24}M${left + 38} ${y + 12}v${h - 24}`,
        frame,
        3,
      ) +
      line(`M${left} ${y + 36}h50M${left} ${y + h - 34}h50`, frame, 3)
    );
  });
  return box(x - w / 2, y, w, h, 0, "#3a1c3c") + panes.join("");
};

const houses = () =>
  wall(130, 330, 280, 90) +
  wall(640, 322, 260, 98) +
  roof(120, 262, 300, 66, "#1d2258") +
  roof(640, 250, 290, 70, "#1d2258") +
  roof(110, 200, 170, 44, "#232a68") +
  roof(662, 190, 150, 44, "#232a68");

const stars = () => {
  const roll = dice("feast stars");
  return Array.from({ length: 46 }, () =>
    disc(roll() * W, 95 + roll() * 230, 0.8 + roll() * 1.5, "#dfe6ff", `opacity="${0.3 + roll() * 0.6}"`),
  ).join("");
};

const moon = () =>
  disc(375, 250, 330, glow("#fff3c4b0", "#f2b56a40@50", "#f2b56a00")) +
  put(
    "translate(375 208) scale(.76) translate(-375 -250)",
    disc(375, 250, 178, lit("#fffef2", "#fff0bd@50", "#f7cf7c"), 'stroke="#fff9dc" stroke-width="3"'),
    oval(318, 196, 34, 24, "#f3d58e", 'opacity=".5"'),
    oval(452, 300, 44, 30, "#eebf6c", 'opacity=".4"'),
    oval(420, 170, 20, 14, "#f3d58e", 'opacity=".5"'),
  );

/** Flagstones run to where the moon stands. */
const flagstones = () => {
  const rows = [0, 22, 50, 86, 132, 190, 262, 350, 456, 582, 730, 900, 1092].map((d) => 420 + d);
  const at = (column: number, y: number) => (375 + column * (y - 210) * 0.42).toFixed(0);
  const joints = rows.map((y, i) => {
    const next = rows[i + 1] ?? 1720;
    const columns = Array.from({ length: 15 }, (_, j) => j - 7 + (i % 2) / 2);
    return `M0 ${y}H750${columns.map((c) => `M${at(c, y)} ${y}L${at(c, next)} ${next}`).join("")}`;
  });
  return line(joints.join(""), "#5a2630", 2.4, 'opacity=".42"');
};

const yard = () =>
  box(0, 0, W, 440, 0, down("#0d1440", "#232a78@45", "#6a3f86")) +
  stars() +
  moon() +
  houses() +
  box(0, 412, W, H - 412, 0, down("#c9784a", "#8f4a38@30", "#4a2032")) +
  flagstones() +
  box(0, 412, W, 60, 0, down("#1a0a2ca0", "#1a0a2c00"));

const sideLights = () =>
  [118, 632].map((x) => oval(x, 800, 190, 460, glow("#ffb86a66", "#ffa24a2a@60", "#ffa24a00"))).join("");
const dimEdges = () =>
  box(-120, 412, 240, H - 412, 0, across("#2a103078@50", "#2a103000")) +
  box(W - 120, 412, 240, H - 412, 0, across("#2a103000", "#2a103078"));
const lanternRow = (y: number) =>
  [18, 104, 190, 560, 646, 732].map((x) => lanternBig(x, y, 0.42, 4)).join("");

const petals = () => {
  const roll = dice("feast petals");
  return Array.from({ length: 40 }, () =>
    put(
      `translate(${230 + roll() * 290} ${420 + roll() * 800}) rotate(${roll() * 360}) scale(${0.7 + roll() * 0.7})`,
      shape("M0 -7Q7 0 0 7Q-6 0 0 -7z", roll() > 0.4 ? "#ffd0c8" : "#ffe7a0"),
    ),
  ).join("");
};

// --- the feast itself ---

/** The carpet, with a wreath where somebody dances. */
const carpet = (wreath: number) => {
  const cloth = "M292 400H458L555 1624H195z";
  const petal = (_: unknown, i: number) =>
    put(`rotate(${i * 30})`, shape("M0 -92Q16 -66 0 -44Q-16 -66 0 -92z", gold[1], 'opacity=".55"'));
  return (
    shape(cloth, "#3a0a10", `opacity=".5" ${blur(8)} transform="translate(12 8)"`) +
    shape(cloth, down("#e0573c", "#b42c22@30", "#7a1519"), `stroke="${gold[2]}" stroke-width="6"`) +
    line("M304 404L213 1620M446 404L537 1620", gold[1], 2.4, 'opacity=".8"') +
    put(
      `translate(375 ${wreath}) scale(1 .42)`,
      disc(0, 0, 118, "none", `stroke="${gold[1]}" stroke-width="7" opacity=".75"`),
      disc(0, 0, 96, "#8f1b1c", 'opacity=".6"'),
      ...Array.from({ length: 12 }, petal),
    )
  );
};

const dais = () =>
  shape("M196 424L214 392H536L554 424z", lit("#e9a86a", "#a8623a"), edge(2.4)) +
  box(194, 422, 362, 20, 3, lit(wood[0], wood[2]), edge(2.4)) +
  box(170, 440, 410, 16, 3, lit(wood[0], wood[2]), edge(2.4)) +
  line("M198 426H552M174 444H576", gold[1], 2.4);

/** A carpet between two rows of seats, the host's dais before the moon. */
export const feast = () =>
  yard() +
  oval(375, 640, 330, 330, glow("#ffd58a90", "#ffb45a30@60", "#ffb45a00")) +
  sideLights() +
  carpet(850) +
  dimEdges() +
  petals() +
  dais() +
  [214, 536].map((x) => line(`M${x} 90V150`, "#2b120e", 3) + lanternBig(x, 124, 0.66, 20)).join("") +
  lanternRow(330) +
  dust("feast", 120, 380, 520, 800, 46);

// --- who dances ---

const danceDress = change(players.woman, {
  headdress: "twinBuns",
  robe: "cinnabar",
  trim: "gold",
  under: "rose",
  belt: "jade",
  weave: "blossom",
  wears: [],
  sleeve: "wide",
  lead: "greeting",
  near: "greeting",
  lean: -8,
  face: { eyes: "down", mouth: "lipsmile", blush: 0.8, tilt: 10 },
});

/** Long silk that draws circles in the air. */
const silk = (through: string, widths: readonly number[]) =>
  solid(tube(points(through), widths), ["#fff6e4", "#ffc7b0", "#e8776a", rose[3]], 2);

export const dancerSize = { width: 320, height: 400 } as const;
/** The dancer, in a picture of her own, so that she can sway. */
export const dancer = () =>
  oval(164, 376, 104, 16, "#3a0a10", `opacity=".6" ${blur(5)}`) +
  put(
    "translate(160 136) scale(.56)",
    silk("-112,4 -176,-76 -110,-176 30,-200 160,-150 196,-60", [6, 13, 17, 17, 13, 3]),
    inked(figure(describe(danceDress, "merchant", 5)), 2.6),
    silk("114,8 176,70 150,160 40,214 -60,226 -130,290", [6, 13, 17, 17, 12, 3]),
  );

// --- where one is invited ---

/** Guests around one table, the host before the moon. */
const roundTable = (y: number) => {
  const behind = ["hero_2004", "noble_3002", "player_1", "noble_3004", "hero_2010"].map((name, i) => {
    const [person] = characterOf(name).people;
    const aside = i - 2;
    const place = `translate(${375 + aside * 126} ${y - 116 + aside ** 2 * 8}) scale(${0.72 - Math.abs(aside) * 0.03})`;
    return person ? inked(put(place, bust(person)), 2.6) : "";
  });
  const dish = (x: number, dy: number, name: MotifName, ramp: Ramp, scale = 1) =>
    oval(x + 8, y + dy + 10, 62, 17, "#3a0a10", `opacity=".35" ${blur(4)}`) +
    oval(x, y + dy + 4, 58, 17, lit("#fffaf0", "#ecdcc4@55", "#b89a80"), edge(2.2)) +
    oval(x, y + dy + 2, 44, 11, "#d9c2a6") +
    put(`translate(${x - 50 * scale} ${y + dy - 80 * scale}) scale(${scale})`, inked(motifs[name](ramp), 2));
  const [outer, inner] = [2, 0, 4, 1, 3].reduce<[string, string]>(
    ([back, front], i) => (Math.abs(i - 2) > 1 ? [back + behind[i], front] : [back, behind[i] + front]),
    ["", ""],
  );
  return (
    oval(375, y + 250, 360, 60, "#1a0508", `opacity=".55" ${blur(12)}`) +
    clipped("guests", `<rect x="0" y="0" width="${W}" height="${y + 62}"/>`, outer, inner) +
    shape(
      `M24 ${y + 66}Q34 ${y + 196} 92 ${y + 238}Q375 ${y + 306} 658 ${y + 238}Q716 ${y + 196} 726 ${y + 66}z`,
      lit("#e8583e", "#b32a22@45", "#5d0f14"),
      edge(3),
    ) +
    line(`M88 ${y + 226}Q375 ${y + 294} 662 ${y + 226}`, gold[1], 6) +
    oval(375, y + 66, 352, 92, lit("#f0b070", "#b8683a@50", "#7a3a22"), edge(3.4)) +
    oval(375, y + 60, 328, 80, lit("#e89a58", "#a85a34"), `stroke="${gold[1]}" stroke-width="3"`) +
    dish(170, 70, "fish", sky) +
    dish(280, 112, "jar", jade) +
    dish(386, 76, "meat", cinnabar, 1.1) +
    dish(492, 116, "teapot", rose) +
    dish(590, 70, "cake", gold)
  );
};

export const feastHall = () =>
  yard() +
  lanternRow(330) +
  sideLights() +
  carpet(1046) +
  oval(375, 620, 400, 300, glow("#ffd58aa0", "#ffb45a40@60", "#ffb45a00")) +
  roundTable(480) +
  put("translate(215 675)", dancer()) +
  dimEdges() +
  [214, 536].map((x) => line(`M${x} 90V150`, "#2b120e", 3) + lanternBig(x, 124, 0.66, 20)).join("") +
  dust("feast hall", 60, 360, 620, 900, 50);

// --- what can be hosted ---

interface Setting {
  sky: readonly [string, string];
  cloth: Ramp;
  guests: readonly string[];
}

const settings: Record<string, Setting> = {
  1001: { sky: ["#3b2a6a", "#d9764a"], cloth: jade, guests: ["player_1", "noble_3001"] },
  1002: { sky: ["#141b52", "#7a4a9a"], cloth: cinnabar, guests: ["hero_2010", "hero_2004", "hero_2005"] },
  1003: {
    sky: ["#2a1a4a", "#c8442a"],
    cloth: gold,
    guests: ["hero_2002", "hero_2003", "noble_3004", "hero_2001"],
  },
  1004: {
    sky: ["#12405a", "#5fb0a8"],
    cloth: sky,
    guests: ["hero_2009", "noble_3008", "noble_3007", "hero_5021"],
  },
  1005: { sky: ["#5a2a5e", "#f0a08a"], cloth: rose, guests: ["noble_3003", "player_1"] },
  1006: { sky: ["#1f3f6c", "#f2a878"], cloth: plum, guests: ["hero_2003", "player_2", "hero_2008"] },
  1007: { sky: ["#232a78", "#f2a04a"], cloth: cinnabar, guests: ["hero_2006", "player_1", "hero_2013"] },
};

export const cardSize = { width: 690, height: 216 } as const;

/** A feast of one kind, seen over its table. */
export function feastCard(name: string): string | undefined {
  const setting = settings[name];
  if (!setting) return undefined;
  const { width: w, height: h } = cardSize;
  const { guests, cloth } = setting;
  const people = guests.map((guest, i) => {
    const [person] = characterOf(guest).people;
    return person
      ? inked(put(`translate(${w - 74 - (guests.length - 1 - i) * 96} 98) scale(.56)`, bust(person)))
      : "";
  });
  const left = w - 74 - (guests.length - 1) * 96 - 78;
  return clipped(
    `card${name}`,
    `<rect x="0" y="0" width="${w}" height="${h}" rx="16"/>`,
    box(0, 0, w, h, 0, across(setting.sky[0], setting.sky[1])),
    disc(w - 190, 84, 190, glow("#fff3c4c0", "#ffd08a40@55", "#ffd08a00")),
    disc(w - 190, 76, 66, lit("#fffef2", "#ffe9a8"), 'opacity=".75"'),
    [w - 330, w - 24].map((x) => lanternBig(x, -6, 0.5, 12)).join(""),
    ...people,
    box(left, 156, w - left + 20, 14, 4, lit(wood[0], wood[1], wood[2]), edge(2.2)),
    shape(
      `M${left + 8} 170H${w + 30}V${h + 10}H${left + 8}z`,
      lit(cloth[1], `${cloth[2]}@55`, cloth[3]),
      edge(2.2),
    ),
    box(0, 0, w * 0.62, h, 0, across("#1a0a18d8", "#1a0a18a0@60", "#1a0a1800")),
    dust(`card${name}`, 260, 10, 400, 130, 10),
  );
}
