// Creatures and vehicles that are played like effects.
import { disc, down, edge, glow, line, lit, oval, put, round, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { stacked, View } from "../rig";
import { short } from "../short";
import type { Moment } from "./particles";

const { clay, wood, paper, cinnabar, gold, rose, sky, silver, night } = ramps;
const full = 2 * Math.PI;
const fur: Ramp = ["#b88a68", "#7d5540", "#50332a", "#2e1c18"];

/** The mole that plays tricks on the estate: it hops along with a stolen coin bag. */
export function mole(dir: number, t: number, hop: number): string {
  const view = new View(dir);
  const up = hop * Math.abs(Math.sin(t * full));
  const paw = hop * 0.5 * Math.sin(t * full);
  const spot = (s: number, f: number, z: number) => view.see(s, f, z + up);
  const ball = (s: number, f: number, z: number, w: number, h: number, ramp: Ramp, more = 0) => {
    const { x, y, near } = spot(s, f, z);
    return [
      near + more,
      oval(x, y, w, h, round(ramp[0], ramp[1], ramp[2]), edge(w > 3 ? 1.4 : 0.8)),
    ] as const;
  };
  const eye = (s: number) => {
    const { x, y, near } = spot(s, 10, 27);
    return [
      near + 4,
      near > 2 ? oval(x, y, 1.6, 2.2, "#1c100e") + disc(x - 0.5, y - 0.8, 0.6, "#fff") : "",
    ] as const;
  };
  return stacked([
    ball(6, paw, 2, 4.4, 2.8, rose),
    ball(-6, -paw, 2, 4.4, 2.8, rose),
    ball(0, 0, 13, 13, 12.5, fur),
    ball(0, 1.5, 24, 10.6, 9.6, fur, 2),
    ball(0, 9, 11, 7.4, 7.6, [paper[0], paper[1], paper[2], paper[3]], -1),
    ball(0, 12, 23, 3.4, 2.8, rose, 3),
    ball(8, -1, 32, 3.2, 3.2, fur, 1),
    ball(-8, -1, 32, 3.2, 3.2, fur, 1),
    eye(4),
    eye(-4),
    ball(11, 5 + paw, 14, 3.2, 3.2, rose, 2),
    ball(-11, 5 - paw, 14, 3.2, 3.2, rose, 2),
    ball(-12, -5, 18, 7, 7.6, cinnabar),
    ball(-12, -5, 25.5, 3.4, 2, gold, 1),
  ]);
}

/** A river boat across the way, around the feet of the person who stands in it. */
export const boat: Moment = (t) => {
  const rock = Math.sin(t * full) * 1.6;
  const wave = (turn: number) => {
    const out = (t + turn) % 1;
    const [x, y] = [96 + out * 34, 4 + out * 8];
    return [-1, 1]
      .map((side) =>
        line(
          `M${short(side * (x - 62))} ${short(y + 16)}Q${short(side * x)} ${short(y + 14)} ${short(side * (x + 12))} ${short(y - 8)}`,
          "#ffffff",
          3,
          `opacity="${short((1 - out) * 0.75)}"`,
        ),
      )
      .join("");
  };
  return (
    oval(0, 12, 104, 17, "#1d3f5c", 'opacity=".3"') +
    wave(0) +
    wave(0.5) +
    put(
      `translate(0 ${short(rock)}) rotate(${short(rock * 0.5)})`,
      shape(
        "M-100 -52Q-58 -24 0 -24Q58 -24 100 -52Q96 -8 58 8Q0 18 -58 8Q-96 -8 -100 -52z",
        down(clay[0], clay[1], clay[2]),
        edge(3),
      ),
      line("M-92 -30Q-50 -6 0 -5Q50 -6 92 -30", wood[3], 2.4, 'opacity=".5"'),
      line("M-99 -51Q-58 -23 0 -23Q58 -23 99 -51", gold[1], 4.5),
      disc(-98, -52, 5.5, cinnabar[1], edge(2)),
      disc(98, -52, 5.5, cinnabar[1], edge(2)),
    )
  );
};

/** A junk under sail, heading to the right. */
export const junk: Moment = (t) => {
  const sail = (x: number, height: number, width: number) => {
    const belly = 5 + Math.sin(t * full) * 2;
    const ribs = [0.25, 0.5, 0.75].map(
      (share) =>
        `M${x - width * 0.2} ${-16 - height * share}Q${x + width * 0.5} ${-18 - height * share} ${x + width + belly * 0.7} ${-13 - height * share * 0.94}`,
    );
    return (
      line(`M${x} -10V${-24 - height}`, wood[2], 3) +
      shape(
        `M${x - width * 0.25} -14L${x - width * 0.1} ${-18 - height}L${x + width * 0.8} ${-10 - height}Q${x + width + belly * 2} ${-height * 0.5} ${x + width} -14z`,
        lit(paper[0], paper[1], clay[0]),
        edge(1.8),
      ) +
      line(ribs.join(""), cinnabar[2], 1.8)
    );
  };
  const foam = Array.from({ length: 5 }, (_, i) => {
    const far = (t + i / 5) % 1;
    return oval(
      30 - far * 90,
      13 + (i % 2) * 3,
      8 * (1 - far) + 3,
      3,
      "#fff",
      `opacity="${short(0.8 - far * 0.7)}"`,
    );
  });
  return (
    put(
      `translate(0 ${short(Math.sin(t * full) * 2)}) rotate(${short(Math.cos(t * full) * 1.6)})`,
      sail(-24, 34, 24),
      sail(6, 48, 28),
      shape(
        "M-50 -18Q-46 -8 -34 -8H34Q46 -10 54 -20Q50 8 34 12H-32Q-48 8 -50 -18z",
        lit(clay[0], clay[1], clay[2]),
        edge(2),
      ),
      line("M-46 -3Q0 3 48 -6", gold[1], 2.6),
      shape("M-50 -18h16v-8h-14z", lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(1.8)),
    ) + foam.join("")
  );
};

/** A crane that flies to the left. */
export const crane: Moment = (t) => {
  const beat = Math.sin(t * full);
  const wing = (far: boolean) =>
    shape(
      `M-4 0Q4 ${short(-16 * beat)} ${far ? 8 : 16} ${short(-34 * beat)}Q20 ${short(-24 * beat)} 26 ${short(-26 * beat)}Q18 ${short(-8 * beat)} 14 2z`,
      far ? silver[1] : lit("#fff", silver[0], silver[1]),
      edge(1.2),
    ) +
    (far
      ? ""
      : shape(
          `M16 ${short(-34 * beat)}Q20 ${short(-24 * beat)} 26 ${short(-26 * beat)}L21 ${short(-17 * beat)}L12 ${short(-22 * beat)}z`,
          night[3],
        ));
  return put(
    `translate(0 ${short(beat * 3)})`,
    wing(true),
    line("M20 1L42 5M20 3L42 8", night[3], 1.4),
    shape("M-14 0Q0 -8 22 2Q4 10 -14 0z", lit("#fff", silver[0], silver[1]), edge(1.2)),
    line("M-12 0Q-22 2 -30 -5", "#3a1c12", 5.4),
    line("M-12 0Q-22 2 -30 -5", "#fff", 3),
    disc(-31, -6, 3.4, "#fff", edge(1.1)),
    disc(-31, -8.4, 1.9, cinnabar[1]),
    line("M-34 -5L-43 -3", gold[2], 1.8),
    wing(false),
  );
};

/** A hand that shows how to drag. */
export const draggingHand: Moment = (t) => {
  const way = Math.min(1, Math.max(0, (t - 0.15) / 0.55));
  const x = -46 + 92 * (way < 0.5 ? 2 * way * way : 1 - 2 * (1 - way) ** 2);
  const gone = t > 0.85 ? (1 - t) / 0.15 : 1;
  const hand =
    "M-4 0Q-4 -5 0 -5Q4 -5 4 0V16Q6 13 10 14Q12 12 16 14Q19 12 22 15Q27 15 27 22Q28 34 22 40V48H2V41Q-8 34 -13 24Q-15 19 -11 18Q-8 17 -4 23z";
  return (
    line(`M-46 0H${short(x)}`, "#fff6cf", 9, `opacity="${short(0.55 * gone)}"`) +
    `<g opacity="${short(gone)}">${disc(x, 0, 17, glow("#fff6cfe0", "#f8d27300"))}${put(
      `translate(${short(x)} ${t < 0.12 ? short(6 - t * 50) : 0})`,
      shape(hand, lit("#ffeedd", "#fbd9bd", "#e5ac8a"), edge(2.2)),
      line("M10 15V24M16 15V24M22 17V25", "#a9694f", 1.4),
      shape("M1 44H24V54H1z", lit(sky[0], sky[1], sky[2]), edge(2.2)),
    )}</g>`
  );
};

/** An ox before a loaded cart. */
export function oxcart(dir: number, t: number): string {
  const view = new View(dir);
  const step = (turn: number) => 4 * Math.sin((t + turn) * full);
  const ball = (
    s: number,
    f: number,
    z: number,
    side: number,
    front: number,
    high: number,
    ramp: Ramp,
    more = 0,
  ) => {
    const { x, y, near } = view.see(s, f, z);
    return [
      near + more,
      oval(x, y, view.width(side, front), high, round(ramp[0], ramp[1], ramp[2]), edge(side > 2 ? 1.5 : 0.9)),
    ] as const;
  };
  const leg = (s: number, f: number, turn: number) => {
    const [top, foot] = [view.see(s, f, 14), view.see(s, f + step(turn), 1)];
    const d = `M${top.x} ${top.y}L${foot.x} ${foot.y}`;
    return [top.near - 5, line(d, "#3a1c12", 6.4) + line(d, fur[1], 3.8)] as const;
  };
  const wheel = (s: number) => {
    const { x, y, near } = view.see(s, -12, 10);
    const wide = Math.max(2, 10 * Math.abs(view.sin));
    const spokes = [0, 1, 2].map((i) => {
      const a = (i / 3 + t / 3) * Math.PI;
      const [dx, dy] = [short(Math.cos(a) * wide * 0.9), short(Math.sin(a) * 9)];
      return `M${-dx} ${-dy}L${dx} ${dy}`;
    });
    return [
      near + Math.sign(s * -view.sin) * 14,
      put(
        `translate(${x} ${y})`,
        oval(0, 0, wide, 10, "none", 'stroke="#3a1c12" stroke-width="5"'),
        oval(0, 0, wide, 10, "none", `stroke="${clay[1]}" stroke-width="2.4"`),
        line(spokes.join(""), wood[1], 1.5),
      ),
    ] as const;
  };
  const corner = (s: number, f: number, z: number) => {
    const { x, y } = view.see(s, f, z);
    return `${x} ${y}`;
  };
  const sides = [
    [11, -26, 11, 4],
    [-11, -26, -11, 4],
    [-11, 4, 11, 4],
    [-11, -26, 11, -26],
  ] as const;
  const planks = sides.map(([s0, f0, s1, f1], i) => {
    const { near } = view.see((s0 + s1) / 2, (f0 + f1) / 2, 0);
    const { near: middle } = view.see(0, -11, 0);
    const d = `M${corner(s0, f0, 11)}L${corner(s1, f1, 11)}L${corner(s1, f1, 22)}L${corner(s0, f0, 22)}z`;
    return [
      near,
      near > middle
        ? shape(d, lit(i % 2 ? clay[1] : clay[0], clay[1], clay[2]), edge(1.5))
        : shape(d, wood[2]),
    ] as const;
  });
  const shaft = (s: number) => {
    const [from, to] = [view.see(s, 2, 14), view.see(s, 26, 19)];
    const d = `M${from.x} ${from.y}L${to.x} ${to.y}`;
    return [
      view.see(s, 18, 0).near + Math.sign(-s * view.sin) * 4,
      line(d, "#3a1c12", 4) + line(d, wood[1], 2),
    ] as const;
  };
  return stacked([
    shaft(8),
    shaft(-8),
    leg(4, 12, 0),
    leg(-4, 12, 0.5),
    leg(4, 28, 0.5),
    leg(-4, 28, 0),
    ball(0, 20, 18, 8, 14, 8.6, fur),
    ball(0, 36, 21, 5.6, 6.6, 6, fur, 2),
    ball(0, 42, 18.6, 3.6, 3, 3.2, rose, 3),
    ball(5, 35, 27, 1.8, 1.8, 3.2, [paper[0], paper[0], paper[1], paper[2]], 3),
    ball(-5, 35, 27, 1.8, 1.8, 3.2, [paper[0], paper[0], paper[1], paper[2]], 3),
    wheel(13),
    wheel(-13),
    ...planks,
    ball(4, -18, 25, 7, 7, 6.6, gold, 2),
    ball(-4, -8, 25, 7, 7, 6.6, [paper[0], paper[1], paper[2], paper[3]], 2),
    ball(0, -13, 32, 7, 7, 6, cinnabar, 3),
  ]);
}
