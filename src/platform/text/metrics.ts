import { getOrMake } from "../util/getOrMake";
import { splitCharacters } from "./characters";
import { withoutMarkup } from "./markup";
import { glyphOf, isBitmapFont } from "./textArt";

export interface TextFace {
  font: string;
  size: number;
  bold: boolean;
  italic: boolean;
}

export const DEFAULT_FONT = "SimHei";
/** The font of headings and of what people say: bold texts in the default font are drawn in it. */
export const HEADING_FONT = "Song";
/** The height of a line, as a multiple of the font size. */
export const LINE_HEIGHT = 1.2;
const MEASURED_SIZE = 100;

/** Summed widths are off by less than this. */
export const NOISE = 0.05;

/** The whole pixels that a measured length takes. */
export const wholePixels = (length: number) => Math.ceil(length - NOISE);

/** Widths at the measured size by face, then by character. */
const widths = new Map<string, Map<string, number>>();
let context: CanvasRenderingContext2D | undefined;
/** Grows when widths change; layouts made before are out of date. */
export let widthsVersion = 0;

export function cssFont({ font, size, bold, italic }: TextFace): string {
  const isHeading = bold && font === DEFAULT_FONT;
  const family = isBitmapFont(font) ? DEFAULT_FONT : isHeading ? HEADING_FONT : font;
  // The default font fills in characters that another font lacks.
  const families = `${JSON.stringify(family)}, ${DEFAULT_FONT}, sans-serif`;
  return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${families}`;
}

export function newTextContext(): CanvasRenderingContext2D {
  const context = document.createElement("canvas").getContext("2d", { willReadFrequently: true });
  if (!context) throw new Error("expected a 2D canvas context, got none");
  return setUp(context);
}

/** Each character gets its own width, so that measured and drawn text agree. A resized canvas forgets this. */
export function setUp(context: CanvasRenderingContext2D): CanvasRenderingContext2D {
  context.fontKerning = "none";
  context.textRendering = "geometricPrecision";
  context.letterSpacing = "0.001px"; // any spacing keeps ligatures out
  return context;
}

/** The width of each character at the size of the face. */
export function characterWidths(characters: readonly string[], face: TextFace): number[] {
  const key = `${face.bold ? "b" : ""}${face.italic ? "i" : ""} ${face.font}`;
  const known = getOrMake(widths, key, () => new Map<string, number>());
  const bitmapFont = isBitmapFont(face.font);
  const scale = face.size / MEASURED_SIZE;
  return characters.map((character) => {
    const glyph = bitmapFont && glyphOf(face.font, character);
    if (glyph) return (glyph.orig.width * face.size * LINE_HEIGHT) / glyph.orig.height;
    return getOrMake(known, character, () => measure(character, face)) * scale;
  });
}

function measure(character: string, face: TextFace): number {
  context ??= newTextContext();
  context.font = cssFont({ ...face, size: MEASURED_SIZE });
  return context.measureText(character).width;
}

/** Fonts that arrive later than the first texts change the widths. */
export function forgetWidths(): void {
  widths.clear();
  widthsVersion++;
}

/** The beginning of a text that fits into one line of this width. Markup counts as text. */
export function beginningWithin(width: number, text: string, face: TextFace): string {
  const characters = splitCharacters(text);
  let end = 0;
  let room = width + NOISE;
  for (const own of characterWidths(characters, face)) {
    room -= own;
    if (room < 0) break;
    end++;
  }
  return characters.slice(0, end).join("");
}

/** The width of a text on one line in whole pixels. Its markup does not count. */
export function textWidth(text: string, face: Partial<TextFace> = {}): number {
  const whole = { font: DEFAULT_FONT, size: 24, bold: false, italic: false, ...face };
  const widths = characterWidths(splitCharacters(withoutMarkup(text)), whole);
  return wholePixels(widths.reduce((sum, width) => sum + width, 0));
}
