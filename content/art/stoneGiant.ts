// The guardian of the ruin: old temple stones that have got up. Its feet stand at y 330; about 690 wide, 820 high.
import { boulder, carving, crack, moss, sandstone, shine, slate, stoneEdge, stoneLine } from "./boulders";
import { disc, line, lit, oval, put, shape } from "./draw";
import { ramps } from "./look";
import { type Point, points, smooth } from "./people/curves";
import { form } from "./people/light";
import { letter } from "./volume";

const { gold, rose } = ramps;
const ember = "#ffc23a";

const sand = (at: string, size?: number, radius?: number) => boulder(points(at), sandstone, { size, radius });
const grey = (at: string, size?: number, radius?: number) => boulder(points(at), slate, { size, radius });

// --- head ---

const glare = (x: number, y: number, side: 1 | -1) =>
  put(
    `translate(${x} ${y}) scale(${side} 1)`,
    shape("M-30 -14Q0 -6 32 -26Q38 6 12 20Q-18 24 -30 -14z", "#34181a"),
    shine(0, 0, 52, "#ffb52e", "e0"),
    shape("M-23 -7Q2 -2 27 -17Q29 3 10 13Q-14 16 -23 -7z", lit("#fffbd0", "#ffd23e@45", "#f4801e")),
    disc(3, 0, 6.5, "#fffef0"),
  );

const wideEye = (x: number, y: number) =>
  disc(x, y, 27, "#34181a") +
  shine(x, y, 50, "#ffd45a", "b0") +
  disc(x, y, 22, lit("#fffff4", "#ffefa0@50", "#ffc24a")) +
  disc(x + 3, y + 5, 7, "#7a2a14") +
  disc(x + 1, y + 2, 2.6, "#fff");

const tusk = (x: number, side: 1 | -1) =>
  put(
    `translate(${x} 66) scale(${side} 1)`,
    form(
      4,
      shape("M-11 12Q-14 -18 2 -40Q14 -16 13 12z", lit("#fffdf0", "#f4e3bb@50", "#c79d70"), stoneEdge()),
    ),
  );

/** What differs between a giant that means to strike and one that wasn't ready for the blow. */
const faces = {
  calm: {
    jaw: () =>
      grey("-84,48 -30,62 34,62 88,46 96,84 62,122 -52,124 -94,88", 12, 18) +
      shape("M-66 58Q0 80 70 56L62 78Q0 98 -58 80z", "#3a1a1c"),
    eyes: () => glare(-46, 6, -1) + glare(48, 6, 1),
    brow: () =>
      grey(
        "-112,-46 -60,-56 -8,-20 10,-20 62,-58 116,-50 112,-18 60,-14 14,14 -12,14 -58,-10 -108,-14",
        9,
        12,
      ),
    carvings: [-34, -36] as const,
  },
  startled: {
    jaw: () =>
      grey("-79,54 -28,68 32,68 83,52 90,118 58,156 -49,158 -88,122", 12, 18) +
      shape(
        "M-62 58Q0 78 66 56Q70 112 34 126Q0 134 -32 126Q-66 112 -62 58z",
        lit("#6a2024", "#2e0c12"),
        stoneEdge(),
      ) +
      shape("M-34 122Q-18 96 4 104Q26 94 38 120Q0 136 -34 122z", "#e0606a"),
    eyes: () => wideEye(-46, 8) + wideEye(50, 6),
    brow: () =>
      grey(
        "-112,-50 -62,-74 -10,-54 12,-54 64,-76 116,-52 112,-24 60,-44 14,-28 -12,-28 -58,-42 -108,-22",
        9,
        12,
      ),
    carvings: [-60, -62] as const,
  },
};

