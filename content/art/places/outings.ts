// Where players go with a confidant: up to the blossoms by day, out on the lake by night.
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
  oval,
  put,
  round,
  shape,
} from "../draw";
import { ramps } from "../look";
import { facade, hills, moods } from "../scenes/layers";
import { dust, H, lanternBig, W } from "./common";
import { nightWater } from "./teaHouse";
import { lotus, lotusLeaf, waterLamp, wisteria } from "./waterside";

const { gold, wood, rose, cinnabar, leaf, clay, jade, night, paper } = ramps;

/** An old cherry whose crown fills a corner of the picture; (x, y) is its foot. */
function cherry(x: number, y: number, scale: number, seed: string): string {
  const roll = dice(seed);
  const tones = ["#ffe9ec", "#ffd3db", "#ffc0cc", "#f8a4b8"];
  const cloud = (cx: number, cy: number, r: number) =>
    oval(cx, cy, r * 1.2, r * 0.82, lit("#ffdfe5", "#f8aabb", "#d9708c")) +
    Array.from({ length: 46 }, (_, i) => {
      const [a, d] = [roll() * Math.PI * 2, Math.sqrt((i + 1) / 46) * r];
      const [x, y] = [cx + Math.cos(a) * d * 1.2, cy + Math.sin(a) * d * 0.82];
      // The light comes from above.
      const tone = tones[Math.min(3, Math.max(0, Math.floor(1.6 + ((y - cy) / r) * 1.8 + roll())))] ?? "";
      return disc(x, y, 6 + roll() * 8, tone);
    }).join("");
  const trunk =
    "M-26 0C-14 -70 -34 -130 -10 -196C0 -226 -4 -240 -20 -262L-4 -266C8 -250 20 -244 34 -270L48 -262C34 -226 18 -210 22 -170C28 -110 10 -60 34 0z";
  const crown = [
    [-150, -256, 62],
    [156, -250, 64],
    [-90, -316, 86],
    [96, -310, 90],
    [4, -372, 100],
    [6, -284, 74],
  ] as const;
  return put(
    `translate(${x} ${y}) scale(${scale})`,
    oval(30, 2, 120, 16, "#2a4a24", `opacity=".35" ${blur(5)}`),
    shape(trunk, lit(clay[1], clay[2], clay[3]), edge(2.6)),
    line("M-20 -258L-84 -300M44 -262L96 -300", clay[3], 12),
    `<g filter="url(#ink-1.6-8f3b55)">${crown.map(([a, b, r]) => cloud(a, b, r)).join("")}</g>`,
  );
}

export const grassTuft = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    line("M0 0Q-3 -14 -10 -20M0 0Q0 -16 1 -26M0 0Q5 -12 12 -18", leaf[3], 3.4) +
      line("M0 0Q-3 -14 -10 -20M0 0Q0 -16 1 -26M0 0Q5 -12 12 -18", leaf[0], 1.6),
  );

const flower = (x: number, y: number, colour: string) =>
  [0, 72, 144, 216, 288]
    .map((a) => put(`translate(${x} ${y}) rotate(${a})`, oval(0, -5, 3.4, 5, colour)))
    .join("") + disc(x, y, 2.6, "#fff3a8");

