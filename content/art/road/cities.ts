// The eight countries that roads lead through. `src/game/chapters/road/lights.ts` has what the client tints by.
import { lights } from "../../../src/game/chapters/road/lights";
import { blur, box, down, glow, line, lit, mix, oval, shape } from "../draw";
import { ramps } from "../look";
import { type Sheets, sheet } from "../pictures/sheet";
import { type Air, cloudPicture, firmament, gate, H, hills, rooftops, tower, veil, W } from "./backdrop";
import { earth, flags, water } from "./ground";
import { looks } from "./looks";
import { type Look, shop } from "./shop";

const { gold, leaf, rose } = ramps;

interface Plan {
  air: Air;
  far: (air: Air) => string;
  land: readonly [string, string];
  ground: () => string;
  houses: readonly [Look, Look, Look];
  cloud: readonly [string, string];
  /** How strong the haze at the end of the road is. */
  glow?: string;
}

/** The haze of a city; cities are counted from 1. */
const hazeOf = (city: number) => `#${(lights[city - 1]?.haze ?? 0).toString(16).padStart(6, "0")}`;

/** Behind the road: 750 × 700, its horizon at 495. */
function behind({ air, far, land }: Plan): string {
  const haze = air.haze.slice(1);
  const mist = `url(#h-${haze}00-${haze}a0.25-${haze}a0.75-${haze}00)`;
  return (
    firmament(air) +
    far(air) +
    box(0, H, W, 205, 0, down(...land)) +
    box(150, H - 34, 450, 70, 0, mist, blur(9))
  );
}

/** The player's half before a fight, with its edge to the other one. */
function half({ air }: Plan): string {
  const slope = 202 / W;
  /** Where a ray from below ends at that edge. */
  const end = (angle: number) => {
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const far = Math.min((24 + 180 * slope - 430) / (dy - slope * dx), (W - 180) / Math.max(dx, 0.01));
    return `${180 + dx * far} ${430 + dy * far}`;
  };
  const rays = Array.from(
    { length: 7 },
    (_, i) => `M180 430L${end(-1.75 + i * 0.26)}L${end(-1.63 + i * 0.26)}z`,
  );
  return (
    shape("M0 24L750 226V400H0z", lit(mix("#4f94b8", air.haze, 0.15), "#2f668e", "#1c3a5e")) +
    shape(rays.join(""), "#d8f0ff", 'opacity=".13"') +
    line("M-10 21L760 229", "#3a1c14", 15) +
    line("M-10 21L760 229", gold[2], 10) +
    line("M-10 19L760 227", gold[0], 3.5)
  );
}

/** The pictures of a city by the beginnings of their names. */
const make = (plan: Plan): Sheets => ({
  img_bg: () => sheet(8, 8, box(0, 0, 8, 8, 0, plan.land[1])),
  bg: () => sheet(W, 700, behind(plan)),
  road: () => sheet(1024, 1024, plan.ground()),
  glow: () => {
    const { haze } = plan.air;
    const fill = glow(`${haze}${plan.glow ?? "e8"}`, `${haze}80@42`, `${haze}00`);
    return sheet(600, 260, oval(300, 130, 300, 120, fill), 0.5);
  },
  half: () => sheet(W, 400, half(plan)),
  ...Object.fromEntries(
    [1, 2, 3, 4].map((n) => [
      `clound_${n}`,
      () => sheet(520, 170, cloudPicture(...plan.cloud, `c${n}`), 0.75),
    ]),
  ),
  ...Object.fromEntries(
    plan.houses.map((look, i) => [`build_${i}`, () => sheet(512, 512, shop(look, `h${i}`), 2)]),
  ),
});

const river = () =>
  make({
    air: {
      sky: ["#4fa6cc", "#9fd5dc@38", "#e4efd8@70", "#fdeecb"],
      sun: "#fff3c4",
      sunAt: [226, 282],
      sunSize: 28,
      far: "#9dc4c6",
      near: "#6fa493",
      haze: hazeOf(1),
    },
    far: (a) =>
      hills(462, 190, mix(a.far, "#cfe8ea", 0.35), "m1") +
      hills(486, 110, mix(a.far, a.near, 0.4), "m5") +
      veil(380, 115, a.haze, "b0") +
      rooftops(H, 62, "#7fa9ae", "#5f8790", "roofs") +
      veil(440, 60, a.haze, "a8") +
      gate(375, H + 16, "#5f9d92", "#f3dcb0", "#5b7f88", "#d9c7a0"),
    land: ["#f6e6c0", "#cdb88f"],
    houses: [looks.river, looks.river2, looks.river3],
    cloud: ["#ffffff", "#d8e8ec"],
    ground: () =>
      flags("river", {
        stones: ["#e6cf9c", "#dcc28a", "#efdcae", "#d2b57c"],
        middle: ["#f3e3b8", "#eed9a8", "#f7eac6"],
        joint: "#9c7c4e",
        side: ["#c9a878", "#b9956a", "#d4b486"],
        kerb: "#f6ecd2",
        ruts: "#8a6238",
        shade: "#2c2a6a66",
        bits: ["#f9b6c0", "#ffd9d6", "#f08f96"],
      }),
  });
