// A cabinet of open shelves: things stand on its boards, their names on the boards' fronts.
import { box, down } from "../draw";
import { ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold } = ramps;

function cabinetBoard() {
  const [w, h] = [240, 50];
  return make(
    w,
    h,
    box(0, 40, w, 10, 0, down("#0d0402b0", "#0d040200")) +
      box(0, 0, w, 9, 0, down("#d99a62", "#a9683c")) +
      box(0, 0, w, 2, 0, "#ffe2b4") +
      box(0, 9, w, 32, 0, down("#6e3a22", "#4d2417")) +
      box(0, 9, w, 2.4, 0, gold[1]) +
      box(0, 38.5, w, 2.4, 0, gold[2]),
    [40, 14, 40, 14],
  );
}

export const cabinet: PartTable = { cabinetBoard };
