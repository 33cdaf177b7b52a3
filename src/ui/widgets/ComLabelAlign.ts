import type { Screens } from "../../../build/types/screens";
import { Label } from "../../platform/kit/Label";
import { callLater } from "../../platform/time/later";

/** The heights of a line and of each further one, for a range of font sizes. */
interface Band {
  startF: number;
  endF: number;
  initialH: number;
  nextValue: number;
}

const bands = makeBands();

function makeBands(): Band[] {
  const list: Band[] = [{ startF: 14, endF: 18, initialH: 22, nextValue: 17 }];
  for (let i = 1; i < 50; i++) {
    const { startF, endF, initialH } = list[i - 1] as Band;
    const height = initialH + (i % 2 ? 6 : 4);
    list.push({
      startF: startF + (i % 2 ? 5 : 3),
      endF: endF + (i % 2 ? 3 : 5),
      initialH: height,
      nextValue: height - 5,
    });
  }
  return list;
}

/** The height of a text by its font size; none for sizes outside all bands. */
export function heightOfLines(fontSize: number, lines: number, leading: number): number | undefined {
  const band = bands.find(({ startF, endF }) => fontSize >= startF && fontSize <= endF);
  if (!band) return undefined;
  const above = fontSize - band.startF;
  const further = Math.max(0, lines - 1);
  return band.initialH + above + (leading + band.nextValue + above) * further;
}

/** A text as high as its lines need. Its own title stays hidden and only measures. */
export class ComLabelAlign extends Label<Screens["UILibNew/lab_align"]> {
  protected override onConstruct(): void {
    const { title, txt_replace } = this.parts;
    txt_replace.fontSize = title.fontSize;
    txt_replace.color = title.color;
    this.on("added", this.layOut, this);
    this.layOut();
  }

  setText(text: string): void {
    this.title = text;
  }

  override get title(): string {
    return super.title;
  }
  override set title(text: string) {
    super.title = text;
    callLater(this.layOut, this);
  }

  private layOut(): void {
    const { title, txt_replace } = this.parts;
    const { fontSize, lineCount, lineSpacing } = title;
    title.height = heightOfLines(fontSize, lineCount, lineSpacing) ?? title.height;
    txt_replace.setSize(title.width, title.height);
    txt_replace.text = title.text;
  }
}
