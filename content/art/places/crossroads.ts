// Where the road forks: the paved one to the city, the narrow one over the hills.
import { blur, box, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, hills, moods } from "../scenes/layers";
import { pine, willow } from "../town/props";
import { grassTuft } from "./outings";

const { leaf, stone, clay, night, cinnabar } = ramps;

export const crossroadsSize = { width: 580, height: 470 };
const MEADOW = 236;

const highroad =
  "M70 238C86 262 80 284 112 306C176 350 232 384 222 470H430C424 392 330 350 226 306C168 282 112 262 92 237z";
const byway =
  "M548 176C528 190 556 204 524 216C476 234 520 250 464 268C410 288 372 312 330 352L382 388C396 344 440 312 486 288C540 260 500 240 552 222C584 206 548 192 562 178z";

const paving = () => {
  const roll = dice("paved");
  return Array.from({ length: 26 }, () => {
    const t = roll();
    const [x, y] = [130 + t * 190 + (roll() - 0.5) * (30 + t * 110), 306 + t * 158];
    return oval(x, y, 6 + t * 13, 2 + t * 4, "#a98f62", 'opacity=".35"');
  }).join("");
};

const milestone = () =>
  oval(300, 306, 24, 6, "#2a4a24", `opacity=".4" ${blur(3)}`) +
  shape("M282 304V262Q282 246 296 246Q310 246 310 262V304z", lit(...stone), edge(2)) +
  line("M296 258V292M289 268H303M289 280H303", cinnabar[2], 2.6);

export function crossroads(): string {
  const { width: W, height: H } = crossroadsSize;
  const roll = dice("crossroads");
  return [
    box(0, 0, W, MEADOW + 20, 0, down("#5fb3cc", "#a9dbd8@46", "#f6f0cc@86", "#fff0c4")),
    disc(190, 92, 150, glow("#fffbe0f0", "#fff3c060@42", "#fff3c000")),
    disc(190, 92, 28, "#fffef4"),
    put("translate(-60 0)", hills(206, 150, "#9fcfc8", "fork-a")),
    shape("M300 240Q380 92 432 120Q470 60 520 74Q560 60 600 130V260H300z", lit("#a8d8c8", "#5fa898")),
    shape("M380 240Q440 150 490 168Q540 140 600 190V260H380z", lit("#8fc8a4", "#4c9478")),
    put("translate(46 236) scale(.42)", facade(0, 0, 170, 3, cinnabar, moods.spring, 0.4)),
    put("translate(112 238) scale(.4)", facade(0, 0, 150, 1, clay, moods.spring, 0.4)),
    put("translate(168 236) scale(.36)", facade(0, 0, 150, 2, night, moods.spring, 0.4)),
    shape(
      `M0 ${MEADOW}Q160 ${MEADOW - 12} 300 ${MEADOW + 4}T${W} ${MEADOW - 50}V${H}H0z`,
      lit(leaf[0], `${leaf[1]}@34`, leaf[2]),
    ),
    shape(byway, down("#e9d7a4", "#c7a66c"), `stroke="${leaf[3]}" stroke-width="2" stroke-opacity=".5"`),
    shape(highroad, down("#f6ead0", "#d6bb84"), `stroke="${leaf[3]}" stroke-width="2" stroke-opacity=".5"`),
    paving(),
    [
      [430, 236, 0.7],
      [478, 226, 0.56],
      [560, 268, 1.1],
      [392, 262, 0.8],
    ]
      .map(([x, y, size]) => put(`translate(${x} ${y}) scale(${size})`, pine()))
      .join(""),
    put("translate(36 330) scale(1.5)", willow()),
    milestone(),
    Array.from({ length: 16 }, () =>
      grassTuft(roll() * W, MEADOW + 50 + roll() * 170, 0.5 + roll() * 0.6),
    ).join(""),
  ].join("");
}