const south = () =>
  make({
    air: {
      sky: ["#d98f52", "#f1bd74@40", "#fbdc9c@72", "#fff0c6"],
      sun: "#fff0b4",
      sunAt: [210, 300],
      sunSize: 44,
      far: "#d9a877",
      near: "#b3794e",
      haze: hazeOf(2),
    },
    far: (a) =>
      hills(470, 120, mix(a.far, a.haze, 0.35), "s1") +
      veil(380, 115, a.haze, "a0") +
      rooftops(H, 74, "#b9805a", "#8a5a48", "old") +
      veil(440, 60, a.haze, "a0") +
      tower(375, H + 10, 190, 3, "#b5704a", "#f0c488", "#8d5544"),
    land: ["#f7dca6", "#c39a67"],
    houses: [looks.south, looks.south2, looks.south3],
    cloud: ["#fff4dc", "#eec393"],
    ground: () =>
      flags("south", {
        stones: ["#b9a593", "#a8927f", "#c7b5a2", "#9c8775"],
        middle: ["#cdbba7", "#c2ae99", "#d8c8b5"],
        joint: "#6d5648",
        side: ["#b98a62", "#a57650", "#c79a70"],
        kerb: "#e6d3b4",
        ruts: "#5e4030",
        shade: "#4a246048",
        bits: ["#f3c04a", "#ffe08a", "#d8902c"],
      }),
  });
const wood = () =>
  make({
    air: {
      sky: ["#5fb7a8", "#abdcc0@40", "#e2f0c8@72", "#f6f7d6"],
      sun: "#fffbd0",
      sunAt: [190, 215],
      sunSize: 30,
      far: "#8fc0a0",
      near: "#4f8f62",
      haze: hazeOf(3),
    },
    far: (a) =>
      hills(440, 230, mix(a.far, a.haze, 0.3), "w1") +
      hills(478, 180, a.far, "w4") +
      veil(360, 120, a.haze, "90") +
      hills(500, 110, mix(a.near, a.far, 0.3), "w7") +
      veil(430, 70, a.haze, "a0") +
      gate(375, H + 14, "#a58a4a", "#e3cf9a", "#6a7a4a", "#a88a5c"),
    land: ["#dfe8b0", "#8fb065"],
    houses: [looks.wood, looks.wood2, looks.wood3],
    cloud: ["#ffffff", "#d3e8d4"],
    ground: () =>
      earth("wood", {
        light: "#e4c894",
        main: "#cfa970",
        dark: "#a57f4c",
        edge: ["#8fb653", "#a8c96a", "#769c46", "#b9d277"],
        rut: "#7d5a34",
        shade: "#1e3a5a48",
        bits: ["#b9d277", "#7fae4a", "#f3e9a0"],
      }),
  });
const lily = (x: number, y: number) =>
  oval(x, y, 30, 17, lit(leaf[0], leaf[1], leaf[2]), 'stroke="#2f5a36" stroke-width="2.5"') +
  line(`M${x} ${y}l22 -8`, "#3f7a4a", 2.5) +
  (Math.round(x) % 3 ? "" : oval(x - 4, y - 5, 11, 8, rose[1], 'stroke="#a24c68" stroke-width="2"'));
const lake = () =>
  make({
    air: {
      sky: ["#9fc4d0", "#cfe3e4@42", "#eef4ee@75", "#fbf8ea"],
      sun: "#ffffff",
      sunAt: [200, 220],
      sunSize: 34,
      far: "#adc8cc",
      near: "#7ba5a4",
      haze: hazeOf(4),
    },
    far: (a) =>
      hills(470, 150, mix(a.far, a.haze, 0.4), "l1") +
      veil(360, 130, a.haze, "c0") +
      hills(500, 60, a.far, "l3") +
      veil(440, 60, a.haze, "90") +
      tower(375, H + 8, 92, 5, "#6f9ca0", "#e6ebe2", "#6a8f98"),
    land: ["#dcebe2", "#8fbab4"],
    houses: [looks.lake, looks.lake2, looks.lake3],
    cloud: ["#ffffff", "#d5e2e6"],
    ground: () =>
      water("lake", {
        deep: "#4f9a94",
        main: "#74b7ac",
        light: "#b5ddcf",
        glint: "#f4fff8",
        shade: "#1c3a5a48",
        bits: lily,
      }),
  });
