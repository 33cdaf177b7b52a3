import type { NodeOptions } from "../kit/format";
import type { TouchEvent } from "../touch/TouchInput";
import { parseMarkup } from "./markup";
import { TextField } from "./TextField";
import type { TextRun } from "./TextRun";

declare module "../events/Emitter" {
  interface EventMap {
    /** Words with a link were tapped; the text is what stands after "event:". */
    link: string;
  }
}

/** A text with bracket markup (see `parseMarkup`), or with runs of its own. Other people's texts need `escapeMarkup`. */
export class RichText extends TextField {
  private ownRuns: readonly TextRun[] | undefined;

  constructor(options?: NodeOptions) {
    super();
    this.on("tap", this.followLink, this);
    if (options) this.apply(options);
  }

  override get text(): string {
    return super.text;
  }
  override set text(value: string) {
    if (this.ownRuns) {
      this.ownRuns = undefined;
      this.refresh();
    }
    super.text = value;
  }

  get runs(): readonly TextRun[] {
    return this.ownRuns ?? parseMarkup(this.text);
  }
  set runs(value: readonly TextRun[]) {
    super.text = value.map((run) => run.text).join("");
    this.ownRuns = value;
    this.refresh();
  }

  protected override toRuns(): readonly TextRun[] {
    return this.runs;
  }

  private followLink({ stageX, stageY }: TouchEvent): void {
    const { x, y } = this.fromStage(stageX, stageY);
    for (const placed of this.placeLines()) {
      if (y < placed.y || y >= placed.y + placed.line.height) continue;
      const left = x - placed.x;
      const piece = placed.line.pieces.find((one) => left >= one.x && left < one.x + one.width);
      if (piece?.look.link !== undefined) this.emit("link", piece.look.link);
    }
  }
}