/** The hill with its blossoms. Soles stand 1050 below the top. */
export function blossomHill(): string {
  const roll = dice("hill");
  const meadow = 880;
  const flowers = Array.from({ length: 60 }, () => {
    const t = roll();
    return flower(
      roll() * W,
      meadow + 40 + t * 560,
      ["#ffffff", "#ffd0dc", "#ffe48a", "#c9a2ee"][Math.floor(roll() * 4)] ?? "",
    );
  });
  return [
    box(0, 0, W, meadow, 0, down("#5fb3cc", "#a9dbd8@40", "#f6f0cc@74", "#fff0c4")),
    disc(540, 300, 300, glow("#fffbe0f0", "#fff3c060@42", "#fff3c000")),
    disc(540, 300, 44, "#fffef4"),
    [
      [60, 300, 240],
      [420, 210, 200],
      [250, 420, 260],
    ]
      .map(([x = 0, y = 0, w = 0]) =>
        shape(
          `M${x} ${y}q${w * 0.16} -18 ${w * 0.36} -8q${w * 0.14} -16 ${w * 0.3} 0q${w * 0.2} -6 ${w * 0.34} 8z`,
          "#ffffff",
          'opacity=".78"',
        ),
      )
      .join(""),
    hills(720, 260, "#9fcfc8", "hill-a"),
    hills(790, 180, "#7ab8a4", "hill-b"),
    box(0, 640, W, 200, 0, down("#fff6d000", "#fff6d0c0@70", "#fff6d0")),
    // the town in the valley
    put("translate(250 826) scale(.62)", facade(0, 0, 170, 3, jade, moods.spring, 0.4)),
    put("translate(350 830) scale(.6)", facade(0, 0, 150, 1, clay, moods.spring, 0.4)),
    put("translate(452 828) scale(.66)", facade(0, 0, 160, 2, night, moods.spring, 0.4)),
    shape("M0 842Q220 812 420 838T750 822V900H0z", lit("#b4dc8a", "#86bb6a")),
    shape(
      `M0 ${meadow + 10}Q200 ${meadow - 40} 430 ${meadow - 8}T750 ${meadow - 30}V${H}H0z`,
      lit(leaf[0], `${leaf[1]}@30`, leaf[2]),
    ),
    shape(
      `M330 ${meadow - 14}Q410 ${meadow + 60} 300 ${meadow + 190}Q200 ${meadow + 360} 330 ${H}H620Q420 ${meadow + 380} 470 ${meadow + 200}Q520 ${meadow + 60} 372 ${meadow - 12}z`,
      down("#f4e6bc", "#d9bf8a"),
      'opacity=".85"',
    ),
    oval(375, 1052, 300, 60, "#fffbd0", `opacity=".35" ${blur(16)}`),
    Array.from({ length: 26 }, () =>
      grassTuft(roll() * W, meadow + 60 + roll() * 520, 0.8 + roll() * 0.8),
    ).join(""),
    flowers.join(""),
    cherry(64, 1010, 1.35, "cherry-a"),
    cherry(716, 960, 1.05, "cherry-b"),
    // a cloth with what one takes along
    oval(612, 1142, 130, 26, "#2a4a24", `opacity=".3" ${blur(5)}`),
    shape(
      "M490 1136L560 1106H716L760 1140L690 1168H540z",
      lit("#ff9d78", cinnabar[1], cinnabar[2]),
      edge(2.2),
    ),
    line("M516 1136L568 1114H706L736 1138", gold[1], 3),
    put("translate(590 1072) scale(.66)", oval(50, 88, 40, 8, "#5c1014", 'opacity=".4"') + basket()),
    dust("hill", 60, 260, 640, 800, 50),
    box(0, 1240, W, H - 1240, 0, down("#1c3a1400", "#1c3a14a0")),
  ].join("");
}

const basket = () =>
  line("M14 50Q50 -20 86 50", wood[3], 9) +
  line("M14 50Q50 -20 86 50", "#d8a060", 5) +
  shape("M8 46H92L82 88Q50 96 18 88z", lit("#f0c080", "#c08a48", "#7d4a24"), edge(2.6)) +
  line("M12 58H88M14 70H86M22 48V88M38 48V92M54 48V92M70 48V90", wood[2], 2, 'opacity=".55"') +
  shape("M4 44Q50 24 96 44L92 54Q50 40 8 54z", lit(paper[0], paper[1], rose[1]), edge(2));

