import { across, begonia, blur, box, disc, down, edge, glow, line, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import * as tiles from "../../art/mineTiles";
import { make, type Part } from "../../art/parts/Part";
import { landing, landingHeight, wallSize } from "../../art/places/mineShaft";

const { gold } = ramps;
const size = tiles.tileSize;
const inky = "#0d0402";

const tile = (body: string, lap = 0) => make(size + 2 * lap, size + 2 * lap, body);
const numbered = (name: string, count: number, draw: (i: number) => string, lap?: number): [string, Part][] =>
  Array.from({ length: count }, (_, i) => [`${name}${i}`, tile(draw(i), lap)]);

/** The depth in six wheels, between two gears that the view turns. */
function odometer() {
  const cells = Array.from({ length: 6 }, (_, i) =>
    box(
      17 + i * 29.5,
      13,
      27,
      38,
      3,
      down("#12060a", "#4a2a22@50", "#12060a"),
      `stroke="${gold[3]}" stroke-width="1.4"`,
    ),
  );
  return make(
    212,
    66,
    box(8, 8, 198, 54, 9, inky, `opacity=".5" ${blur(3)}`) +
      box(6, 4, 198, 56, 10, lit(gold[0], gold[1], gold[3]), edge(3)) +
      box(11, 9, 188, 46, 6, lit("#7a3a24", "#3a160f"), edge(2)) +
      cells.join(""),
  );
}

/** A wooden box for a tool; it is lit while the tool is in the player's hand. */
function toolSeat(isLit: boolean) {
  const boards =
    line("M16 46H134M16 88H134", "#4a2818", 3, 'opacity=".5"') +
    line("M16 49H134M16 91H134", "#f0b880", 2, 'opacity=".35"');
  return make(
    150,
    150,
    shape(begonia(8, 12, 134, 134, 16), inky, `opacity=".55" ${blur(4)}`) +
      shape(begonia(5, 3, 140, 138, 16), lit(gold[0], gold[1], gold[3]), edge(3)) +
      shape(
        begonia(11, 9, 128, 126, 14),
        isLit ? down("#fff6c8", "#f2c05a@60", "#c8802a") : down("#c98a52", "#8a5230@50", "#5c331f"),
        edge(2.4),
      ) +
      (isLit ? "" : boards) +
      disc(75, 70, 62, glow(isLit ? "#ffffffd0" : "#ffe0a0a0", "#ffe0a000")),
  );
}

/** The gold frame of the shaft. */
const shaftRim = make(
  120,
  120,
  box(4, 4, 112, 112, 14, "none", `stroke="${inky}" stroke-width="8"`) +
    box(4, 4, 112, 112, 14, "none", `stroke="${gold[2]}" stroke-width="4.5"`) +
    box(3, 3, 114, 114, 15, "none", `stroke="${gold[0]}" stroke-width="1.2"`) +
    box(8.5, 8.5, 103, 16, 8, down(`${inky}b0`, `${inky}00`)),
  30,
);

/** The force that digging gathers, in a glass as high as the shaft. */
const forceTube = make(
  52,
  120,
  box(3, 3, 46, 114, 22, lit(gold[0], gold[1], gold[3]), edge(3)) +
    box(8, 8, 36, 104, 17, across("#12060c", "#4a2030@50", "#12060c"), edge(2)),
  [25, 40, 25, 40],
);
const forceFill = make(
  32,
  120,
  box(0, 0, 32, 120, 12, across("#ff7a1c", "#ffe27a@34", "#ff9a2a@60", "#c8321c")),
);
const forceGlass = make(52, 60, box(13, 4, 7, 52, 3.5, "#ffffff", 'opacity=".62"'), [25, 20, 25, 20]);
const forceFlame = make(
  60,
  60,
  disc(30, 30, 30, glow("#fffbe0", "#ffd24ae0@40", "#ff8a1c00")) +
    shape(
      "M14 34Q12 18 20 20Q22 6 30 2Q32 14 38 18Q46 14 46 34Q46 46 30 46Q14 46 14 34z",
      lit("#fffbe0", "#ffd24a@50", "#ff8a1c"),
    ),
);

/** The great blow: a gold boulder of a button. */
function cleanSeat() {
  const boulder = (k: number) =>
    `M${26 + k} ${14 + k}L86 ${4 + k}L140 ${10 + k}L${198 - k} ${8 + k}L${216 - k} 50L${212 - k} 104L${196 - k} ${142 - k}L120 ${148 - k}L${40 + k} ${146 - k}L${8 + k} 112L${12 + k} 48z`;
  return make(
    224,
    164,
    put("translate(3 9)", shape(boulder(0), inky, `opacity=".6" ${blur(4)}`)) +
      put("translate(0 6)", shape(boulder(0), gold[3], edge(4))) +
      shape(boulder(0), lit("#ffffff", gold[0], gold[2]), edge(4)) +
      shape(boulder(8), lit("#fff6cf", "#f8d273@45", "#e09a34"), `stroke="${gold[3]}" stroke-width="2"`) +
      box(62, 100, 100, 36, 16, down("#3a160f", "#6a2c1c"), `stroke="${gold[3]}" stroke-width="2"`),
  );
}

/** The light on the boulder's facets, which goes out for a moment with each blow. */
const cleanGleam = make(
  224,
  164,
  shape("M34 24L86 14L70 60L22 74z", "#ffffff", 'opacity=".6"') +
    shape("M198 20L206 52L150 70L142 20z", "#ffffff", 'opacity=".35"'),
);

/** A point of light; many of them make up a bow. */
const light = make(56, 56, disc(28, 28, 28, glow("#fffbe0", "#ffe27ac0@35", "#ffc23a00")));

/** The shade in the shaft: the deeper, the darker. */
const dusk = make(40, 300, box(0, 0, 40, 300, 0, down("#0c082c00", "#0c082c90")));

export default {
  dusk,
  light,
  ...Object.fromEntries([
    ...numbered("soil", 16, tiles.soil),
    ...numbered("silver", 16, tiles.silver),
    ...numbered("shade", 5, tiles.shade),
    ...numbered("fog", 4, (i) => tiles.fog(i & 1, i >> 1), tiles.fogLap),
  ]),
  ...Object.fromEntries(
    tiles.buried.map((thing, i) => [`old${i}`, make(80, 80, put("translate(40 40)", thing))]),
  ),
  rock: tile(tiles.rock()),
  lava: tile(tiles.lava()),
  cracks: tile(tiles.cracks()),
  bed: make(90, 92, tiles.bed()),
  halo: make(130, 120, tiles.halo()),
  fogAcross: make(110, 44, tiles.fogAcross()),
  fogUpright: make(68, 112, tiles.fogUpright()),
  mark: tile(tiles.mark()),
  odometer: odometer(),
  toolSeat: toolSeat(false),
  toolSeatOn: toolSeat(true),
  landing: make(wallSize.width, landingHeight, landing()),
  shaftRim,
  forceTube,
  forceFill,
  forceGlass,
  forceFlame,
  cleanSeat: cleanSeat(),
  cleanGleam,
};
