import { begonia, blur, box, clipped, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, jade, cinnabar, paper, wood, night } = ramps;

/** The game's button: a cushion with hollow corners on a dark foot, gold-edged. */
function button(w: number, h: number, ramp: Ramp, rim: Ramp) {
  const corner = h > 60 ? 13 : 10;
  const plate = (grow: number, dy: number, fill: string, more = "") =>
    shape(begonia(8 - grow, 6 - grow + dy, w - 16 + 2 * grow, h - 20 + 2 * grow, corner), fill, more);
  return make(
    w,
    h,
    plate(1, 8, colours.shade, `opacity=".4" ${blur(3)}`) +
      plate(3, 5, ramp[3]) +
      plate(3, 0, lit(rim[0], rim[1], rim[2]), `stroke="${rim[3]}" stroke-width="1.6"`) +
      plate(
        -0.5,
        0,
        down(ramp[0], `${ramp[1]}@30`, `${ramp[1]}@55`, ramp[2]),
        `stroke="${ramp[3]}" stroke-width="1.4"`,
      ) +
      plate(-5, 0, "none", `stroke="${ramp[0]}" stroke-width="1.4" opacity=".7"`) +
      box(8 + corner + 4, 8.5, w - 24 - 2 * corner, (h - 20) * 0.34, 5, down("#ffffffb0", "#ffffff10")),
    [corner + 16, corner + 12, corner + 16, corner + 18],
  );
}

/** A round button of lacquer with a gold ring; the sign is drawn around (0, 0), about 40 wide. */
function medal(size: number, ramp: Ramp, sign: string) {
  const c = size / 2;
  const r = c - 6;
  return make(
    size,
    size,
    disc(c, c + 3, r, colours.shade, `opacity=".45" ${blur(2.5)}`) +
      disc(c, c - 1, r + 1, lit(...gold), `stroke="${gold[3]}" stroke-width="1.5"`) +
      disc(c, c - 1, r - 4, lit(ramp[1], ramp[2], ramp[3]), `stroke="${ramp[3]}" stroke-width="1.5"`) +
      oval(c, c - r * 0.42, r * 0.6, r * 0.34, down("#ffffff80", "#ffffff08")) +
      put(`translate(${c} ${c - 1}) scale(${size / 72})`, sign),
  );
}

const sign = (d: string, width = 7) =>
  line(d, colours.shade, width + 4, 'opacity=".45"') + line(d, gold[0], width);

function tab(on: boolean) {
  const [w, h] = [150, 70];
  const outline = `M4 ${h}V22Q4 16 10 14Q16 12 17 5H${w - 17}Q${w - 16} 12 ${w - 10} 14Q${w - 4} 16 ${w - 4} 22V${h}z`;
  const fill = on ? down("#fffdf2", "#fbeecb", paper[1]) : down(wood[1], wood[2], "#3b1a12");
  return make(
    w,
    h,
    shape(outline, fill, `stroke="${on ? gold[2] : wood[3]}" stroke-width="3"`) +
      put(
        `translate(${w * 0.045} 6) scale(.91 .95)`,
        shape(outline, "none", `stroke="${on ? gold[1] : wood[0]}" stroke-width="1.6" opacity=".8"`),
      ) +
      (on ? box(30, 7, w - 60, 4, 2, cinnabar[1]) : box(0, h - 10, w, 10, 0, down("#1c0c0800", "#1c0c08a0"))),
    [34, 26, 34, 12],
  );
}

function sideTab(on: boolean) {
  const [w, h] = [70, 120];
  const fill = on ? down(cinnabar[1], cinnabar[2]) : down(wood[1], wood[2]);
  return make(
    w,
    h,
    shape(begonia(4, 4, w - 8, h - 8, 10), lit(...gold)) +
      shape(begonia(7, 7, w - 14, h - 14, 9), fill) +
      shape(
        begonia(11, 11, w - 22, h - 22, 7),
        "none",
        `stroke="${gold[1]}" stroke-width="1.2" opacity=".6"`,
      ),
    24,
  );
}

/** A seat for an icon with a caption below, as along the edges of the main screen. */
function iconSeat(size: number) {
  const c = size / 2;
  return make(
    size,
    size,
    disc(c, c + 3, c - 7, colours.shade, `opacity=".4" ${blur(3)}`) +
      disc(c, c, c - 6, lit(...gold), `stroke="${wood[3]}" stroke-width="2"`) +
      disc(c, c, c - 11, lit(night[1], night[2], night[3])) +
      clipped(
        "seat",
        disc(c, c, c - 11, "#000"),
        oval(c, c * 1.7, c, c * 0.7, glow("#f8d27370", "#f8d27300")),
      ),
  );
}

export const buttons: PartTable = {
  buttonGold: () => button(220, 86, gold, gold),
  buttonJade: () => button(220, 86, jade, gold),
  buttonRed: () => button(220, 86, cinnabar, gold),
  buttonPaper: () => button(220, 86, paper, gold),
  buttonGoldSmall: () => button(150, 62, gold, gold),
  buttonJadeSmall: () => button(150, 62, jade, gold),
  buttonRedSmall: () => button(150, 62, cinnabar, gold),
  close: () => medal(72, cinnabar, sign("M-11 -11L11 11M11 -11L-11 11")),
  back: () => medal(80, cinnabar, sign("M6 -13L-8 0L6 13")),
  help: () => medal(56, night, sign("M-8 -8Q-7 -16 1 -16Q10 -15 9 -7Q8 -1 0 2V6M0 15V15.5", 6)),
  plus: () => medal(48, jade, sign("M-13 0H13M0 -13V13")),
  minus: () => medal(48, cinnabar, sign("M-13 0H13")),
  next: () => medal(56, night, sign("M-6 -13L8 0L-6 13")),
  previous: () => medal(56, night, sign("M6 -13L-8 0L6 13")),
  search: () => medal(64, night, sign("M4 4L14 14M6 -5A11 11 0 1 1 -16 -5A11 11 0 1 1 6 -5", 6)),
  refresh: () => medal(64, jade, sign("M13 -4A14 14 0 1 0 12 8M14 -14V-3H3", 6)),
  tab: () => tab(false),
  tabOn: () => tab(true),
  sideTab: () => sideTab(false),
  sideTabOn: () => sideTab(true),
  iconSeat: () => iconSeat(104),
};
