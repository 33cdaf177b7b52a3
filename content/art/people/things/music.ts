import { disc, line } from "../../draw";
import { ramps } from "../../look";
import { solid } from "./solid";

const { gold, cinnabar, paper } = ramps;

/** Seven strings on a long board, wrapped ends. */
export const zither = () =>
  solid(
    "-34,-168! 0,-178 34,-168! 32,-120 26,-104! 34,-40 34,60 30,96! 34,112! 32,160 24,176! 0,182 -24,176! -32,160 -34,112! -30,96! -34,60 -34,-40 -26,-104! -32,-120",
    ["#b0673e", "#6d3420", "#43190f", "#240b08"],
    3.2,
  ) +
  [-18, -12, -6, 0, 6, 12, 18]
    .map((x) => line(`M${x} -158L${x * 0.9} 168`, "#f6e3b8", 1.3, 'opacity=".85"'))
    .join("") +
  line("M-28 -146H28M-25 150H25", gold[1], 5) +
  Array.from({ length: 9 }, (_, i) => disc(-25, -112 + i * 27, 2.8, paper[0])).join("") +
  line("M-10 178V206M0 182V214M10 178V206", cinnabar[1], 5);
