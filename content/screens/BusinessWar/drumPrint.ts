import { disc, line, put } from "../../art/draw";
import { make } from "../../art/parts/Part";
import { letter } from "../../art/volume";

const ink = "#a8641f";
const ring = (r: number, width: number) => disc(0, 0, r, "none", `stroke="${ink}" stroke-width="${width}"`);
const around = (count: number, body: string) =>
  Array.from({ length: count }, (_, i) => put(`rotate(${((i + 0.5) * 360) / count})`, body)).join("");
const swirl =
  "M-30 8c-12 0 -12 -16 0 -16c4 -12 22 -12 26 -2c10 -8 24 -2 22 8c12 0 12 12 2 12M-16 6c-8 -2 -6 -12 2 -10M12 6c8 -2 6 -12 -2 -10";

/** The great drum of the war's terrace, drawn in thin ink on empty paper. */
export const drumPrint = make(
  460,
  520,
  `<g opacity=".26">${put(
    "translate(230 226)",
    ring(214, 5),
    ring(190, 3),
    around(32, disc(0, -202, 5, ink)),
    ring(178, 2),
    around(8, put("translate(0 -146) scale(.9)", line(swirl, ink, 4))),
    letter("戰", 0, 0, 190, ink),
    line("M-104 188L-176 280H-140L-62 206M104 188L176 280H140L62 206M-200 281H200", ink, 5),
  )}</g>`,
);
