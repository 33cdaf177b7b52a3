// Behind the prison a stream runs under the wall: here gold is washed, in the same late sun.
import { blur, box, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { floor, path, project } from "../town/iso";
import { bamboo, crate, pine, rock, stand } from "../town/props";
import { dust, H, W } from "./common";
import { brazier, n, paving, scale, walls } from "./jail";

const { gold, sky, stone, clay } = ramps;
/** Where the walls meet. */
const [ox, oy] = [430, 520];
/** Of the stream, between two tiles. */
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

/** Its lower edge is that of the screen; what matters stands above the middle. */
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
