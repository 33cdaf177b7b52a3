// What small people carry. The right hand holds it.
import { disc, edge, glow, line, oval, put, round, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import type { Gear } from "./body";
import type { Seen, View } from "./rig";
import { short } from "./short";

const { wood, gold, cinnabar, jade, paper, clay, leaf, rose, silver } = ramps;

const stick = (from: Seen, to: Seen, ramp: Ramp = wood, width = 1.8) => {
  const d = `M${from.x} ${from.y}L${to.x} ${to.y}`;
  return line(d, colours.outline, width + 1.6) + line(d, ramp[1], width);
};

/** The hand that `body` raises for gear. */
const hand = (view: View, up = 0) => view.see(-9, 4.5, 27 + up);

export const parasol =
  (ramp: Ramp): Gear =>
  (view) => {
    const top = view.see(-5, 0.5, 70);
    const ribs = [-15, -8, 0, 8, 15].map(
      (x) => `M0 -9.5Q${x * 0.7} -7 ${x} ${short(2.6 - Math.abs(x) * 0.12)}`,
    );
    return [
      [hand(view).near - 0.5, stick(hand(view, -8), top, clay, 1.4)],
      [
        30,
        put(
          `translate(${top.x} ${top.y})`,
          oval(0, 0, 21, 5.4, ramp[3], edge(1.2)),
          shape(
            "M-21 0Q-15 -8 0 -10.5Q15 -8 21 0Q17 3.4 10.5 1.8Q5 5 0 2.6Q-5 5 -10.5 1.8Q-17 3.4 -21 0z",
            round(ramp[0], ramp[1], ramp[2]),
            edge(1.2),
          ),
          line(ribs.join(""), ramp[3], 0.7, 'opacity=".55"'),
          [-11, 1, 11].map((x) => disc(x, -3.4 - (x === 1 ? 1 : 0), 1.5, ramp[0], 'opacity=".9"')).join(""),
          disc(0, -11, 1.6, gold[1], edge(0.8)),
        ),
      ],
    ];
  };

const hanging = (view: View, f: number, load: Ramp) => {
  const end = view.see(-5, f, 39);
  const basket = view.see(-5, f, 12);
  return [
    basket.near,
    line(
      `M${end.x} ${end.y}L${short(basket.x - 6)} ${basket.y}M${end.x} ${end.y}L${short(basket.x + 6)} ${basket.y}`,
      wood[2],
      0.9,
    ) +
      put(
        `translate(${basket.x} ${basket.y})`,
        [-4, 0, 4]
          .map((x) => disc(x, -1.4 - (x ? 0 : 1.6), 3.2, round(load[0], load[1], load[2]), edge(0.8)))
          .join(""),
        shape("M-7.4 0Q0 3 7.4 0L5.8 7.4Q0 10.4 -5.8 7.4z", round(gold[1], clay[1], clay[2]), edge(1.1)),
        line("M-6.8 3Q0 6 6.8 3", clay[3], 0.7, 'opacity=".6"'),
      ),
  ] as const;
};

export const carryingPole =
  (load: Ramp): Gear =>
  (view) => [
    hanging(view, -17, load),
    hanging(view, 17, load),
    [view.cos < -0.3 ? 14 : 7, stick(view.see(-5, -18, 39.5), view.see(-5, 18, 39.5), wood, 1.9)],
  ];

export const sabre: Gear = (view) => {
  const [hilt, tip] = [view.see(9, 6, 23), view.see(10, -10, 12)];
  const knob = disc(hilt.x, hilt.y, 1.9, gold[1], edge(0.9));
  return [[view.see(12, 0, 0).near, stick(hilt, tip, cinnabar, 2.2) + knob]];
};

export const staff: Gear = (view) => [
  [hand(view).near + 4, stick(view.see(-10, 7, 1), view.see(-10, 7, 42), wood, 2)],
];

export const pinwheel: Gear = (view, pose) => {
  const top = view.see(-15, 6, 58);
  const petal = (turn: number, ramp: Ramp) =>
    put(`rotate(${turn})`, shape("M0 0Q1 -8 8 -7.6Q5 -3 0 0z", ramp[1], edge(0.7)));
  return [
    [
      hand(view).near + 4,
      stick(hand(view, -3), top, wood, 1.2) +
        put(
          `translate(${top.x} ${top.y}) rotate(${short(pose.feet[0][0] * 30)})`,
          petal(0, cinnabar),
          petal(90, gold),
          petal(180, jade),
          petal(270, ramps.sky),
          disc(0, 0, 1.2, paper[0]),
        ),
    ],
  ];
};

export const haws: Gear = (view) => {
  const top = view.see(-10, 7, 60);
  const berries = [-1, 0, 1].flatMap((row) =>
    [-1, 1].map(
      (side) =>
        line(`M0 ${row * 5}L${side * 8} ${row * 5 - 4}`, clay[2], 0.8) +
        disc(side * 5, row * 5 - 2.6, 1.9, cinnabar[1], edge(0.6)) +
        disc(side * 8, row * 5 - 4.2, 1.9, round("#ffd0c0", cinnabar[1], cinnabar[2]), edge(0.6)),
    ),
  );
  return [
    [
      hand(view).near + 4,
      stick(view.see(-10, 7, 18), top, wood, 1.8) +
        put(
          `translate(${top.x} ${top.y})`,
          oval(0, 0, 4.6, 9, round(gold[0], gold[1], clay[1]), edge(1)),
          ...berries,
        ),
    ],
  ];
};

export const lantern: Gear = (view) => {
  const tip = view.see(-11, 12, 34);
  return [
    [
      tip.near + 3,
      disc(tip.x, tip.y + 8, 13, glow("#ffd98070", "#ffd98000")) +
        stick(hand(view, -3), tip, wood, 1.2) +
        put(
          `translate(${tip.x} ${tip.y + 7.5})`,
          oval(0, 0, 4.8, 5.4, round("#ffe7a0", cinnabar[0], cinnabar[1]), edge(1)),
          line("M-2.6 -5H2.6M-2.6 5H2.6", gold[1], 1.5),
          line("M0 6V10", gold[2], 1.2),
        ),
    ],
  ];
};

export const fan: Gear = (view) => {
  const at = hand(view, 1);
  return [
    [
      at.near + 4,
      put(
        `translate(${at.x} ${at.y}) rotate(${short(20 * view.cos)})`,
        shape("M0 0L-7 -7Q0 -12.5 7 -7z", round(paper[0], paper[0], paper[1]), edge(0.9)),
        line("M0 0L-3.4 -9M0 0L0 -9.8M0 0L3.4 -9", wood[1], 0.6),
      ),
    ],
  ];
};

export const flowers: Gear = (view) => {
  const at = view.see(-8, 7, 21);
  return [
    [
      at.near + 4,
      put(
        `translate(${at.x} ${at.y})`,
        line("M-5.5 0Q0 -13 5.5 0", wood[1], 1.5),
        [
          [-3.6, -2.2, rose],
          [0, -4, gold],
          [3.6, -2.2, cinnabar],
          [-1.6, -0.6, leaf],
          [2, -0.8, rose],
        ]
          .map(([x, y, ramp]) => disc(x as number, y as number, 2.6, (ramp as Ramp)[1], edge(0.6)))
          .join(""),
        shape("M-6.4 0Q0 2.4 6.4 0L4.8 5.6Q0 7.6 -4.8 5.6z", round(gold[1], clay[1], clay[2]), edge(1)),
      ),
    ],
  ];
};

export const spear: Gear = (view) => {
  const top = view.see(-10.5, 7, 66);
  return [
    [
      hand(view).near + 4,
      stick(view.see(-10.5, 7, 2), top, wood, 1.8) +
        put(
          `translate(${top.x} ${top.y})`,
          shape("M0 -11L3 -2L0 1L-3 -2z", round(...([silver[0], silver[1], silver[2]] as const)), edge(0.9)),
          shape("M-2.6 1Q0 9 2.6 1z", cinnabar[1], edge(0.7)),
        ),
    ],
  ];
};
