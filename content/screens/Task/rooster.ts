// The cock that crows the day in.
import { disc, edge, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { points, smooth } from "../../art/people/curves";
import { fur } from "../../art/pets/Pet";

const { gold, jade, clay } = ramps;
const red: Ramp = ["#ff9a78", "#de4432", "#a3222a", "#5c1014"];
const blue: Ramp = ["#9fb4e8", "#4658a8", "#29356f", "#141a3c"];
const rust: Ramp = ["#ffdf9a", "#ef9440", "#a8481e", "#5c230f"];
const straw: Ramp = ["#fff3b8", "#ffc75a", "#e08a2a", "#8a4a10"];

const feathers = (outline: string, ramp: Ramp, size = 7) => fur(smooth(points(outline)), size, ramp);
const legs = "M-6 46V74M16 46V74M-6 74l-14 6M-6 74l8 7M16 74l-12 7M16 74l12 6";

const rooster = [
  feathers("44,-16! 86,-62 128,-58 148,-20 140,14! 120,-18 96,-22 52,10!", jade, 5),
  feathers("44,-10! 82,-34 118,-26 130,8 118,36! 104,8 84,0 50,18!", blue, 5),
  feathers("44,-2! 76,-10 100,6 104,32 92,48! 84,26 46,24!", red, 5),
  line(legs, "#3a1c12", 9),
  line(legs, gold[1], 5),
  feathers("-42,-78 -24,-92 -6,-70 10,-34 44,-22 58,6 36,40 2,52 -32,38 -46,4 -46,-40", rust, 11),
  // neck and wing
  feathers(
    "-44,-82 -26,-94 -10,-74 4,-44 18,-20! 2,-24 -2,-6! -16,-20 -28,-2! -36,-20 -50,-10! -50,-46",
    straw,
  ),
  feathers("0,-8! 30,-10 50,6 62,26! 42,24 38,36! 14,26 0,10", [straw[1], "#c9542a", "#7a2416", clay[3]]),
  // the head is thrown back
  feathers("-24,-92! -34,-116 -20,-108! -14,-126 -4,-110! 8,-122 8,-102! 20,-106 8,-84!", red, 4),
  feathers("-38,-92! -66,-112! -58,-92 -42,-82!", gold, 3),
  feathers("-40,-82! -62,-80! -40,-72!", gold, 3),
  feathers("-38,-72 -30,-66 -32,-46 -42,-46 -44,-62", red, 4),
  disc(-24, -85, 6, "#fff", edge(1.6)),
  disc(-25, -85.5, 3, "#1a1014"),
  shape("M-22 -88l-5 -1", lit("#fff", "#fff")),
].join("");

export default make(150, 140, put("translate(48 85) scale(.64)", `<g filter="url(#ink-2.6)">${rooster}</g>`));
