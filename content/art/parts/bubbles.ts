// The bubbles for what players say; the tail grows out of the speaker's head.
import { blur, box, cloud, down, put, shape } from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { make, type Part, type PartTable } from "./Part";

interface Kind {
  face: readonly [light: string, deep: string];
  rim: string;
  /** At the upper corner, away from the tail. */
  mark?: string;
}

const [W, H] = [150, 70];
const outline =
  "M32 6H128Q140 6 140 18V50Q140 62 128 62H32Q20 62 20 50V40Q13 34 4 30Q14 28 20 22V18Q20 6 32 6z";

function bubble({ face, rim, mark = "" }: Kind, isMine: boolean): Part {
  const [left, right] = mark ? [38, 52] : [38, 26];
  return make(
    W,
    H,
    put(
      isMine ? `translate(${W} 0) scale(-1 1)` : "",
      put("translate(0 4)", shape(outline, "#0d0402", `opacity=".45" ${blur(2)}`)),
      shape(outline, down(...face), `stroke="${rim}" stroke-width="2.6" stroke-linejoin="round"`),
      box(34, 10, 74, 3, 1.5, "#fff", 'opacity=".8"'),
      mark,
    ),
    isMine ? [right, 42, left, 20] : [left, 42, right, 20],
  );
}

const plain: Kind = { face: ["#fffdf4", "#f5e2b8"], rim: "#a8733c" };
/** The plainest bubble is green for the player, to tell who speaks. */
const mine: Kind = { face: ["#f6fcec", "#cfe8bf"], rim: "#4f8a55" };
const kinds: Record<string, Kind> = {
  bubble_302: {
    face: ["#f4fbff", "#c3e0ee"],
    rim: "#3f7fa0",
    mark: put("translate(107 0) scale(.34)", cloud("#3f7fa0", 5, "#ffffff")),
  },
  bubble_303: {
    face: ["#fff8d8", "#f7cf74"],
    rim: "#a8641c",
    mark: put("translate(108 -1) scale(.34)", motifs.coin(ramps.gold)),
  },
};

/** By `CAdorning.painting`, and with "Mine" behind it for the speaker at the right. */
export const chatBubbles: PartTable = {
  bubble_301: () => bubble(plain, false),
  bubble_301Mine: () => bubble(mine, true),
  ...Object.fromEntries(
    Object.entries(kinds).flatMap(([name, kind]) => [
      [name, () => bubble(kind, false)],
      [`${name}Mine`, () => bubble(kind, true)],
    ]),
  ),
};
