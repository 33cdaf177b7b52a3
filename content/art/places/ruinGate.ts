// The gate of the ruin. The giant looks over the wall while treasure shines out of the door; or it sleeps, and beasts
// have moved in.
import { boulder, carving, moss, sandstone, shine, slate, stoneEdge, stoneLine } from "../boulders";
import { across, box, clipped, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { body } from "../figures/body";
import { bodyOf, streetPeople } from "../figures/cast";
import { acts } from "../figures/pose";
import { View } from "../figures/rig";
import { ramps } from "../look";
import { type Point, points } from "../people/curves";
import { form } from "../people/light";
import { coin, giantFist, giantHead } from "../stoneGiant";
import { H, W } from "./common";

const { gold, cinnabar } = ramps;

/** How far the picture goes on above a screen of the usual height. */
export const ABOVE = 145;
/** Top and foot of the wall with the door. */
const [TOP, FOOT] = [596, 886];
const middle = W / 2;

const inked = (drawn: string) => `<g filter="url(#ink-2.6-${stoneLine.slice(1)})">${drawn}</g>`;

function wall(): string {
  const roll = dice("wall");
  const rows = Math.round((FOOT - TOP) / 66);
  const high = (FOOT - TOP) / rows;
  return Array.from({ length: rows }, (_, row) => {
    const y = TOP + row * high;
    let stones = "";
    for (let x = row % 2 ? -60 : -20; x < W; ) {
      const w = 84 + roll() * 60;
      const [left, right] = row ? [roll() * 6, 3] : [roll() * 22, roll() * 18];
      const corners: Point[] = [
        [x + 2, y + left],
        [x + w - 2, y + right],
        [x + w - 2, y + high - 2],
        [x + 2, y + high - 2 - roll() * 3],
      ];
      stones += boulder(corners, roll() > 0.45 ? slate : sandstone, { size: 10, radius: 9 });
      x += w;
    }
    return stones;
  }).join("");
}

const flag = (x: number, side: 1 | -1) =>
  put(
    `translate(${x} 690) scale(${side} 1)`,
    form(
      7,
      box(-5, -40, 10, 300, 4, lit("#d79a5a", "#8a5230", "#54301f"), stoneEdge()) +
        disc(0, -46, 10, lit(gold[0], gold[2]), stoneEdge()) +
        shape(
          "M4 -24Q60 -40 104 -22Q92 30 104 86Q96 130 104 168L76 146L54 180L30 150L4 172z",
          lit("#ff8a5c", `${cinnabar[1]}@40`, cinnabar[3]),
          stoneEdge(3.4),
        ) +
        line("M14 -12Q60 -26 92 -12Q82 34 92 88Q86 120 91 138", gold[1], 3.4),
    ),
    coin(52, 62, 34),
  );

// --- the door ---

const arch = (r: number) =>
  `M${middle - r} ${FOOT}V${FOOT - 150}A${r} ${r} 0 0 1 ${middle + r} ${FOOT - 150}V${FOOT}z`;

/** The treasure that shines out of the door. */
function hoard(): string {
  const coins = Array.from({ length: 26 }, (_, i) => {
    const roll = dice(`heap${i}`);
    const aside = roll() * 2 - 1;
    const at = `translate(${middle + aside * 92} ${FOOT - 12 - (1 - aside * aside) * 60 * roll()})`;
    return put(
      `${at} rotate(${roll() * 60 - 30}) scale(${0.5 + roll() * 0.3} ${0.34 + roll() * 0.3})`,
      coin(0, 0, 30),
    );
  });
  return (
    box(middle - 130, FOOT - 290, 260, 300, 0, lit("#fffbe0", "#ffd24a@45", "#f08a1c")) +
    disc(middle, FOOT - 60, 170, glow("#ffffff", "#fff3a0c0@45", "#ffb52e00")) +
    coins.join("")
  );
}

/** Eyes of the beasts that live there now: where, how large, how far apart. */
const lodgers = [
  [-38, -74, 1, 17],
  [28, -112, 1.35, 20],
  [-24, -170, 1.1, 14],
  [40, -34, 0.7, 15],
  [-8, -26, 0.8, 13],
] as const;

const den = () =>
  box(middle - 130, FOOT - 290, 260, 300, 0, down("#16303a", "#0c1c26")) +
  lodgers
    .map(([x, y, size, apart], i) =>
      put(
        `translate(${middle + x} ${FOOT + y}) scale(${size})`,
        ...[-apart, apart].map(
          (at) =>
            shine(at, 0, 26, i % 2 ? "#b8ff7a" : "#ffd45a", "80") +
            oval(at, 0, 9, i % 2 ? 8 : 10, "#fff6b8", stoneEdge(1.6)) +
            oval(at + 1, 1, i % 2 ? 2.4 : 3.6, 6, "#2a1216"),
        ),
      ),
    )
    .join("");

function door(inside: string, shining: string): string {
  const ring = Array.from({ length: 11 }, (_, i) => {
    const corner = (turn: number, r: number): Point => {
      const angle = ((180 + turn * 16.36) * Math.PI) / 180;
      return [middle + Math.cos(angle) * r, FOOT - 150 + Math.sin(angle) * r];
    };
    const outer = 176 + (i === 5 ? 16 : 0);
    const corners = [
      corner(i + 0.05, 126),
      corner(i + 0.05, outer),
      corner(i + 0.95, outer),
      corner(i + 0.95, 126),
    ];
    return boulder(corners, i % 2 ? slate : sandstone, { size: 10, radius: 7 });
  });
  const jambs = [-1, 1].flatMap((side) =>
    [0, 1].map((i) => {
      const [near, far, y] = [middle + side * 124, middle + side * 179, FOOT - 150 + i * 76];
      const corners: Point[] = [
        [near, y],
        [far, y],
        [far, y + 74],
        [near, y + 74],
      ];
      return boulder(corners, i ? sandstone : slate, { size: 10, radius: 8 });
    }),
  );
  const leaf = (side: 1 | -1) =>
    form(
      8,
      shape(
        `M${middle + side * 126} ${FOOT}V${FOOT - 222}Q${middle + side * 108} ${FOOT - 256} ${middle + side * 84} ${FOOT - 262}L${middle + side * 72} ${FOOT + 22}z`,
        lit("#c9e0b0", "#5f9a86@40", "#2a5a58"),
        stoneEdge(4),
      ) +
        [0, 1, 2, 3]
          .map((i) => disc(middle + side * 99, FOOT - 30 - i * 58, 8, lit(gold[0], gold[2]), stoneEdge(2.6)))
          .join(""),
    );
  const steps = [0, 1, 2].map((i) => {
    const [half, y] = [150 + i * 26, FOOT + i * 20];
    const corners: Point[] = [
      [middle - half, y - 4],
      [middle + half, y - 4],
      [middle + half + 6, y + 18],
      [middle - half - 6, y + 18],
    ];
    return boulder(corners, i % 2 ? slate : sandstone, { size: 7, radius: 7 });
  });
  return [
    clipped("door", `<path d="${arch(126)}"/>`, inside),
    leaf(-1),
    leaf(1),
    ...ring,
    ...jambs,
    carving(middle, FOOT - 334, 0.6),
    ...steps,
    shape(
      `M${middle - 120} ${FOOT}H${middle + 120}L${middle + 260} ${FOOT + 190}H${middle - 260}z`,
      down(`${shining}90`, `${shining}00`),
    ),
  ].join("");
}

// --- before it ---

/** The people who have come: where they stand, which way they look, how large they are. */
const crowd = [
  [9, 96, 1006, 1, 1.5],
  [1, 246, 1010, 0, 1.5],
  [5, 664, 1008, 7, 1.5],
  [4, 512, 1012, 7, 1.5],
  [3, 384, 1012, 0, 1.6],
  [2, 172, 1034, 1, 1.6],
  [7, 586, 1036, 7, 1.6],
  [6, 320, 1050, 0, 1.65],
  [8, 440, 1050, 0, 1.65],
] as const;

const people = (count: number) =>
  crowd.slice(0, count).map(([who, x, y, dir, size]) => {
    const pose = acts.stand?.pose(0);
    if (!pose) return "";
    return (
      oval(x + 10, y + 2, 21 * size, 7 * size, "#071c22", 'opacity=".5"') +
      put(`translate(${x} ${y}) scale(${size})`, body(bodyOf(streetPeople[who] ?? ""), new View(dir), pose))
    );
  });

/** A bowl of bronze on three feet; the screen adds the fire. */
const bowl = (x: number, y: number) =>
  put(
    `translate(${x} ${y}) scale(.9)`,
    oval(14, 6, 54, 13, "#071c20", 'opacity=".5"'),
    line("M-26 -26L-38 4M26 -26L38 4M0 -22V8", stoneLine, 13),
    line("M-26 -26L-38 4M26 -26L38 4M0 -22V8", "#a8702a", 7),
    shape("M-50 -56H50Q48 -14 0 -12Q-48 -14 -50 -56z", lit("#f6c872", "#b87a30@45", "#63381e"), stoneEdge(4)),
    box(-56, -62, 112, 13, 5, lit(gold[0], gold[2], gold[3]), stoneEdge(3.4)),
    line("M-26 -36q6 -9 13 0q7 9 13 0q7 -9 13 0q6 9 13 0", gold[1], 3.4),
  );

/** The feet of the fires, on a screen of the usual height. */
export const bowls = [
  [150, 936],
  [600, 936],
] as const;

const gate = (...things: string[]) =>
  put(
    `translate(0 ${ABOVE})`,
    wall(),
    moss([-10, TOP + 6], [70, TOP + 8], 34),
    moss([226, TOP + 10], [330, TOP + 8], 30),
    moss([664, TOP + 6], [770, TOP + 12], 36),
    box(0, FOOT - 60, W, 70, 0, down("#0b202800", "#0b2028a0")),
    ...things,
    box(0, 1040, W, H - 1040, 0, down("#06202c00", "#06202cd0@20", "#06202c")),
    box(0, TOP + 14, 110, 506, 0, across("#06202c90", "#06202c00")),
    box(W - 110, TOP + 14, 110, 506, 0, across("#06202c00", "#06202c90")),
  );

/** The wall with all that stands before it. */
export const ruinGate = () =>
  gate(
    door(hoard(), "#ffe27a"),
    flag(70, 1),
    flag(680, -1),
    ...bowls.map(([x, y]) => bowl(x, y)),
    ...people(crowd.length),
  );

/** The same by day. Few dare to come near. */
export const ruinDen = () => gate(door(den(), "#8ad0a0"), flag(70, 1), flag(680, -1), ...people(5));

/** What shows of the giant behind the wall; it has a picture of its own, since it moves. */
export const lookout = { left: 30, top: 240, width: 700, height: 480 };

export const giantLookout = () =>
  put(
    `translate(${-lookout.left} ${-lookout.top})`,
    inked(
      boulder(points("70,470 150,400 600,400 690,474 720,720 40,720"), slate, { size: 22, radius: 40 }) +
        moss([84, 470], [170, 396], 40) +
        moss([588, 396], [680, 466], 40) +
        put("translate(375 430) scale(1.5) rotate(-2)", giantHead()),
    ),
  );

/** The giant's hands, which lie before the wall. */
export const grip = { left: 30, top: 530, width: 700, height: 170 };

export const giantGrip = () =>
  put(
    `translate(${-grip.left} ${-grip.top})`,
    inked(
      put(`translate(136 ${TOP + 14}) scale(1.02)`, giantFist(-1)) +
        put(`translate(620 ${TOP + 14}) scale(1.02)`, giantFist(1)),
    ),
  );