/** The giant's head around (0, 0), some 280 wide. */
export function giantHead(mood: keyof typeof faces = "calm"): string {
  const { jaw, eyes, brow, carvings } = faces[mood];
  const teeth = [-44, -16, 12, 40].map((x) =>
    shape(`M${x - 11} 66h22l-3 17h-16z`, lit("#fffdf0", "#d8bd94"), stoneEdge(2)),
  );
  return [
    grey("-88,-52 -126,-72 -140,-20 -122,30 -92,28", 9, 12),
    grey("88,-52 126,-72 140,-20 122,30 92,28", 9, 12),
    jaw(),
    ...teeth,
    sand("-96,-58 -58,-98 10,-106 74,-92 104,-46 98,30 70,70 -64,72 -100,26", 14, 24),
    tusk(-62, 1),
    tusk(64, -1),
    eyes(),
    sand("-20,10 22,10 34,42 16,54 -14,54 -32,42", 8, 12),
    line("M-14 44q5 -7 10 0M8 44q5 -7 10 0", "#4a3034", 4),
    brow(),
    carving(-64, carvings[0], 0.42, 8),
    carving(66, carvings[1], 0.42, -8),
    form(
      5,
      shape("M-22 -92H24L18 -36L1 -22L-16 -36z", lit("#ff8a5c", "#c8342a@45", "#861a1e"), stoneEdge()) +
        shape("M-14 -86H16L12 -42L1 -33L-10 -42z", "none", `stroke="${gold[1]}" stroke-width="2.6"`),
    ),
    letter("石", 1, -62, 30, "#ffe9a8"),
    moss([-98, -62], [-44, -102], 26),
    moss([30, -104], [104, -60], 30),
    crack(points("66,-26 84,4 72,26 86,50"), 5),
  ].join("");
}

// --- arms ---

/** Points are mirrored, never the finished drawing: the light has to stay where it is. */
export function giantFist(sx: 1 | -1, sy: 1 | -1 = 1): string {
  const turned = (list: readonly Point[]) => list.map(([x, y]): Point => [x * sx, y * sy]);
  const fingers = [-56, -22, 12, 46].map((x, i) => {
    const finger: Point[] = [
      [x - 17, 4 - i * 2],
      [x + 17, 0 - i * 2],
      [x + 20, 44 - i * 3],
      [x + 12, 68 - i * 3],
      [x - 14, 70 - i * 3],
      [x - 20, 42],
    ];
    return boulder(turned(finger), sandstone, { size: 7, radius: 11 });
  });
  return (
    boulder(turned(points("-74,-58 30,-72 78,-36 82,36 40,66 -60,62 -86,8")), slate, {
      size: 13,
      radius: 20,
    }) +
    fingers.join("") +
    boulder(turned(points("-92,-10 -58,-30 -28,-8 -34,18 -78,26")), sandstone, { size: 8, radius: 12 })
  );
}

const raisedArm = () =>
  grey("168,-196 232,-250 290,-232 300,-160 232,-108 178,-122", 14, 20) +
  sand("226,-372 300,-384 334,-310 322,-206 262,-190 222,-250", 16, 20) +
  carving(280, -292, 0.8, 78) +
  put("translate(292 -420) rotate(4) scale(1.04)", giantFist(1, -1)) +
  moss([228, -370], [290, -384], 22);

const plantedArm = () =>
  grey("-250,-90 -176,-110 -160,20 -206,70 -276,50", 14, 20) +
  sand("-306,20 -204,10 -178,130 -194,236 -300,246 -334,130", 18, 26) +
  carving(-254, 120, 0.92, -82) +
  crack(points("-296,60 -280,92 -296,120"), 6) +
  put("translate(-250 268) scale(1.12)", giantFist(-1)) +
  moss([-328, 44], [-220, 12], 26);

// --- trunk ---

const leg = (side: 1 | -1) => {
  const turned = (at: string) => points(at).map(([x, y]): Point => [x * side, y]);
  return (
    boulder(turned("30,160 122,150 134,250 122,300 34,300"), slate, { size: 14, radius: 18 }) +
    boulder(turned("20,284 134,280 156,330 12,332"), sandstone, { size: 10, radius: 14 })
  );
};

/** A coin as large as a millstone. */
export const coin = (x: number, y: number, radius: number) =>
  put(
    `translate(${x} ${y}) scale(${radius / 32})`,
    form(
      6,
      disc(0, 0, 32, lit("#fff3b8", "#f6c24a@40", "#b9701e"), stoneEdge(3.4)) +
        disc(0, 0, 24, "none", 'stroke="#8a4e14" stroke-width="2.6"') +
        shape("M-9 -9h18v18h-18z", "#4a2018", stoneEdge(2.4)),
    ) + line("M-16 0h0M16 0h0M0 -17v0M0 17v0", "#8a4e14", 5),
  );

/** The giant's red sash with coins, since it guards a merchant town. */
const sash = () =>
  form(
    7,
    shape(
      smooth(points("-128,118 0,140 128,114 132,146 0,176 -132,150")),
      lit("#ff8a5c", "#cf3d2c@42", "#8a1c1e"),
      stoneEdge(3.5),
    ) +
      shape(
        "M-30 160L-52 262L-30 250L-14 268L6 166z",
        lit("#f06a4a", "#b52a24@50", "#74161a"),
        stoneEdge(3.5),
      ),
  ) +
  coin(-84, 146, 24) +
  coin(0, 160, 32) +
  coin(84, 142, 24);

