// The war drum, which the player hits to attack, and the dial around it, which tells what the blow is worth.
import { blur, disc, down, edge, glow, line, lit, oval, put, round, shape } from "../../art/draw";
import { quality, type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import settings from "../../tables/CPublic.json";

const { gold, cinnabar } = ramps;
const shade = "#071318";

// --- the dial; its middle lies at (240, 244) ---

const [CX, CY] = [240, 244];
const [INNER, OUTER] = [164, 222];

const around = (angle: number, radius: number) => {
  const turn = (angle * Math.PI) / 180;
  return [CX + radius * Math.cos(turn), CY - radius * Math.sin(turn)] as const;
};
const at = (angle: number, radius: number) =>
  around(angle, radius)
    .map((value) => value.toFixed(1))
    .join(" ");

/** A piece of a ring, clockwise from one angle to a smaller one. */
const arc = (from: number, to: number, inner: number, outer: number) =>
  `M${at(from, outer)}A${outer} ${outer} 0 0 1 ${at(to, outer)}L${at(to, inner)}A${inner} ${inner} 0 0 0 ${at(from, inner)}z`;

/** The colour of a field: the more it is worth, the higher the quality whose colour it has. */
const worth = (sector: number): Ramp =>
  sector ? quality(Math.min(sector + 1, 6)) : ["#f7ecd6", "#d9c7a4", "#a8916c", "#6b5742"];

function fields(): string {
  const weights = String(settings.find(({ id }) => id === 16702)?.value ?? "1")
    .split(",")
    .map(Number);
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let from = 180;
  return weights
    .map((weight, i) => {
      const to = from - (weight / total) * 180;
      const [light, main, deep, dark] = worth(i);
      const field =
        shape(arc(from, to, INNER, OUTER), lit(light, `${main}@36`, deep), edge()) +
        shape(arc(from - 1.4, to + 1.4, OUTER - 13, OUTER - 5), "#ffffff", 'opacity=".42"') +
        shape(arc(from, to, INNER, INNER + 9), dark, 'opacity=".35"');
      from = to;
      return field;
    })
    .join("");
}

function dial() {
  const studs = Array.from({ length: 19 }, (_, i) =>
    disc(...around(i * 10, OUTER + 7), 3.6, lit(gold[0], gold[2]), edge(1.2)),
  );
  const rays = Array.from({ length: 17 }, (_, i) =>
    shape(arc((i + 1) * 10 + 2.4, (i + 1) * 10 - 2.4, 124, 156), gold[2], `opacity="${i % 2 ? 0.16 : 0.3}"`),
  );
  const foot = (x: number) =>
    `<rect x="${x}" y="${CY - 2}" width="86" height="18" rx="5" fill="${lit(gold[0], gold[1], gold[3])}" ${edge()}/>`;
  return make(
    480,
    268,
    [
      shape(
        `M${at(180, INNER)}A${INNER} ${INNER} 0 0 1 ${at(0, INNER)}z`,
        down("#123a40", "#0a2028"),
        'opacity=".82"',
      ),
      ...rays,
      put("translate(5 7)", shape(arc(180, 0, INNER - 12, OUTER + 18), shade, `opacity=".5" ${blur(5)}`)),
      shape(arc(180, 0, INNER - 10, OUTER + 14), lit(gold[0], gold[1], gold[2], gold[3]), edge()),
      shape(
        arc(180, 0, INNER - 4, OUTER + 10.5),
        lit("#9a3a28", cinnabar[3]),
        `stroke="${gold[3]}" stroke-width="1.5"`,
      ),
      fields(),
      ...studs,
      foot(2),
      foot(392),
    ].join(""),
  );
}

/** The pointer that runs along the dial; it is hollow, so that the number stands in it. */
const pointer = () =>
  make(
    110,
    110,
    disc(55, 55, 54, glow("#fff6b000", "#fff6b000@40", "#ffe27ae0@58", "#ffb03a00")) +
      [36, 108, 180, 252, 324]
        .map((turn) => put(`rotate(${turn} 55 55)`, shape("M55 10Q61 20 55 26Q49 20 55 10z", "#fffbe0")))
        .join("") +
      disc(55, 55, 30, "none", 'stroke="#2b120e" stroke-width="12"') +
      disc(55, 55, 30, "none", `stroke="${gold[1]}" stroke-width="8"`) +
      disc(54, 54, 31, "none", 'stroke="#fffbe0" stroke-width="2.6"'),
  );

// --- the drum; its middle lies at (132, 132) ---

function drum(sinks: number) {
  const c = 132;
  const studs = Array.from({ length: 20 }, (_, i) =>
    put(`rotate(${i * 18} ${c} ${c})`, disc(c, c - 106, 7.4, round(gold[0], gold[1], gold[3]), edge(2))),
  );
  const scrolls = [45, 135, 225, 315].map((turn) =>
    put(
      `rotate(${turn} ${c} ${c})`,
      line(
        `M${c - 14} ${c - 70}q0 -10 8 -10q8 0 6 8M${c + 14} ${c - 70}q0 -10 -8 -10`,
        gold[3],
        3,
        'opacity=".3"',
      ),
    ),
  );
  return make(
    264,
    268,
    disc(c + 5, c + 12, 122, shade, `opacity=".55" ${blur(6)}`) +
      disc(c, c + 8, 120, lit(cinnabar[2], "#4a0d12"), edge(4)) +
      put(
        `translate(0 ${sinks})`,
        disc(c, c, 120, lit("#ff8a5c", `${cinnabar[1]}@36`, cinnabar[2]), edge(4)),
        disc(c - 1, c - 1.5, 114, "none", 'stroke="#ffc9a0" stroke-width="3" opacity=".7"'),
        ...studs,
        disc(c, c, 94, lit(gold[0], gold[1], gold[2]), edge()),
        disc(
          c,
          c,
          86,
          round("#fffdf0", "#ffe9ac@45", "#f4bc58@82", "#d98f34"),
          `stroke="${gold[3]}" stroke-width="2.4"`,
        ),
        disc(c, c, 70, "none", `stroke="${gold[3]}" stroke-width="2.6" opacity=".3"`),
        ...scrolls,
        oval(c - 22, c - 44, 46, 22, "#ffffff", `opacity=".6" ${blur(7)}`),
      ),
  );
}

export const drumPictures = { dial: dial(), pointer: pointer(), drum: drum(0), drumDown: drum(5) };
