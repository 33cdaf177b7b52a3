// The moving emoji of running text: small round faces with a topknot, all frames on one sheet.
import type { EmojiSheetFile } from "../../src/spare/emoji/EmojiSpriteSheet";
import type { Recipe } from "../Recipe";
import { box, clipped, disc, drawing, edge, line, oval, put, round, shape } from "./draw";
import { colours } from "./look";

const FRAMES = 6;
const SIZE = 28;
const RESOLUTION = 2;
/** Each face is drawn in a box of 100 × 100. */
const BOX = 100;

const ink = colours.outline;
const wave = (frame: number) => Math.sin((frame / FRAMES) * 2 * Math.PI);

const head = (...face: string[]) =>
  [
    disc(50, 14, 11, "#2d2430", edge(3)),
    box(40, 21, 20, 6, 3, "#d0493f", edge(2)),
    disc(50, 58, 36, round("#fff0c4", "#ffd071", "#ef9d3e"), edge(4)),
    shape("M15 50A36 36 0 0 1 85 50C70 34 30 34 15 50z", "#2d2430"),
    oval(28, 68, 7, 4.5, "#f2795f", 'opacity=".65"'),
    oval(72, 68, 7, 4.5, "#f2795f", 'opacity=".65"'),
    ...face,
  ].join("");

/** The faces, by the tag that stands for them in a text. */
const faces: Record<string, (frame: number) => string> = {
  // Laughs until the head rocks.
  1: (frame) =>
    put(
      `rotate(${6 * wave(frame)} 50 90) translate(0 ${-2 * Math.abs(wave(frame))})`,
      head(
        line("M27 56q7 -9 14 0M59 56q7 -9 14 0", ink, 4.5),
        clipped(
          `laugh${frame}`,
          shape("M33 66H67C67 90 33 90 33 66z", "#000"),
          box(30, 60, 40, 32, 0, "#8d2b2b"),
          box(30, 60, 40, 11, 0, "#ffffff"),
          oval(50, 88, 11, 7, "#f2795f"),
        ),
        line("M33 66H67C67 90 33 90 33 66z", ink, 3.5),
      ),
    ),
  // Weeps: the tears run down.
  2: (frame) => {
    const fallen = (frame / FRAMES) * 22;
    const tear = (x: number, y: number) =>
      shape(`M${x} ${y - 7}q7 9 0 13q-7 -4 0 -13z`, "#6fc3ee", 'stroke="#2f7fb4" stroke-width="1.5"');
    return head(
      line("M25 50l14 -5M75 50l-14 -5", ink, 4),
      line("M27 58q7 6 14 0M59 58q7 6 14 0", ink, 4.5),
      line(`M40 ${82 + wave(frame)}q10 -${9 + wave(frame)} 20 0`, ink, 4.5),
      tear(31, 68 + fallen),
      tear(69, 68 + ((fallen + 11) % 22)),
    );
  },
};

const path = /^resource\/assets\/image\/emoji\.(json|png)$/;

/** The sheet or its description; `EmojiSpriteSheet` reads them. */
export function emojiFile(url: string): Recipe | undefined {
  const [, kind] = path.exec(url) ?? [];
  if (!kind) return undefined;
  const rows = Object.entries(faces);
  if (kind === "json") return { text: JSON.stringify(describe(rows.map(([tag]) => tag))) };
  const drawn = rows.flatMap(([, draw], row) =>
    Array.from({ length: FRAMES }, (_, i) => put(`translate(${i * BOX} ${row * BOX})`, draw(i))),
  );
  const [width, height] = [FRAMES * BOX, rows.length * BOX];
  return { svg: drawing(width, height, drawn.join("")), scale: (SIZE * RESOLUTION) / BOX };
}

function describe(tags: string[]): EmojiSheetFile {
  const side = SIZE * RESOLUTION;
  const frames = tags.flatMap((tag, row) =>
    Array.from({ length: FRAMES }, (_, i) => [
      `${tag}_${String(i + 1).padStart(2, "0")}`,
      { kind: "picture" as const, frame: [i * side, row * side, side, side], resolution: RESOLUTION },
    ]),
  );
  return { picture: "resource/assets/image/emoji.png", frames: Object.fromEntries(frames) };
}
