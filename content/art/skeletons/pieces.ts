// The pictures that a figure consists of, and where they lie in its drawing and on its page.
import { drawing } from "../draw";
import type { Layers } from "../people/figure";

type Box = readonly [x: number, y: number, width: number, height: number];

/** Pixels for each unit of the drawing, whose face lies around (0, 0) and whose feet stand at 1055. */
export const SCALE = 0.7;

interface Piece {
  inDrawing: Box;
  /** In pixels. */
  onPage: readonly [x: number, y: number];
}

const whole: Piece = { inDrawing: [-320, -240, 640, 1370], onPage: [0, 0] };

export type Pieces = Partial<Record<keyof Layers, Piece>>;

/** Whoever isn't a person is drawn in one. */
export const inOne: Pieces = { body: whole };

export const piecesOf = (isChild: boolean): Pieces => ({
  body: whole,
  arms: { inDrawing: [-320, 110, 640, 950], onPage: [448, 0] },
  lids: { inDrawing: [-100, isChild ? 235 : -30, 200, 80], onPage: [448, 670] },
});

const placed = (pieces: Pieces) =>
  Object.entries(pieces).map(([name, { inDrawing, onPage }]) => {
    const [, , width, height] = inDrawing;
    return { name, inDrawing, box: [...onPage, width * SCALE, height * SCALE].map(Math.round) };
  });

export function page(pieces: Pieces, layers: Partial<Layers>): string {
  const all = placed(pieces);
  const [width, height] = [0, 1].map((side) =>
    Math.max(...all.map(({ box }) => (box[side] ?? 0) + (box[side + 2] ?? 0))),
  );
  const pictures = all.map(({ name, inDrawing, box: [x, y, w, h] }) => {
    const view = `x="${x}" y="${y}" width="${w}" height="${h}" viewBox="${inDrawing.join(" ")}"`;
    return `<svg ${view}>${layers[name as keyof Layers] ?? ""}</svg>`;
  });
  return drawing(width ?? 0, height ?? 0, pictures.join(""));
}

export const atlas = (name: string, pieces: Pieces): string =>
  [`${name}.png`, ...placed(pieces).map((piece) => `${piece.name} ${piece.box.join(" ")}`)].join("\n");
