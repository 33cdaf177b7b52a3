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
    const [x, y] = onPage;
    const width = Math.round(inDrawing[2] * SCALE);
    const height = Math.round(inDrawing[3] * SCALE);
    return { name: name as keyof Layers, inDrawing, x, y, width, height };
  });

export function page(pieces: Pieces, layers: Partial<Layers>): string {
  const all = placed(pieces);
  const pictures = all.map(({ name, inDrawing, x, y, width, height }) => {
    const place = `x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${inDrawing.join(" ")}"`;
    return `<svg ${place}>${layers[name] ?? ""}</svg>`;
  });
  const right = Math.max(...all.map(({ x, width }) => x + width));
  const bottom = Math.max(...all.map(({ y, height }) => y + height));
  return drawing(right, bottom, pictures.join(""));
}

export const atlas = (name: string, pieces: Pieces): string =>
  [
    `${name}.png`,
    ...placed(pieces).map((piece) => [piece.name, piece.x, piece.y, piece.width, piece.height].join(" ")),
  ].join("\n");
