// The pictures that a figure consists of, and where they lie in its drawing and on its page.
import { drawing } from "../draw";
import { bounds } from "../raster";

type Box = readonly [x: number, y: number, width: number, height: number];

/** Pixels for each unit of the drawing. */
const SHARP = 1.5;
/** Room around a piece, since its lines and shades reach beyond its outline. */
const MARGIN = 4;

export interface Piece {
  name: string;
  svg: string;
  inDrawing: Box;
  /** In pixels. */
  onPage: Box;
}

/** Cuts out every layer as close as possible, and puts the pieces side by side. `finish` may draw beyond that size. */
export function piecesOf(
  layers: Readonly<Record<string, string | undefined>>,
  finish = (svg: string) => svg,
): Piece[] {
  let right = 0;
  return Object.entries(layers)
    .flatMap(([name, svg]) => (svg ? [{ name, svg }] : []))
    .map(({ name, svg }) => {
      const { x, y, width, height } = bounds(drawing(1000, 1000, svg));
      const inDrawing: Box = [
        Math.floor(x) - MARGIN,
        Math.floor(y) - MARGIN,
        Math.ceil(width) + 2 * MARGIN,
        Math.ceil(height) + 2 * MARGIN,
      ];
      const onPage: Box = [right, 0, Math.round(inDrawing[2] * SHARP), Math.round(inDrawing[3] * SHARP)];
      right += onPage[2] + 2;
      return { name, svg: finish(svg), inDrawing, onPage };
    });
}

export function page(pieces: readonly Piece[]): string {
  const pictures = pieces.map(({ svg, inDrawing, onPage: [x, y, width, height] }) => {
    const place = `x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${inDrawing.join(" ")}"`;
    return `<svg ${place}>${svg}</svg>`;
  });
  const right = Math.max(...pieces.map(({ onPage: [x, , width] }) => x + width));
  const bottom = Math.max(...pieces.map(({ onPage: [, y, , height] }) => y + height));
  return drawing(right, bottom, pictures.join(""));
}

export const atlas = (name: string, pieces: readonly Piece[]): string =>
  [`${name}.png`, ...pieces.map((piece) => [piece.name, ...piece.onPage].join(" "))].join("\n");
