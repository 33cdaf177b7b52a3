import { begonia, blur, box, disc, down, line, lit, oval, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, jade, cinnabar, wood, paper } = ramps;

const tick =
  line("M12 25L21 34L38 13", colours.shade, 10, 'opacity=".35"') + line("M12 24L21 33L38 12", cinnabar[1], 7);

const seat = (w: number, h: number, r: number) =>
  box(2, 2, w - 4, h - 4, r, lit(gold[2], wood[0], gold[3])) +
  box(5, 5, w - 10, h - 10, r - 3, down("#e3c690", "#fbefd0")) +
  box(6, 6, w - 12, 6, 3, down("#5a2f1450", "#5a2f1400"));

function check(on: boolean) {
  return make(50, 50, seat(50, 50, 11) + (on ? tick : ""));
}

function radio(on: boolean) {
  return make(
    44,
    44,
    disc(22, 22, 20, lit(gold[2], wood[0], gold[3])) +
      disc(22, 22, 16.5, down("#e3c690", "#fbefd0")) +
      (on
        ? disc(22, 22, 10, lit(...cinnabar), `stroke="${cinnabar[3]}" stroke-width="1.5"`) +
          oval(19, 18, 4, 3, "#fff", 'opacity=".6"')
        : ""),
  );
}

function trough(h: number) {
  const [w, r] = [120, h / 2];
  return make(
    w,
    h,
    box(0, 0, w, h, r, lit(gold[1], gold[2], gold[3])) +
      box(2.5, 2.5, w - 5, h - 5, r - 2, down("#24100b", "#4b281b")) +
      box(r, 3.5, w - 2 * r, 3, 1.5, "#000", 'opacity=".35"'),
    [r + 4, r - 1, r + 4, r - 1],
  );
}

function filling(h: number, ramp: Ramp) {
  const [w, r] = [120, h / 2];
  return make(
    w,
    h,
    box(0, 0, w, h, r, down(ramp[0], `${ramp[1]}@35`, ramp[2])) +
      box(
        0.75,
        0.75,
        w - 1.5,
        h - 1.5,
        r - 0.75,
        "none",
        `stroke="${ramp[3]}" stroke-opacity=".55" stroke-width="1.5"`,
      ) +
      box(r, h * 0.16, w - 2 * r, h * 0.24, h * 0.12, "#fff", 'opacity=".5"'),
    [r + 4, r - 1, r + 4, r - 1],
  );
}

/** The slider's knob is a coin of the realm. */
function knob() {
  return make(
    52,
    56,
    disc(26, 30, 22, colours.shade, `opacity=".45" ${blur(2.5)}`) +
      disc(26, 26, 23, lit(...gold), `stroke="${gold[3]}" stroke-width="2"`) +
      disc(26, 26, 17, "none", `stroke="${gold[3]}" stroke-width="1.6" opacity=".7"`) +
      box(19, 19, 14, 14, 2, lit(gold[3], wood[2]), `stroke="${gold[0]}" stroke-width="1.5"`),
  );
}

function field() {
  return make(80, 60, seat(80, 60, 10), 18);
}

function dropDown() {
  return make(
    120,
    60,
    seat(120, 60, 10) +
      box(74, 5, 41, 50, 7, lit(gold[0], gold[1], gold[2])) +
      shape("M84 25h22l-11 13z", wood[2]),
    [18, 18, 52, 18],
  );
}

function badge() {
  return make(
    34,
    34,
    disc(17, 18.5, 13, colours.shade, `opacity=".4" ${blur(1.5)}`) +
      disc(17, 17, 13.5, lit("#fffbe8", gold[1])) +
      disc(17, 17, 11, lit("#ff8f6e", "#ea3322@45", "#b3101a")) +
      oval(13.5, 12.5, 4.5, 3, "#fff", 'opacity=".7"'),
  );
}

const starPath = "M30 4L37.6 21L56 22.8L42.2 35L46.4 53L30 43.6L13.6 53L17.8 35L4 22.8L22.4 21z";

function star(on: boolean) {
  const fill = on ? lit("#fffbd6", "#ffd65c@40", "#ec8a1c") : lit("#8d7a68", "#5d4b3f");
  return make(
    60,
    58,
    shape(starPath, fill, `stroke="${on ? "#8a4412" : "#3a2a22"}" stroke-width="3" stroke-linejoin="round"`) +
      (on ? shape("M30 10L24 25L11 26.5L22 24z", "#fff", 'opacity=".75"') : ""),
  );
}

function lock() {
  return make(
    56,
    64,
    line("M17 30V20a11 11 0 0 1 22 0V30", colours.outline, 12) +
      line("M17 30V20a11 11 0 0 1 22 0V30", gold[1], 6.5) +
      shape(begonia(6, 27, 44, 33, 5), lit(...gold), `stroke="${colours.outline}" stroke-width="3"`) +
      disc(28, 40, 5, wood[3]) +
      shape("M26 41h4l2 12h-8z", wood[3]) +
      box(12, 30, 30, 3, 1.5, "#fff", 'opacity=".7"'),
  );
}

function arrow(degrees: number, ramp: Ramp) {
  const d = "M24 5L43 26H32V43H16V26H5z";
  return make(
    48,
    48,
    put(
      `rotate(${degrees} 24 24)`,
      shape(
        d,
        down(ramp[0], ramp[1], ramp[2]),
        `stroke="${ramp[3]}" stroke-width="3" stroke-linejoin="round"`,
      ),
    ),
  );
}

/** A seal pressed on what is done: a ring with a tick. */
function stamp(ramp: Ramp, sign: string) {
  return make(
    110,
    110,
    put(
      "rotate(-14 55 55)",
      disc(55, 55, 47, "none", `stroke="${ramp[1]}" stroke-width="6" opacity=".92"`) +
        disc(
          55,
          55,
          39,
          `${ramp[0]}`,
          `stroke="${ramp[1]}" stroke-width="2.5" fill-opacity=".35" opacity=".92"`,
        ) +
        line(sign, ramp[2], 11, 'opacity=".95"'),
    ),
  );
}

export const controls: PartTable = {
  check: () => check(false),
  checkOn: () => check(true),
  radio: () => radio(false),
  radioOn: () => radio(true),
  sliderTrack: () => trough(22),
  sliderFill: () => filling(16, gold),
  sliderKnob: knob,
  progressTrack: () => trough(30),
  progressGold: () => filling(24, gold),
  progressJade: () => filling(24, jade),
  progressRed: () => filling(24, cinnabar),
  field,
  dropDown,
  badge,
  star: () => star(true),
  starOff: () => star(false),
  lock,
  tick: () => make(50, 50, tick),
  arrowUp: () => arrow(0, jade),
  arrowRight: () => arrow(90, gold),
  stampDone: () => stamp(jade, "M34 56L50 71L78 38"),
  stampOver: () => stamp(cinnabar, "M38 38L72 72M72 38L38 72"),
  scrollBar: () => make(12, 40, box(1, 1, 10, 38, 5, down(paper[3], wood[1]), 'opacity=".75"'), 5),
  clear: () => make(8, 8, box(0, 0, 8, 8, 0, "#000", 'opacity=".004"'), 2),
};
