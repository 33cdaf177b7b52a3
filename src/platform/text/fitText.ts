import { layoutText, type TextBase, type TextLayout } from "./layout";
import type { TextRun } from "./TextRun";

export interface TextBox {
  width: number;
  height: number;
  /** Whether long lines wrap; otherwise only line breaks end a line. */
  wraps: boolean;
  /** Whether a text that is too large for the box gets smaller. */
  shrinks: boolean;
  lineSpacing: number;
}

const SMALLEST_SIZE = 8;

export function fitText(runs: readonly TextRun[], base: TextBase, box: TextBox): TextLayout {
  const limit = box.wraps ? box.width : Number.POSITIVE_INFINITY;
  const inSize = (size: number) => {
    const scale = size / base.size;
    return layoutText(runs, base, { limit, lineSpacing: box.lineSpacing * scale, scale });
  };
  // A single line may be higher than its box: letters seldom fill their line.
  const fits = ({ lines, width, height }: TextLayout) =>
    width <= box.width && (lines.length < 2 || height <= box.height);

  const full = inSize(base.size);
  if (!box.shrinks || fits(full)) return full;
  let best = inSize(SMALLEST_SIZE);
  for (let low = SMALLEST_SIZE + 1, high = base.size - 1; low <= high; ) {
    const size = (low + high) >> 1;
    const tried = inSize(size);
    if (fits(tried)) {
      best = tried;
      low = size + 1;
    } else {
      high = size - 1;
    }
  }
  return best;
}