/** The lake by night, full of lamps. The boat has a picture of its own. */
export function lampLake(): string {
  const roll = dice("lamps");
  const shore = 690;
  const lamps = Array.from({ length: 22 }, (_, i) => {
    const t = ((i + roll()) / 22) ** 1.3;
    return waterLamp(30 + roll() * 690, shore + 40 + t * 700, 0.35 + t * 0.95);
  });
  const skyLamp = (x: number, y: number, s: number) =>
    put(
      `translate(${x} ${y}) scale(${s})`,
      disc(0, 0, 60, glow("#ffb45a90", "#ff9a3a30@45", "#ff9a3a00")),
      shape(
        "M-15 -20Q0 -28 15 -20L11 20H-11z",
        lit("#fff6cf", "#ffb45a", "#e8603c"),
        'stroke="#a8401c" stroke-width="1.4"',
      ),
    );
  return [
    box(0, 0, W, shore + 10, 0, down("#0b1038", "#1d2668@34", "#443c8c@64", "#8a5ea6@88", "#d896b4")),
    Array.from({ length: 90 }, () =>
      disc(roll() * W, roll() * 520, 0.8 + roll() ** 3 * 2.4, "#fff6dc", `opacity="${0.4 + roll() * 0.6}"`),
    ).join(""),
    disc(375, 330, 330, glow("#fff0d0a8", "#ffe0c030@45", "#ffe0c000")),
    disc(375, 330, 92, round("#ffffff", "#fff6da", "#ffe2ac")),
    hills(640, 230, "#544c98", "lamp-a"),
    hills(676, 130, "#38386f", "lamp-b"),
    put(`translate(120 ${shore}) scale(.8)`, facade(0, 0, 180, 3, night, moods.night, 0.25)),
    put(`translate(246 ${shore + 2}) scale(.66)`, facade(0, 0, 160, 1, clay, moods.night, 0.3)),
    put(`translate(632 ${shore}) scale(.76)`, facade(0, 0, 190, 2, jade, moods.night, 0.28)),
    nightWater(shore, H - shore, 375),
    lamps.join(""),
    [
      [70, 480, 0.7],
      [210, 250, 0.9],
      [560, 190, 1.1],
      [660, 420, 0.8],
      [480, 520, 0.5],
      [130, 130, 0.6],
    ]
      .map(([x = 0, y = 0, s = 1]) => skyLamp(x, y, s))
      .join(""),
    lotusLeaf(90, 1260, 1.6),
    lotusLeaf(660, 1290, 1.7),
    lotus(110, 1232, 1.5),
    lotus(640, 1258, 1.6),
    wisteria(680, 0, 1.2, "lamp-w1"),
    wisteria(60, -10, 1, "lamp-w2"),
    dust("lamps", 20, 300, 710, 900, 50),
    box(0, 1200, W, H - 1200, 0, down("#0b103800", "#0b1038b0")),
  ].join("");
}

export const boatSize = { width: 720, height: 330 } as const;

/** A pleasure boat seen from its side; the people in it stand behind its rail, 110 below the top. */
export const pleasureBoat = () =>
  [
    oval(360, 268, 320, 30, "#060a2a", `opacity=".6" ${blur(8)}`),
    line("M640 132Q668 70 640 22Q628 4 600 14", wood[3], 11) +
      line("M640 132Q668 70 640 22Q628 4 600 14", wood[1], 6),
    lanternBig(602, 14, 0.66, 10),
    shape(
      "M24 96Q150 176 360 176Q570 176 700 92Q690 214 560 256Q360 286 170 256Q50 220 24 96z",
      lit("#d9804a", "#9c4a2a@40", "#4d1c18"),
      edge(3),
    ),
    clipped(
      "hull",
      '<path d="M24 96Q150 176 360 176Q570 176 700 92Q690 214 560 256Q360 286 170 256Q50 220 24 96z"/>',
      line("M10 130Q160 206 360 206Q570 206 710 126", gold[1], 6),
      line("M20 166Q170 234 360 234Q560 234 700 160", "#5c1014", 3, 'opacity=".6"'),
      Array.from({ length: 7 }, (_, i) =>
        put(
          `translate(${112 + i * 76} ${204 + 14 * Math.sin((i / 6) * Math.PI)}) scale(.2)`,
          disc(50, 50, 40, gold[1]) + disc(50, 50, 22, cinnabar[2]),
        ),
      ).join(""),
    ),
    Array.from({ length: 11 }, (_, i) => {
      const t = (i - 5) / 5;
      const y = 176 - t * t * 58;
      return box(
        360 + t * 270 - 5,
        y - 52,
        10,
        56,
        2,
        across("#ff9d78", cinnabar[1], cinnabar[3]),
        edge(1.6),
      );
    }).join(""),
    line("M84 66Q210 126 360 126Q510 126 636 62", wood[3], 13) +
      line("M84 64Q210 124 360 124Q510 124 636 60", gold[1], 7),
    line("M120 262q40 10 80 4M470 270q50 2 90 -10M250 282q60 8 140 2", "#ffd890", 3, 'opacity=".7"'),
  ].join("");
