import { Sprite, Texture } from "pixi.js";
import { Display } from "../display/Display";
import type { Rect } from "../display/geometry";
import type { NodeOptions } from "../kit/format";
import { stage } from "../stage/Stage";
import { callLater } from "../time/later";
import { parseColor } from "./color";
import { fitText } from "./fitText";
import type { TextLayout } from "./layout";
import { DEFAULT_FONT, widthsVersion } from "./metrics";
import { type Outline, type PlacedLine, TextPicture } from "./TextPicture";
import type { TextRun } from "./TextRun";
import { textArt } from "./textArt";

const STYLE = {
  font: DEFAULT_FONT,
  fontSize: 24,
  color: 0,
  bold: false,
  italic: false,
  align: "left" as NonNullable<NodeOptions["align"]>,
  valign: "top" as NonNullable<NodeOptions["valign"]>,
  lineSpacing: 0,
  outline: undefined as Outline | undefined,
  fit: "box" as NonNullable<NodeOptions["fit"]>,
  singleLine: false,
};
type Style = typeof STYLE;
const OPTIONS = [...(Object.keys(STYLE) as (keyof Style)[]), "text"] as const;

/** Which part of the free room lies before the text. */
const BEFORE = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/** Fields that hold a picture. */
const drawn = new Set<TextField>();

/**
 * A text that shows as it is written, markup included:
 *
 *     new TextField({ text: "糧倉", fontSize: 28, color: "#623c2d", outline: { color: "#ffffff", width: 2 } })
 *
 * Sizes are right as soon as the text is set; the picture is drawn with the next frame. A width or height that
 * was never set follows the text, whatever `fit` says.
 */
export class TextField extends Display {
  declare readonly node: Sprite;
  private readonly style: Style = { ...STYLE };
  private content = "";
  private boxWidth: number | undefined;
  private boxHeight: number | undefined;
  private knownLayout: TextLayout | undefined;
  private layoutVersion = 0;
  private picture: TextPicture | undefined;
  private stale = false;

  constructor(options?: NodeOptions) {
    super(new Sprite());
    this.node.allowChildren = true;
    this.node.roundPixels = true;
    if (options) this.apply(options);
  }

  /** Sets all options that are given. */
  apply(options: NodeOptions): void {
    assignGiven(this, options, OPTIONS);
  }

  get text(): string {
    return this.content;
  }
  set text(value: string) {
    const text = String(value ?? ""); // tables and messages also give numbers, or nothing
    if (text === this.content) return;
    this.content = text;
    this.refresh();
  }

  /** The name of a system font, or the "ui://" address of a bitmap font. */
  get font(): string {
    return this.style.font;
  }
  set font(value: string) {
    this.change("font", value || DEFAULT_FONT);
  }

  get fontSize(): number {
    return this.style.fontSize;
  }
  set fontSize(value: number) {
    this.change("fontSize", value);
  }

  /** Read as a number; "#rrggbb" can be set too. */
  get color(): number {
    return this.style.color;
  }
  set color(value: number | string) {
    this.change("color", typeof value === "number" ? value : (parseColor(value) ?? 0));
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.change("bold", value);
  }

  get italic(): boolean {
    return this.style.italic;
  }
  set italic(value: boolean) {
    this.change("italic", value);
  }

  get align(): Style["align"] {
    return this.style.align;
  }
  set align(value: Style["align"]) {
    this.change("align", value);
  }

  get valign(): Style["valign"] {
    return this.style.valign;
  }
  set valign(value: Style["valign"]) {
    this.change("valign", value);
  }

  get lineSpacing(): number {
    return this.style.lineSpacing;
  }
  set lineSpacing(value: number) {
    this.change("lineSpacing", value);
  }

  get outline(): Outline | undefined {
    return this.style.outline;
  }
  set outline(value: Outline | undefined) {
    this.change("outline", value);
  }

  /** "box": fixed size; "shrink": fixed size, letters get smaller; "height": the height grows; "both": sized by the text. */
  get fit(): Style["fit"] {
    return this.style.fit;
  }
  set fit(value: Style["fit"]) {
    this.change("fit", value);
  }

