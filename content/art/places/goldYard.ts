// Behind the prison a stream runs under the wall: here gold is washed, in the same late sun.
import { blur, box, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { floor, path, project } from "../town/iso";
import { bamboo, crate, ginkgo, pine, rock, shadow, stand } from "../town/props";
import { dust, H, W } from "./common";
import { brazier, n, paving, scale, walls } from "./jail";

const { gold, sky, stone, clay, wood } = ramps;
/** Where the walls meet. */
const [ox, oy] = [430, 520];
/** The banks of the stream, in tiles. */
const [near, far] = [5.5, 6.9];

const stream = () => {
  const roll = dice("gold stream");
  const ripples = Array.from({ length: 46 }, () => {
    const [x, y] = project(roll() * n, near + 0.25 + roll() * (far - near - 0.5));
    return `M${x} ${y}l${-8 - roll() * 12} ${6 + roll() * 9}`;
  }).join("");
  const grains = Array.from({ length: 40 }, () => {
    const [x, y] = project(roll() * n, near + 0.2 + roll() * (far - near - 0.4));
    return disc(x, y, 1.3 + roll() * 1.5, gold[0]);
  }).join("");
  const arch = () => {
    const [x, y] = project(0, (near + far) / 2);
    return put(
      `matrix(.8 .6 0 1 ${x} ${y})`,
      shape(
        "M-44 6V-22Q-42 -58 0 -60Q42 -58 44 -22V6z",
        lit(stone[0], stone[2], stone[3]),
        'stroke="#3a1c12" stroke-width="1.4"',
      ),
      shape("M-33 6V-20Q-31 -47 0 -48Q31 -47 33 -20V6z", down("#0f2226", "#1f4650")),
      line("M-20 4V-42M0 4V-48M20 4V-42", "#0c1518", 5),
      line("M-21 4V-42M-1 4V-48M19 4V-42", stone[2], 1.6),
    );
  };
  return [
    floor(0, near - 0.24, n, far + 0.24, 0, stone[1], 'stroke="#6d6455" stroke-width="1.4"'),
    floor(0, near, n, far, -4, down("#8fd0d2", sky[2], "#1f5d78"), 'stroke="#2a4a4c" stroke-width="2"'),
    line(ripples, "#e9fbff", 2, 'opacity=".7"'),
    grains,
    arch(),
  ].join("");
};

/** Two planks lead over the water. */
const bridge = (x: number) =>
  [0, 0.34, 0.68]
    .map((dx) =>
      floor(
        x + dx,
        near - 0.5,
        x + dx + 0.3,
        far + 0.5,
        7,
        clay[1],
        `stroke="${clay[3]}" stroke-width="1.4"`,
      ),
    )
    .join("");

/** Washed dust dries on a round tray of bamboo. */
const sieve = () => {
  const roll = dice("sieve");
  const grains = Array.from({ length: 26 }, () => {
    const [angle, far] = [roll() * 6.3, Math.sqrt(roll()) * 25];
    return disc(Math.cos(angle) * far, -32 + Math.sin(angle) * far * 0.56, 0.8 + roll() * 1.4, gold[0]);
  });
  return [
    oval(12, 2, 34, 13, "#5a3018", 'opacity=".35"'),
    line("M-22 -28L-26 4M22 -28L26 4M0 -18V12", clay[3], 6),
    line("M-22 -28L-26 4M22 -28L26 4M0 -18V12", clay[1], 3.4),
    oval(0, -27, 35, 21, clay[2], edge(1.4)),
    oval(0, -31, 35, 21, lit(clay[0], clay[1], clay[2]), edge(1.4)),
    oval(0, -32, 29, 16.5, lit(gold[0], gold[1], gold[2]), `stroke="${clay[3]}" stroke-width="1.2"`),
    line("M-20 -36Q-4 -44 14 -41M-24 -29Q0 -38 24 -33M-16 -22Q4 -28 20 -25", gold[2], 1.6, 'opacity=".8"'),
    ...grains,
  ].join("");
};

const sack = () => shadow(17) + put("translate(-21 -38) scale(.42)", motifs.rice(gold));

/** Carries the dust to the money house. */
const handcart = () =>
  [
    oval(14, 4, 52, 17, "#5a3018", 'opacity=".35"'),
    line("M-30 -8L-66 14M-16 0L-52 22", clay[3], 6),
    line("M-30 -8L-66 14M-16 0L-52 22", clay[1], 3.4),
    shape("M-32 -22L6 -46L42 -22L4 4z", clay[2], edge(1.4)),
    put("translate(-17 -60) scale(.36)", motifs.rice(gold)),
    put("translate(2 -52) scale(.36)", motifs.rice(gold)),
    put("translate(-14 -44) scale(.36)", motifs.rice(gold)),
    shape("M-32 -22L4 2V16L-32 -8z", lit(clay[0], clay[1]), edge(1.4)),
    shape("M42 -22L4 2V16L42 -8z", clay[2], edge(1.4)),
    line("M-20 -14V0M-8 -6V8", clay[3], 1.4),
    oval(24, 6, 15, 18, lit(clay[0], clay[1], clay[3]), edge(1.6)),
    oval(24, 6, 9.5, 12, "#5a3420"),
    line("M24 -8V20M12 6H36M15 -4L33 16M33 -4L15 16", clay[0], 2),
    disc(24, 6, 3.4, gold[1], edge(1)),
  ].join("");

/** A roof of mats on four posts: the day's dust is weighed below it. */
const weighing = () =>
  [
    oval(16, 6, 92, 40, "#3a4a4c", 'opacity=".42"'),
    line("M0 -40V-126M-74 0V-96M74 0V-96", wood[3], 8),
    line("M0 -40V-126M-74 0V-96M74 0V-96", wood[1], 5),
    shape("M-46 -14L0 -40L46 -14L0 12z", lit(clay[0], clay[1]), edge(1.4)),
    shape("M-46 -14L0 12V32L-46 6z", clay[1], edge(1.4)),
    shape("M46 -14L0 12V32L46 6z", clay[2], edge(1.4)),
    put("translate(-26 -58) scale(.54)", motifs.scales(gold)),
    put("translate(12 -26) scale(.26)", motifs.ingots(gold)),
    line("M0 40V-40", wood[3], 8),
    line("M0 40V-40", wood[1], 5),
    put(
      "translate(0 -32)",
      shape("M-96 -62L0 -118L96 -62L0 -6z", lit("#f6dc9a", "#d8a85c", "#a8743c"), edge(1.8)),
      shape("M0 -118L96 -62L0 -6z", "#7a4a2a", 'opacity=".22"'),
      line(
        "M-80 -71L16 -15M-64 -81L32 -25M-48 -90L48 -34M-32 -99L64 -43M-16 -109L80 -53M-64 -43L32 -99M-32 -25L64 -81",
        "#8a5a2c",
        1.6,
        'opacity=".7"',
      ),
      shape("M-96 -62L0 -6V4L-96 -52z", "#c08a48", edge(1.6)),
      shape("M96 -62L0 -6V4L96 -52z", "#8a5a30", edge(1.6)),
    ),
  ].join("");

/** What comes out of the water is dried, weighed and carried away over here. */
const nearBank = () =>
  [
    // sand that was spilt, and the ruts of the carts
    ...[
      [7, 8.4, 120, 44],
      [10.6, 10.2, 150, 60],
    ].map(([x = 0, y = 0, rx = 0, ry = 0]) => {
      const [px, py] = project(x, y);
      return oval(px, py, rx, ry, glow("#fff0b0c0", "#ffe09a60@60", "#ffe09a00"));
    }),
    shape(
      path([
        project(5.2, 12),
        project(5.2, n),
        project(n, n),
        project(n, 14.4),
        project(11, 14.4),
        project(11, 12),
      ]),
      "#1c4a62",
      'opacity=".42"',
    ),
    bridge(9),
    stand(5, 10.6, 0, ginkgo(), 1.7),
    ...[5.3, 6.6, 7.9].map((x) => stand(x, 8.4, 0, sieve(), 1.2)),
    stand(8, 12, 0, weighing(), 1.1),
    stand(11.2, 8.6, 0, handcart(), 1.15),
    ...[9.6, 10.3, 11, 11.7].map((x) => stand(x, 11.2, 0, sack(), 1.1)),
    ...[10, 10.7, 11.4].map((x) => stand(x, 11.9, 0, sack(), 1.1)),
    stand(13, 9.2, 0, rock("bank", 1.1)),
  ].join("");

/** The whole yard. Its lower edge is that of the screen; what matters stands above the middle. */
export const goldYard = () =>
  [
    box(0, 0, W, H, 0, down("#4b6a5c", "#5f8068@20", "#3f5a4c")),
    disc(80, 120, 520, glow("#ffe2a0a0", "#ffd08000")),
    [
      [60, 330, 1.7],
      [170, 250, 1.4],
      [300, 190, 1.2],
      [650, 270, 1.6],
      [560, 180, 1.3],
      [730, 380, 1.8],
      [420, 110, 1.1],
      [110, 120, 1.1],
    ]
      .map(([x, y, s]) => put(`translate(${x} ${y}) scale(${s})`, pine()))
      .join(""),
    put(
      `translate(${ox} ${oy}) scale(${scale})`,
      paving(),
      walls(),
      stream(),
      bridge(1.5),
      shape(
        path([
          project(0, 0),
          project(n, 0),
          project(n, 1.6),
          project(1.4, 1.6),
          project(1.4, 2.2),
          project(0, 2.2),
        ]),
        "#1c4a62",
        'opacity=".5"',
      ),
      nearBank(),
      stand(0.7, 4.4, 0, bamboo(), 1.1),
      stand(0.5, 3.7, 0, rock("gold", 0.8)),
      stand(5.6, 0.9, 0, crate(), 1.2),
      stand(4.9, 0.8, 0, crate(), 1.2),
    ),
    brazier(64, 800, 0.62),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#ffe0a0c0", "#ffd08040@44", "#0c3040a0"))}</g>`,
    oval(400, 830, 300, 120, glow("#ffe9a860", "#ffe9a800"), blur(6)),
    dust("gold yard", 40, 420, 660, 520, 44),
  ].join("");