const pass = () =>
  make({
    air: {
      sky: ["#4a3f74", "#a8567a@34", "#e9835c@62", "#ffd690"],
      sun: "#fff0b8",
      sunAt: [230, 360],
      sunSize: 46,
      far: "#a5677c",
      near: "#6a3f5c",
      haze: hazeOf(5),
    },
    far: (a) =>
      hills(420, 300, mix(a.far, a.haze, 0.2), "p2") +
      veil(330, 140, a.haze, "80") +
      shape(
        "M0 500V210Q70 190 110 270L170 300L214 400L262 500zM750 500V180Q690 170 640 250L590 290L540 400L492 500z",
        lit("#a5677c", "#7a4763", "#57324e"),
      ) +
      veil(400, 100, a.haze, "b0") +
      gate(375, H + 16, "#a3566a", "#f3b987", "#6f3f5e", "#b97a72", "#fff0b0"),
    land: ["#f3bd88", "#96604f"],
    houses: [looks.pass, looks.pass2, looks.pass3],
    cloud: ["#ffd9b0", "#b5647c"],
    ground: () =>
      flags("pass", {
        stones: ["#b98a72", "#a67664", "#c99c80", "#8f6458"],
        middle: ["#d3a98a", "#c69a7e", "#e0b998"],
        joint: "#5c3a40",
        side: ["#8f6a4c", "#a57c58", "#7d5a44"],
        kerb: "#e3bd98",
        ruts: "#4e2c34",
        shade: "#2a1a5a60",
        bits: ["#ee7f3e", "#ffc47a", "#c9412a"],
      }),
  });
const snow = () =>
  make({
    air: {
      sky: ["#3f5a94", "#7f8fc4@36", "#d8a9c4@66", "#ffdccb"],
      sun: "#fff3e4",
      sunAt: [210, 330],
      sunSize: 38,
      far: "#a4b0d6",
      near: "#7486b8",
      haze: hazeOf(6),
    },
    far: (a) =>
      hills(430, 280, mix(a.far, "#ffffff", 0.45), "n3") +
      hills(470, 200, mix(a.far, "#ffffff", 0.2), "n5") +
      veil(350, 150, a.haze, "a0") +
      rooftops(H, 70, "#e9eefa", "#7a6a9a", "sn") +
      veil(436, 64, a.haze, "a0") +
      tower(375, H + 10, 178, 3, "#dfe8f8", "#d98a84", "#7a74a8", "#ffe3a0"),
    land: ["#fbeef0", "#b9c6e4"],
    houses: [looks.snow, looks.snow2, looks.snow3],
    cloud: ["#fff0ec", "#b7a5cc"],
    ground: () =>
      earth("snow", {
        light: "#ffffff",
        main: "#eaf0fb",
        dark: "#c3d0ea",
        edge: ["#ffffff", "#f4f7fe", "#dbe5f6"],
        rut: "#8fa0c8",
        shade: "#2c3a9a44",
        bits: ["#f08f96", "#ffc9cc"],
      }),
  });
const harbour = () =>
  make({
    air: {
      sky: ["#1f8fc4", "#63c1dc@40", "#c5ecea@74", "#f4fbee"],
      sun: "#ffffff",
      sunAt: [200, 210],
      sunSize: 32,
      far: "#7fc0d0",
      near: "#3f93a8",
      haze: hazeOf(7),
    },
    far: (a) =>
      hills(490, 90, mix(a.far, a.haze, 0.3), "h2") +
      veil(430, 66, a.haze, "90") +
      [250, 300, 468, 520]
        .map(
          (x, i) =>
            line(`M${x} ${H}V${H - 110 - (i % 2) * 24}`, "#6a7f8c", 4) +
            shape(
              `M${x + 3} ${H - 20}V${H - 104 - (i % 2) * 24}Q${x + 44} ${H - 60} ${x + 36} ${H - 20}z`,
              lit("#ffffff", "#f3e2c0", "#d8b48a"),
            ),
        )
        .join("") +
      tower(375, H + 10, 86, 4, "#d9604a", "#ffffff", "#7f9fb0", "#ffe08a"),
    land: ["#d3f0ea", "#5fb5bc"],
    houses: [looks.harbour, looks.harbour2, looks.harbour3],
    cloud: ["#ffffff", "#cfe8f2"],
    ground: () =>
      water("harbour", {
        deep: "#1f86a4",
        main: "#37a9bd",
        light: "#86dcd8",
        glint: "#f2fffb",
        shade: "#10306a48",
      }),
  });
const feast = () =>
  make({
    air: {
      sky: ["#0d1236", "#26296a@45", "#6a3f86@74", "#d9787c"],
      sun: "#fff6d0",
      sunAt: [232, 292],
      sunSize: 34,
      far: "#4a4588",
      near: "#2a2a62",
      haze: hazeOf(8),
      moon: true,
      stars: true,
    },
    far: (a) =>
      hills(470, 150, a.far, "f2") +
      rooftops(H, 66, "#5a4a86", "#332f66", "ft", "#ffd98a") +
      veil(430, 66, a.haze, "70") +
      tower(375, H + 10, 210, 4, "#8a5a86", "#b9667a", "#4a3a72", "#fff0a8"),
    land: ["#b9667a", "#2a2a5e"],
    houses: [looks.feast, looks.feast2, looks.feast3],
    cloud: ["#8a76b8", "#3f3a7c"],
    glow: "c0",
    ground: () =>
      water("feast", {
        deep: "#1a1c50",
        main: "#2c2f74",
        light: "#6a4f98",
        glint: "#ffd9a0",
        shade: "#0a0a3050",
        lamps: ["#ff9a4a", "#ffcf6a", "#ff6a4a"],
      }),
  });
/** In the order of `CChapterBasic.sceneType`. */
export const cities = [river, south, wood, lake, pass, snow, harbour, feast];