/** The jade disc that holds the giant together. */
const heart = () =>
  shine(0, 26, 120, "#5ff0b8", "b0") +
  form(
    9,
    disc(0, 26, 50, lit(gold[0], gold[1], gold[2]), stoneEdge(4)) +
      disc(0, 26, 41, lit("#e6fff0", "#5fd6a2@45", "#1f7a63"), stoneEdge()),
  ) +
  disc(0, 26, 31, "none", 'stroke="#d8ffe8" stroke-width="3" stroke-dasharray="7 8"') +
  disc(0, 26, 13, "#0f3a36", 'stroke="#c9ffe0" stroke-width="3"') +
  disc(-16, 8, 8, "#fff", 'opacity=".85"');

const trunk = () =>
  [
    leg(-1),
    leg(1),
    grey("-112,96 112,92 126,176 60,214 -58,216 -124,180", 14, 20),
    grey("-158,40 150,36 150,70 104,136 -104,138 -160,70", 18, 26),
    sand("-196,-212 -90,-252 -2,-250 -2,72 -130,76 -176,30 -212,-78", 20, 30),
    sand("2,-250 90,-256 200,-216 214,-70 170,34 126,72 2,72", 20, 30),
    carving(-112, -86, 0.95, 10),
    carving(96, 108, 0.6, -18),
    carving(-96, 110, 0.6, 18),
    crack(points("150,10 120,-24 140,-52 112,-84 128,-110"), 8, ember),
    crack(points("-140,-150 -120,-110 -136,-84 -118,-58"), 6),
    crack(points("-172,20 -140,-4 -150,-40"), 7, ember),
    heart(),
    sash(),
  ].join("");

// --- shoulders ---

const pineTree = () => {
  const stem = "M0 6C6 -20 -12 -30 -2 -58C4 -74 20 -78 26 -92M-6 -40C-24 -46 -34 -42 -46 -52";
  const crowns = [
    [-50, -58, 0.8],
    [26, -98, 1],
    [4, -76, 0.7],
  ].map(([x, y, scale]) =>
    put(
      `translate(${x} ${y}) scale(${scale})`,
      form(
        5,
        shape(
          "M-40 8C-48 -8 -28 -18 -20 -14C-14 -30 10 -32 16 -18C30 -24 46 -8 38 8Q0 16 -40 8z",
          lit("#a8dc7a", "#3f9a5a@45", "#1f5a48"),
          stoneEdge(),
        ) + line("M-24 2q6 -8 12 0M0 -6q6 -8 12 0M14 4q5 -7 10 0", "#d8f5a0", 2.4),
      ),
    ),
  );
  return line(stem, stoneLine, 14) + line(stem, "#8a5236", 8) + crowns.join("");
};

const flower = (x: number, y: number, scale: number, colour: string) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    ...[0, 72, 144, 216, 288].map((turn) =>
      put(`rotate(${turn})`, oval(0, -7, 5.4, 6.6, colour, stoneEdge(1.6))),
    ),
    disc(0, 0, 3.6, gold[1]),
  );

const shoulders = () =>
  [
    grey("-300,-190 -246,-262 -160,-262 -128,-186 -160,-104 -254,-88 -308,-130", 18, 26),
    carving(-218, -170, 1.05, -14),
    grey("132,-196 160,-268 232,-258 262,-190 226,-118 156,-112", 16, 24),
    carving(196, -186, 0.8, 12),
    moss([-296, -196], [-170, -266], 40),
    moss([152, -262], [240, -246], 32),
    put("translate(-252 -236) rotate(-10) scale(.9)", pineTree()),
    flower(-184, -262, 1, rose[1]),
    flower(-150, -250, 0.8, "#fff6e0"),
    flower(214, -262, 1, rose[1]),
  ].join("");

/** The giant's parts, from back to front; one fist stands on the ground, one is raised for the next blow. */
export const giantLayers = () => ({
  raised: raisedArm(),
  trunk: trunk(),
  planted: plantedArm(),
  shoulders: shoulders(),
  head: put("translate(-6 -214) rotate(-3)", giantHead()),
  startled: put("translate(-10 -226) rotate(-9)", giantHead("startled")),
});
