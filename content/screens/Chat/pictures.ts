import { begonia, blur, box, disc, down, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, jade, wood } = ramps;

/** A dark room for words: lacquer, open at the top where the tabs stand, with a shelf to write on. */
function room() {
  const [w, h, shelf] = [240, 240, 104];
  return make(
    w,
    h,
    box(0, 0, w, h, 0, down("#5a2c1c", "#3a1810@40", "#2a100b")) +
      box(
        8,
        18,
        w - 16,
        h - shelf - 22,
        10,
        lit("#643222", "#411f15@45", "#2c130d"),
        `stroke="${gold[3]}" stroke-width="2"`,
      ) +
      box(10, 20, w - 20, 16, 8, down("#000000a0", "#00000000")) +
      box(0, 8, w, 4, 0, gold[1]) +
      box(0, 12, w, 2, 0, gold[3]) +
      box(0, h - shelf, w, shelf, 0, down(wood[1], `${wood[2]}@30`, wood[3])) +
      box(0, h - shelf - 2, w, 3, 0, gold[1]) +
      box(0, h - 4, w, 4, 0, gold[2]),
    [40, 60, 40, 110],
  );
}

const plateOf = (w: number, h: number, edge: number, below: number, r: number) => (inwards: number) =>
  begonia(edge + inwards, edge + inwards, w - 2 * (edge + inwards), h - below - 2 * inwards, r);

/** The red card of messages that come from the game itself. */
function notice() {
  const [w, h] = [240, 104];
  const plate = plateOf(w, h, 4, 14, 13);
  return make(
    w,
    h,
    put("translate(2 6)", shape(plate(0), "#0d0402", `opacity=".5" ${blur(3)}`)) +
      shape(plate(0), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      shape(plate(3.5), lit("#c8432f", "#8f2420@50", "#5a1214")) +
      shape(plate(8), "none", `stroke="${gold[1]}" stroke-width="1.2" opacity=".55"`),
    [40, 36, 40, 40],
  );
}

/** The ground of the emoji list; its notch points at the button that opened it. */
function picker() {
  const [w, h] = [240, 150];
  const plate = plateOf(w, h, 6, 34, 14);
  const notch = `M38 ${h - 30}L55 ${h - 8}L72 ${h - 30}z`;
  return make(
    w,
    h,
    put("translate(3 8)", shape(plate(0), "#0d0402", `opacity=".6" ${blur(5)}`)) +
      shape(plate(0), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="2"`) +
      shape(notch, gold[2], `stroke="${gold[3]}" stroke-width="2" stroke-linejoin="round"`) +
      shape(plate(4.5), lit("#fffdf4", "#f8e6bd@60", "#ecd09a")) +
      put("translate(0 -7)", shape(notch, "#efd6a4")),
    [90, 40, 40, 50],
  );
}

export default {
  room: room(),
  notice: notice(),
  picker: picker(),
  faceButton: make(
    76,
    76,
    disc(38, 42, 33, "#0d0402", `opacity=".5" ${blur(3)}`) +
      disc(38, 38, 34, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      disc(38, 38, 29, lit(jade[1], jade[2], jade[3])),
  ),
};
