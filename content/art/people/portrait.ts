// One person in every size: half and whole figures, cards and round heads.
import { clipped, disc, down, drawing, glow, put } from "../draw";
import { quality } from "../look";
import { part } from "../parts";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import { figure, measure } from "./figure";
import type { Person } from "./Person";

/** The soles of everybody stand here in a whole figure. */
const FLOOR = 424;

/** People on one floor; twins stand close together. */
export const standing = (people: readonly Person[]) =>
  people
    .map((person, i) => {
      const floor = put(`translate(0 ${FLOOR - measure(person).soles})`, figure(person));
      return people.length < 2 ? floor : put(`translate(${i ? 66 : -66} ${FLOOR * 0.12}) scale(0.88)`, floor);
    })
    .join("");

export function wholeFigure(people: readonly Person[], width: number): Picture {
  const height = width * 1.5;
  return { width, height, svg: drawing(width, height, standing(people), "-233 -262 467 700.5") };
}

interface Frame {
  /** The middle of the face. */
  x: number;
  y: number;
  scale: number;
  /** How far the face may move aside for what the leading hand holds, and how small the figure may become for it. */
  aside: number;
  smallest: number;
}

/** Puts the face at its place in a frame and keeps what the leading hand holds inside. */
function framed(person: Person, { x, y, scale, aside, smallest }: Frame): string {
  const {
    head: [faceX, faceY],
    reach: out,
    far,
  } = measure(person);
  const fitting = Math.max(smallest, Math.min(scale, (x + aside) / out));
  const shift = Math.max(0, Math.min(aside, out * fitting - x)) * far;
  return put(
    `translate(${x - shift - faceX * fitting} ${y - faceY * fitting}) scale(${fitting})`,
    figure(person),
  );
}

export function halfFigure(people: readonly Person[], width: number): Picture {
  const height = Math.round(width * 1.606);
  const frame: Frame = { x: 170, y: 185, scale: 1.12, aside: 52, smallest: 0.92 };
  const body = people.map((person, i) =>
    people.length < 2
      ? framed(person, frame)
      : framed(person, { x: i ? 236 : 104, y: i ? 226 : 206, scale: 0.86, aside: 0, smallest: 0.86 }),
  );
  return { width, height, svg: drawing(width, height, body.join(""), "0 0 340 546") };
}

const layer = (name: string, x: number, y: number, width: number, height: number) =>
  part(name)
    ?.svg.replace("<svg ", `<svg x="${x}" y="${y}" `)
    .replace(/width="[\d.]+" height="[\d.]+"/, `width="${width}" height="${height}"`) ?? "";

/** A card: people on the ground of a quality, in its frame. */
export function card(people: readonly Person[], level: number): Picture {
  const frame: Frame = { x: 110, y: 126, scale: 0.86, aside: 38, smallest: 0.72 };
  const body =
    layer(`cardGround${level}`, 0, 0, 220, 320) +
    clipped(
      "card",
      '<rect x="8" y="8" width="204" height="304" rx="14"/>',
      ...people.slice(0, 1).map((person) => framed(person, frame)),
    ) +
    layer(`cardFrame${level}`, 0, 0, 220, 320);
  return { width: 220, height: 320, svg: drawing(220, 320, body) };
}

/** Head and shoulders around the middle of the face, with nothing in the hands. */
export function bust(person: Person): string {
  const { head, headSize } = measure(person);
  const calm: Person = {
    ...person,
    lead: "down",
    near: "down",
    burden: undefined,
    beside: undefined,
    wears: [],
  };
  return put(`scale(${1 / headSize}) translate(${-head[0]} ${-head[1]})`, figure(calm));
}

/** The ground of a round head, in the colour of its quality, since a ring lies around it. */
export function headGround(level: number): string {
  const ramp = quality(level);
  return disc(0, 0, 160, down(ramp[1], ramp[2])) + disc(-14, -12, 110, glow(`${ramp[0]}e0`, `${ramp[0]}00`));
}

export function roundHead(people: readonly Person[], level: number, width: number): Picture {
  const pair = people.length > 1;
  const heads = people.map((person, i) =>
    pair
      ? put(`translate(${i ? 44 : -44} ${i ? 22 : 4}) scale(0.74)`, bust(person))
      : put("translate(0 6)", bust(person)),
  );
  return cut(220, 220, put("translate(110 110)", headGround(level), ...heads), width / 220, 220);
}
