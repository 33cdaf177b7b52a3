import { disc, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { type Point, points, smooth } from "../../art/people/curves";
import { form, rim } from "../../art/people/light";

const { gold, cinnabar, paper, rose } = ramps;
const grey: Ramp = ["#ffffff", "#e9eef4", "#a9b6ca", "#4f5f7c"];
const blue: Ramp = ["#c9d8ee", "#8aa2c6", "#566f98", "#2e4163"];

const part = (outline: string, ramp: Ramp, size = 8) =>
  form(size, shape(smooth(points(outline)), lit(ramp[0], `${ramp[1]}@42`, ramp[2]), rim(ramp)));

const legs = "M-8 56V78M14 56V78M-8 78l14 4M14 78l14 4M-8 78l-8 4M14 78l-6 5";
const neck: Point[] = points("46,-50 66,-34 88,-36 84,-14 60,-8 36,-26");

/** The pigeon of the house, with a letter at its foot. */
export const pigeon = make(
  250,
  236,
  put(
    "translate(134 138)",
    part("-50,18! -86,24 -128,44! -122,56! -126,66! -112,70 -78,56 -40,44!", blue),
    part("-10,-20! -40,-58 -56,-108 -44,-128! -32,-118! -20,-130! -8,-114! 6,-120! 26,-70 30,-18!", blue, 7),
    line(legs, "#5a1c24", 8) + line(legs, "#f08a7c", 4.6),
    part("-56,14 -30,-18 10,-30 40,-58 62,-82 90,-76 98,-50 84,-22 70,20 36,54 -10,62 -44,46", grey, 14),
    form(6, shape(smooth(neck), lit("#9fe0c8", "#58a8a8", "#6a5aa8"), 'opacity=".85"')),
    part(
      "34,-6! 6,-44 -36,-76 -84,-96! -82,-80! -100,-78! -90,-62! -106,-54! -92,-42! -102,-28! -60,4 -10,26 30,20!",
      grey,
      10,
    ),
    line(
      "M-82 -80Q-44 -56 -12 -26M-90 -62Q-54 -42 -20 -12M-92 -42Q-60 -26 -26 0",
      grey[3],
      2.6,
      'opacity=".5"',
    ),
    line("M-70 -88Q-30 -62 4 -26", blue[1], 7, 'opacity=".7"'),
    shape(smooth(points("94,-66! 124,-54! 96,-48!")), lit(gold[0], gold[1], gold[2]), rim(gold, 2.4)),
    disc(96, -66, 5, "#fff", rim(grey, 1.4)),
    disc(78, -64, 8.5, lit("#ffc070", "#e8702a"), rim(grey, 2)),
    disc(79, -64, 4.5, "#1a1420") + disc(76, -67, 2, "#fff"),
    disc(70, -48, 7, rose[0], 'opacity=".8"'),
    form(
      4,
      shape("M-24 56L24 66L20 84L-28 74z", lit(paper[0], paper[1], paper[2]), rim(paper, 2.4)) +
        shape("M-6 59L4 62L0 80L-10 78z", cinnabar[1]),
    ),
    disc(25, 75, 5, paper[1], rim(paper, 2)),
  ),
);
