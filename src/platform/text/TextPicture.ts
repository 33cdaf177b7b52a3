import type { Texture } from "pixi.js";
import type { Rect } from "../display/geometry";
import { PictureSource } from "../resources/PictureSource";
import { stage } from "../stage/Stage";
import { getOrMake } from "../util/getOrMake";
import { splitCharacters } from "./characters";
import { cssColor } from "./color";
import { type Line, MIDDLE, type Piece, pictureHeight } from "./layout";
import { characterWidths, cssFont, LINE_HEIGHT } from "./metrics";
import { TextPage } from "./TextPage";
import { glyphOf, isBitmapFont, textArt } from "./textArt";

export interface Outline {
  color: string;
  width: number;
}

/** A line and where it begins in its field. */
export interface PlacedLine {
  line: Line;
  x: number;
  y: number;
}

const LARGEST_SIDE = 4096;
/** How far letters may reach out of their own width and line, as a share of the line height. */
const OVERHANG = 0.2;

/** The drawn lines of one text field. */
export class TextPicture {
  readonly texture: Texture;
  /** Where the picture's corner stands in its field. */
  readonly x: number;
  readonly y: number;
  private readonly page: TextPage;
  private readonly room: Rect;

  constructor(lines: readonly PlacedLine[], outline: Outline | undefined, resolution: number) {
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    for (const { line, x, y } of lines) {
      const margin = line.height * OVERHANG + (outline?.width ?? 0);
      left = Math.min(left, x - margin);
      top = Math.min(top, y - margin);
      right = Math.max(right, x + line.width + margin);
      bottom = Math.max(bottom, y + line.height + margin);
    }
    const most = LARGEST_SIDE - 1;
    const scale = Math.min(resolution, most / (right - left), most / (bottom - top));
    this.x = Math.floor(left * scale) / scale;
    this.y = Math.floor(top * scale) / scale;
    const { page, room } = TextPage.take(
      Math.ceil((right - this.x) * scale),
      Math.ceil((bottom - this.y) * scale),
    );
    this.page = page;
    this.room = room;
    this.texture = page.makeTexture(room, scale);
    const { context } = page;
    context.save();
    context.beginPath();
    context.rect(room.x, room.y, room.width, room.height);
    context.clip();
    context.setTransform(scale, 0, 0, scale, room.x - this.x * scale, room.y - this.y * scale);
    drawLines(context, lines, outline);
    context.restore();
  }

  free(): void {
    this.texture.destroy();
    this.page.give(this.room);
  }
}

function drawLines(context: CanvasRenderingContext2D, lines: readonly PlacedLine[], outline?: Outline): void {
  if (outline?.width) {
    context.strokeStyle = outline.color;
    context.lineWidth = outline.width * 2;
    context.lineJoin = "round";
    eachPiece(lines, (piece, x, baseline) => {
      if (!hasPictures(piece)) drawWords(context, piece, x, baseline, "strokeText");
    });
  }
  eachPiece(lines, (piece, x, baseline) => {
    if (hasPictures(piece)) drawPictures(context, piece, x, baseline);
    else drawWords(context, piece, x, baseline, "fillText");
  });
}

function eachPiece(
  lines: readonly PlacedLine[],
  draw: (piece: Piece, x: number, baseline: number) => void,
): void {
  for (const { line, x, y } of lines) {
    for (const piece of line.pieces) draw(piece, x + piece.x, y + line.baseline);
  }
}

const hasPictures = ({ look }: Piece) => !!look.picture || isBitmapFont(look.font);

function drawWords(
  context: CanvasRenderingContext2D,
  { text, look, width }: Piece,
  x: number,
  baseline: number,
  draw: "fillText" | "strokeText",
): void {
  context.font = cssFont(look);
  context.fillStyle = cssColor(look.color);
  context[draw](text, x, baseline);
  if (look.underline && draw === "fillText") {
    context.fillRect(x, baseline + look.size * 0.1, width, Math.max(1, look.size / 16));
  }
}

function drawPictures(context: CanvasRenderingContext2D, piece: Piece, x: number, baseline: number): void {
  const { look, text, width } = piece;
  const middle = baseline - look.size * MIDDLE;
  if (look.picture) {
    const height = pictureHeight(piece);
    drawTexture(context, look.picture, x, middle - height / 2, width, height);
    return;
  }
  const height = look.size * LINE_HEIGHT;
  const characters = splitCharacters(text);
  const widths = characterWidths(characters, look);
  characters.forEach((character, i) => {
    const glyph = glyphOf(look.font, character);
    const own = widths[i] ?? 0;
    if (glyph) drawTexture(context, glyph, x, middle - height / 2, own, height);
    else drawWords(context, { ...piece, text: character, width: own }, x, baseline, "fillText");
    x += own;
  });
}

/** Pictures of packages lie in the graphics memory, where a canvas can't reach them. */
const copies = new WeakMap<Texture, CanvasImageSource>();

function drawTexture(
  context: CanvasRenderingContext2D,
  texture: Texture,
  x: number,
  y: number,
  width: number,
  height: number,
): void {
  const { source } = texture;
  if (!copies.has(texture) && source instanceof PictureSource && !source.isHere) {
    source.once("update", textArt.onCome);
    source.bring();
    return;
  }
  context.drawImage(
    getOrMake(copies, texture, () => stage.copy(texture)),
    x,
    y,
    width,
    height,
  );
}
