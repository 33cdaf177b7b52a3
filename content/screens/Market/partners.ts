// Contracts, and where the partners of a project sit.
import { blur, box, disc, down, edge, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { fact, joinArrow, seatBack, table } from "../../art/parts/seats";
import { letter } from "../../art/volume";

const { gold, cinnabar, paper, jade, plum, sky, clay, wood } = ramps;

/** A scroll with two names below it, and the seal that binds them. */
const signedContract = make(
  360,
  210,
  box(34, 26, 300, 172, 10, "#1a0a08", `opacity=".35" ${blur(6)}`) +
    shape("M40 24H320V184H40z", lit("#fffef4", paper[1], paper[2]), edge(2.6)) +
    line("M74 62H250M74 88H286M74 114H270M74 140H200", "#b08a5c", 4, 'opacity=".55"') +
    [12, 174].map((y) => box(24, y, 312, 22, 10, lit(gold[0], gold[1], gold[3]), edge(2.4))).join("") +
    put(
      "translate(268 132) rotate(-8)",
      disc(0, 0, 42, cinnabar[1], 'opacity=".18"'),
      box(-34, -34, 68, 68, 9, "none", `stroke="${cinnabar[1]}" stroke-width="6"`),
      letter("成", 0, 0, 46, cinnabar[1]),
    ),
);

// --- where partners sit ---

/** A table, as wide as a name with what belongs to it. */
const seatTable = (cloth?: Ramp) => make(300, 122, put("scale(1.27)", table(cloth, 58)));

/** The seat of a founder, in the colour of the calling that the project is for. */
const stall = (cloth: Ramp) => {
  const [w, h] = [156, 168];
  const stripes = Array.from({ length: 6 }, (_, i) => {
    const [a, b] = [6 + i * 24, 30 + i * 24];
    const fill = i % 2 ? lit("#fffaf0", paper[1], paper[2]) : lit(cloth[1], `${cloth[2]}@55`, cloth[2]);
    return shape(`M${a} 12H${b}V36Q${a + 12} 48 ${a} 36z`, fill, edge(1.8));
  });
  return make(
    w,
    h,
    box(14, 20, 128, 134, 0, lit("#8a4e2e", "#552a1c@45", "#2a1210"), edge(2)) +
      box(14, 20, 128, 44, 0, down("#1a0a08a0", "#1a0a0800")) +
      stripes.join("") +
      box(2, 4, 152, 10, 4, lit(...gold), edge(2)) +
      shape("M12 140H144V160H12z", lit(cloth[1], `${cloth[2]}@50`, cloth[3]), edge(2)) +
      box(4, 132, 148, 12, 3, lit(wood[0], wood[1], wood[2]), edge(2)),
  );
};

const callings = [sky, jade, clay, gold, cinnabar];

const stamp = (words: string, ramp: Ramp) =>
  make(
    116,
    54,
    put(
      "translate(58 27) rotate(-5)",
      box(-50, -20, 100, 40, 8, "#fff6dce0", `stroke="${ramp[2]}" stroke-width="3.4"`),
      letter(words, 0, 0, 28, ramp[2]),
    ),
  );

export const partners = {
  signedContract,
  ...{ seatBack, joinArrow, fact },
  seatTable: seatTable(cinnabar),
  seatTableMine: seatTable(jade),
  seatTableFounder: seatTable(["#fff6cf", "#e8a53a", "#b4661c", "#6a3408"]),
  seatTableEmpty: seatTable(),
  ...Object.fromEntries(callings.map((cloth, i) => [`stall${i + 1}`, stall(cloth)])),
  stampFounder: stamp("立項人", cinnabar),
  stampMember: stamp("已參與", plum),
};
