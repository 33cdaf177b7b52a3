/** What a run changes in the style of its field. */
export interface RunStyle {
  color?: number;
  size?: number;
  font?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** What a touch on the words raises as "link" event. */
  link?: string;
}

/** A piece of text in one style, or a picture by its "ui://" address, which has no text. */
export interface TextRun extends RunStyle {
  text: string;
  picture?: string;
}

/** Collects the runs of a marked-up text: tags open, close and may stand inside each other. */
export class RunBuilder {
  readonly runs: TextRun[] = [];
  private readonly open: { tag: string; style: RunStyle }[] = [];
  private style: RunStyle = {};
  private lastStyle: RunStyle | undefined;

  text(text: string): void {
    if (!text) return;
    const last = this.runs.at(-1);
    if (last && this.lastStyle === this.style) last.text += text;
    else this.runs.push({ ...this.style, text });
    this.lastStyle = this.style;
  }

  picture(url: string): void {
    this.runs.push({ ...this.style, text: "", picture: url });
    this.lastStyle = undefined;
  }

  begin(tag: string, style: RunStyle): void {
    this.open.push({ tag, style });
    this.style = { ...this.style, ...style };
  }

  /** Closes the innermost tag of that name; without one nothing happens. */
  end(tag: string): void {
    const at = this.open.findLastIndex((one) => one.tag === tag);
    if (at < 0) return;
    this.open.splice(at, 1);
    this.style = Object.assign({}, ...this.open.map((one) => one.style));
  }
}
