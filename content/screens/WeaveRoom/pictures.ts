import { across, blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { gold, cinnabar, jade, wood, sky, rose } = ramps;

/** A loom from its far end: the weaver sits behind the frame, the threads run towards us and end on a roll of satin. */
const [loomW, loomH] = [336, 306];
const hole = { x: 76, y: 40, w: 184, h: 158 };
/** The shuttle lies between the threads. */
const shuttle = (thread: Ramp) =>
  put(
    "translate(172 232) rotate(-10)",
    shape("M-34 0C-20 -12 20 -12 34 0C20 12 -20 12 -34 0z", lit(wood[0], wood[1], wood[2]), edge(2.2)),
    oval(0, 0, 14, 5.5, thread[1], edge(1.4)),
  );
/** A loom that isn't in use yet, under a cloth against the dust. */
const loomSheeted = () => {
  const folds = [74, 112, 150, 196, 232, 266]
    .map(
      (x, i) =>
        `M${x} ${i % 2 ? 70 : 62}Q${x + (i % 2 ? 9 : -7)} 160 ${x + (x - 168) * 0.1} ${262 - (i % 3) * 7}`,
    )
    .join("");
  return make(
    336,
    306,
    [
      oval(172, 288, 140, 13, "#0a1430", `opacity=".45" ${blur(5)}`),
      box(66, 270, 22, 20, 3, lit("#b97b46", "#4d2417"), edge(1.8)),
      box(248, 270, 22, 20, 3, lit("#b97b46", "#4d2417"), edge(1.8)),
      shape(
        "M50 44Q110 30 168 40Q232 30 286 44Q300 60 298 96Q302 180 312 262Q292 282 270 266Q246 284 222 268Q196 286 168 270Q140 286 114 268Q90 284 66 266Q44 282 24 262Q34 180 38 96Q36 60 50 44z",
        lit("#f4f0e6", "#cfd2dc@50", "#8e98b8"),
        edge(2.4),
      ),
      shape("M50 44Q110 30 168 40Q232 30 286 44Q270 62 168 58Q66 62 50 44z", "#ffffff", 'opacity=".5"'),
      line(folds, "#7884a8", 2.4, 'opacity=".6"'),
      line("M60 70Q52 160 42 250M276 72Q284 160 296 250", "#ffffff", 3, 'opacity=".55"'),
      line("M40 118Q168 140 297 118", "#a8752f", 5),
      line("M40 117Q168 139 297 117", "#e9c27a", 2.6),
    ].join(""),
  );
};

const loomBack = () => {
  const panes =
    [0, 1, 2, 3].map((i) => `M${hole.x + 20 + i * 48} ${hole.y - 6}V${hole.y + hole.h}`).join("") +
    [0, 1, 2, 3].map((i) => `M${hole.x - 6} ${hole.y + 22 + i * 44}H${hole.x + hole.w + 6}`).join("");
  return make(
    loomW,
    loomH,
    box(hole.x - 10, hole.y - 10, hole.w + 20, hole.h + 20, 4, lit("#fffdf0", "#ffe9b4@45", "#f0b468")) +
      line(panes, "#c98a4a", 3, 'opacity=".45"') +
      disc(hole.x + 50, hole.y + 40, 120, glow("#ffffffd0", "#ffffff00")),
  );
};
const loom = (silk: Ramp | undefined, pattern: "plum" | "peony" | "lotus" = "plum") => {
  const post = (x: number, w: number, y0: number, y1: number) =>
    box(
      x - w / 2,
      y0,
      w,
      y1 - y0,
      4,
      across("#d69a60", `${wood[0]}@24`, `${wood[1]}@60`, wood[2]),
      edge(2.4),
    );
  const beam = (x: number, y: number, w: number, h: number) =>
    box(x, y, w, h, 5, down("#dca268", `${wood[0]}@30`, wood[1], wood[2]), edge(2.4));
  const ghost: Ramp = ["#c9ae8c", "#9a7a58", "#6d5038", "#3d2a1c"];
  const c = silk ?? ghost;
  const [t, b] = [200, 258];
  const threads = Array.from({ length: 34 }, (_, i) => {
    const u = i / 33;
    return `M${84 + u * 168} ${t}L${44 + u * 248} ${b}`;
  }).join("");
  const sheet = `M84 ${t}H252L292 ${b}H44z`;
  const bobbins = [0, 1, 2, 3, 4]
    .map((i) => {
      const r = [rose, jade, gold, sky, cinnabar][i] as Ramp;
      const x = 92 + i * 38;
      return (
        line(`M${x} 22v12`, wood[3], 2.4) +
        box(x - 7, 30, 14, 17, 3, lit(r[0], r[1], r[2]), edge(1.8)) +
        box(x - 8.5, 28, 17, 4, 1.5, wood[1], edge(1.2)) +
        box(x - 8.5, 45, 17, 4, 1.5, wood[1], edge(1.2))
      );
    })
    .join("");
  return make(
    loomW,
    loomH,
    oval(178, 292, 150, 12, "#04080f", `opacity=".55" ${blur(5)}`) +
      post(52, 22, 14, 288) +
      post(284, 22, 14, 288) +
      box(30, 282, 44, 14, 4, lit(wood[0], wood[1], wood[2]), edge(2.2)) +
      box(262, 282, 44, 14, 4, lit(wood[0], wood[1], wood[2]), edge(2.2)) +
      post(70, 14, 26, 208) +
      post(266, 14, 26, 208) +
      beam(26, 8, 284, 20) +
      (silk ? bobbins : "") +
      // cloth that is done, then the threads
      (silk
        ? shape(sheet, down(c[1], c[0])) +
          line(threads, c[2], 1.5, 'opacity=".75"') +
          shape(sheet, "none", edge(2))
        : line(threads, c[1], 1.4, 'opacity=".5"')) +
      (silk ? shuttle(c) : "") +
      beam(58, 190, 220, 17) +
      line("M66 195H270", "#ffe0b0", 2, 'opacity=".6"') +
      (silk
        ? shape(
            `M40 254H296C304 262 304 284 296 292H40C32 284 32 262 40 254z`,
            down(c[0], `${c[1]}@36`, c[2], c[3]),
            edge(2.4),
          ) +
          [72, 120, 168, 216, 264]
            .map((x) =>
              put(`translate(${x - 13} 260) scale(.26)`, motifs[pattern]([gold[0], gold[1], gold[2], c[3]])),
            )
            .join("") +
          line("M46 260H290", "#ffffff", 3, 'opacity=".55"')
        : box(40, 262, 256, 20, 8, down(wood[0], wood[1], wood[2]), edge(2.2))) +
      [34, 302]
        .map(
          (x) =>
            disc(x, 272, 17, lit(gold[0], gold[1], gold[3]), edge(2.2)) +
            disc(x, 272, 8, lit(wood[1], wood[2]), edge(1.4)),
        )
        .join(""),
  );
};

/** The board below a loom; each loom has its own, which scrolls with it. */
const loomBoard = () =>
  make(
    loomW,
    32,
    shape("M34 12h16v6q-2 10 -16 12zM302 12h-16v6q2 10 16 12z", lit(wood[1], wood[2]), edge(1.8)) +
      box(12, 14, 312, 12, 0, down("#050b1890", "#050b1800")) +
      box(8, 1, 320, 14, 3, lit("#d09058", `${wood[1]}@30`, wood[2]), edge(2)) +
      box(10, 2.5, 316, 2.5, 1, "#ffd9a0", 'opacity=".8"') +
      box(10, 10, 316, 2.6, 1, gold[2]),
  );

export default {
  loomBoard: loomBoard(),
  loomBack: loomBack(),
  loomSheeted: loomSheeted(),
  X_xiufang_renwu0: loom(undefined),
  X_xiufang_renwu1: loom(["#ffd9e2", "#f08aa4", "#c0456e", "#6d1c3c"], "plum"),
  X_xiufang_renwu2: loom(["#d6f5dc", "#62bd98", "#2b7f68", "#124a40"], "lotus"),
  X_xiufang_renwu3: loom(["#fff2bf", "#f7c95c", "#d28f2a", "#7f4a12"], "peony"),
};
