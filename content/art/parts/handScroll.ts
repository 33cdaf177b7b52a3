import { across, blur, box, down, edge, lit } from "../draw";
import { ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, cinnabar, wood } = ramps;

/** A scroll between two rollers, for what is told, and for what players write. */
function scroll() {
  const [w, h] = [300, 200];
  const roller = (x: number) =>
    box(x - 13, 4, 26, h - 14, 6, across("#c98a52", `${wood[1]}@35`, wood[2]), edge(2.6)) +
    box(x - 13, 30, 26, 8, 0, gold[1]) +
    box(x - 13, h - 48, 26, 8, 0, gold[1]) +
    box(x - 9, -4, 18, 16, 5, lit(gold[0], gold[1], gold[3]), edge(2)) +
    box(x - 9, h - 18, 18, 16, 5, lit(gold[0], gold[1], gold[3]), edge(2));
  return make(
    w,
    h,
    box(16, 26, w - 32, h - 40, 4, "#120604", `opacity=".6" ${blur(6)}`) +
      box(20, 18, w - 40, h - 42, 0, lit("#e8604a", cinnabar[1], cinnabar[2]), edge(2)) +
      box(20, 26, w - 40, h - 58, 0, down("#fffdf2", "#fbeecb", "#f1dcae")) +
      box(20, 26, w - 40, 3, 0, gold[1]) +
      box(20, h - 35, w - 40, 3, 0, gold[1]) +
      box(28, 26, 22, h - 58, 0, across("#a8703c70", "#a8703c00")) +
      box(w - 50, 26, 22, h - 58, 0, across("#a8703c00", "#a8703c70")) +
      roller(20) +
      roller(w - 20),
    [52, 56, 52, 60],
  );
}

export const handScroll: PartTable = { handScroll: scroll };