  get singleLine(): boolean {
    return this.style.singleLine;
  }
  set singleLine(value: boolean) {
    this.change("singleLine", value);
  }

  override get width(): number {
    return this.fixedWidth ?? this.layout.width;
  }
  override set width(value: number) {
    if (value === this.boxWidth) return;
    this.boxWidth = value;
    this.refresh();
  }

  override get height(): number {
    return this.fixedHeight ?? this.layout.height;
  }
  override set height(value: number) {
    if (value === this.boxHeight) return;
    this.boxHeight = value;
    this.refresh();
  }

  /** The width of the letters, whatever the size of the field. */
  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  get lineCount(): number {
    return this.layout.lines.length;
  }

  /** The lines as they stand in the field. */
  placeLines(): PlacedLine[] {
    const { lines, height } = this.layout;
    const top = (this.height - height) * BEFORE[this.style.valign];
    const { width } = this;
    return lines.map((line) => ({
      line,
      x: (width - line.width) * BEFORE[this.style.align],
      y: top + line.y,
    }));
  }

  override shed(): void {
    this.freePicture();
    this.knownLayout = undefined;
    this.stale = true;
  }

  override dispose(): void {
    super.dispose();
    this.freePicture();
  }

  /** The runs of text that show. */
  protected toRuns(): readonly TextRun[] {
    return this.content ? [{ text: this.content }] : [];
  }

  /** Runs when anything that shows has changed. */
  protected refresh(): void {
    this.knownLayout = undefined;
    this.stale = true;
    if (this.onStage) callLater(this.drawPicture, this);
  }

  protected override enterStage(): void {
    super.enterStage();
    if (this.stale) callLater(this.drawPicture, this);
  }

  protected override ownBounds(): Rect {
    return { x: 0, y: 0, width: this.width, height: this.height };
  }

  protected get fixedWidth(): number | undefined {
    return this.style.fit === "both" ? undefined : this.boxWidth;
  }

  private get fixedHeight(): number | undefined {
    return this.style.fit === "both" || this.style.fit === "height" ? undefined : this.boxHeight;
  }

  private change<K extends keyof Style>(key: K, value: Style[K]): void {
    if (this.style[key] === value) return;
    this.style[key] = value;
    this.refresh();
  }

  private get layout(): TextLayout {
    if (!this.knownLayout || this.layoutVersion !== widthsVersion) {
      this.knownLayout = this.makeLayout();
      this.layoutVersion = widthsVersion;
    }
    return this.knownLayout;
  }

  private makeLayout(): TextLayout {
    const { style } = this;
    return fitText(
      this.toRuns(),
      { ...style, size: style.fontSize },
      {
        width: this.fixedWidth ?? Number.POSITIVE_INFINITY,
        height: this.fixedHeight ?? Number.POSITIVE_INFINITY,
        wraps: !style.singleLine,
        shrinks: style.fit === "shrink",
        lineSpacing: style.lineSpacing,
      },
    );
  }

  private drawPicture(): void {
    if (!this.stale || !this.onStage) return;
    this.stale = false;
    const lines = this.placeLines().filter(({ line }) => line.pieces.length);
    if (!lines.length) {
      this.freePicture();
      return;
    }
    this.freePicture();
    this.picture = new TextPicture(lines, this.style.outline, stage.resolution);
    drawn.add(this);
    const { texture, x, y } = this.picture;
    this.node.texture = texture;
    this.node.anchor.set(-x / texture.width, -y / texture.height);
  }

  private freePicture(): void {
    if (!this.picture) return;
    this.node.texture = Texture.EMPTY;
    this.picture.free();
    this.picture = undefined;
    drawn.delete(this);
  }

  /** Draws all texts again, since missing fonts or pictures have come, or the screen shows more pixels. */
  static writeAnew(): void {
    for (const field of drawn) field.refresh();
  }
}

export function assignGiven(
  target: TextField,
  options: NodeOptions,
  keys: readonly (keyof NodeOptions)[],
): void {
  for (const key of keys) if (options[key] !== undefined) Object.assign(target, { [key]: options[key] });
}

textArt.onCome = () => callLater(TextField.writeAnew);
stage.on("sharpen", TextField.writeAnew);
