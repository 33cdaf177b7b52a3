import { blur, down, glow, line, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { night, silver, stone } = ramps;
const word = (more: string, dy = 0) =>
  `<text x="230" y="${124 + dy}" font-size="92" font-weight="900" letter-spacing="18" text-anchor="middle" font-family="Noto Serif TC" stroke-linejoin="round" ${more}>惜敗</text>`;

/** A lost fight: laid down arms behind the word. */
export const defeatPicture = make(
  460,
  190,
  oval(230, 95, 228, 94, glow(`${night[1]}c0`, `${night[2]}70@50`, `${night[3]}00`)) +
    put("translate(70 20) rotate(-8) scale(1.4)", motifs.sword(stone)) +
    put("translate(390 6) scale(-1.4 1.4) rotate(-8)", motifs.sword(stone)) +
    shape("M20 142Q230 176 440 142L420 166Q230 190 40 166z", lit(night[1], night[2], night[3])) +
    line("M34 146Q230 178 426 146", silver[1], 2, 'opacity=".7"') +
    word(`fill="${night[3]}" stroke="${night[3]}" stroke-width="22" opacity=".5" ${blur(5)}`, 6) +
    word(`fill="${night[3]}" stroke="${night[3]}" stroke-width="16"`) +
    word(`fill="${down(silver[0], silver[1], night[0])}"`),
);
