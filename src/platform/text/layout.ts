import type { Texture } from "pixi.js";
import { isWidePunctuation, splitCharacters } from "./characters";
import { characterWidths, LINE_HEIGHT, type TextFace, wholePixels } from "./metrics";
import type { TextRun } from "./TextRun";
import { textArt } from "./textArt";
import { wrapLines } from "./wrap";

export interface TextBase extends TextFace {
  color: number;
}

export interface TextLook extends TextBase {
  underline: boolean;
  link: string | undefined;
  /** A picture in the place of one character. */
  picture: Texture | null;
}

/** Characters side by side on a line that have the same look. */
export interface Piece {
  text: string;
  look: TextLook;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  y: number;
  width: number;
  height: number;
  /** How far below the line's top it lies. */
  baseline: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

export interface LayoutRules {
  /** Where lines wrap. */
  limit: number;
  lineSpacing: number;
  /** Applied to all sizes. */
  scale: number;
}

/** Characters of one paragraph, with their widths and looks side by side. */
interface Paragraph {
  characters: string[];
  widths: number[];
  looks: TextLook[];
}

/** Shares of the font size that put a Chinese character in the middle of its line. */
const ASCENT = 0.98;
const DESCENT = LINE_HEIGHT - ASCENT;
export const MIDDLE = (ASCENT - DESCENT) / 2;
const PICTURE = "\ufffc";

export function layoutText(
  runs: readonly TextRun[],
  base: TextBase,
  { limit, lineSpacing, scale }: LayoutRules,
): TextLayout {
  const lines: Line[] = [];
  if (!runs.length) return { lines, width: 0, height: 0 };
  let width = 0;
  let y = 0;
  for (const paragraph of toParagraphs(runs, base, scale)) {
    const starts = wrapLines(paragraph.characters, paragraph.widths, limit);
    for (let i = 0; i < starts.length; i++) {
      const end = starts[i + 1];
      const line = toLine(
        paragraph,
        starts[i] as number,
        end ?? paragraph.characters.length,
        end !== undefined,
      );
      setHeight(line, base.size * scale);
      line.y = y;
      y += line.height + lineSpacing;
      width = Math.max(width, line.width);
      lines.push(line);
    }
  }
  return { lines, width: wholePixels(width), height: wholePixels(y - lineSpacing) };
}

function toParagraphs(runs: readonly TextRun[], base: TextBase, scale: number): Paragraph[] {
  let current: Paragraph = { characters: [], widths: [], looks: [] };
  const paragraphs = [current];
  const add = (characters: string[], widths: number[], look: TextLook) => {
    for (let i = 0; i < characters.length; i++) {
      current.characters.push(characters[i] as string);
      current.widths.push(widths[i] as number);
      current.looks.push(look);
    }
  };
  for (const run of runs) {
    const look: TextLook = {
      font: run.font ?? base.font,
      size: (run.size ?? base.size) * scale,
      bold: run.bold ?? base.bold,
      italic: run.italic ?? base.italic,
      color: run.color ?? base.color,
      underline: run.underline ?? false,
      link: run.link,
      picture: run.picture ? textArt.picture(run.picture) : null,
    };
    if (look.picture) add([PICTURE], [look.picture.orig.width * scale], look);
    run.text.split(/\r\n|\r|\n/).forEach((text, i) => {
      if (i) {
        current = { characters: [], widths: [], looks: [] };
        paragraphs.push(current);
      }
      const characters = splitCharacters(text);
      add(characters, characterWidths(characters, look), look);
    });
  }
  return paragraphs;
}

function toLine(
  { characters, widths, looks }: Paragraph,
  start: number,
  end: number,
  wrapped: boolean,
): Line {
  const line: Line = { pieces: [], y: 0, width: 0, height: 0, baseline: 0 };
  let last = end;
  while (wrapped && last > start && characters[last - 1] === " ") last--;
  let piece: Piece | undefined;
  for (let i = start; i < last; i++) {
    const look = looks[i] as TextLook;
    // Browsers draw two wide punctuation marks closer together than they measure them alone.
    const trimmed = isWidePunctuation(characters[i - 1]) && isWidePunctuation(characters[i]);
    if (piece?.look !== look || trimmed) {
      piece = { text: "", look, x: line.width, width: 0 };
      line.pieces.push(piece);
    }
    piece.text += characters[i];
    piece.width += widths[i] as number;
    line.width += widths[i] as number;
  }
  return line;
}

function setHeight(line: Line, emptySize: number): void {
  let below = 0;
  for (const piece of line.pieces) {
    const { look } = piece;
    const half = pictureHeight(piece) / 2;
    line.baseline = Math.max(line.baseline, look.size * ASCENT, half + look.size * MIDDLE);
    below = Math.max(below, look.size * DESCENT, half - look.size * MIDDLE);
  }
  if (!line.pieces.length) {
    line.baseline = emptySize * ASCENT;
    below = emptySize * DESCENT;
  }
  line.height = line.baseline + below;
}

/** A picture keeps its shape in the room that the text leaves it. */
export function pictureHeight({ look: { picture }, width }: Piece): number {
  return picture ? (width * picture.orig.height) / picture.orig.width : 0;
}
