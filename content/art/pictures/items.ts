import {
  at,
  begonia,
  blur,
  clipped,
  dice,
  disc,
  drawing,
  edge,
  glow,
  line,
  lit,
  pick,
  put,
  shape,
} from "../draw";
import { colours, type Material, quality, type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { type Character, namedIn } from "./cast";
import { lookOf } from "./looks";
import type { Picture } from "./Picture";
import { headGround } from "./portraits";
import { rows, rowWith, text } from "./rows";

/** Coins of different trades and the like share a shape; their colour tells them apart. */
const varied: Partial<Record<MotifName, readonly Material[]>> = {
  coin: ["gold", "silver", "jade", "clay", "plum", "sky", "rose"],
  medal: ["gold", "silver", "plum", "jade"],
  token: ["gold", "jade", "clay", "sky", "plum"],
  letter: ["cinnabar", "plum", "sky", "jade"],
  gift: ["cinnabar", "plum", "jade", "sky"],
  robe: ["plum", "sky", "cinnabar", "jade", "rose", "night"],
  silk: ["cinnabar", "rose", "plum", "sky"],
};

/** A card with somebody's face: whom it calls, or whom it belongs to. */
function visitingCard({ draw, quality: level }: Character, torn: boolean): string {
  const ramp = quality(level);
  const outline = torn ? "M16 8H84V60L72 66L76 76L62 80L58 92H16z" : begonia(14, 6, 72, 88, 9);
  return put(
    "rotate(-5 50 50)",
    put("translate(3 4)", shape(outline, colours.shade, `opacity=".4" ${blur(2)}`)),
    shape(outline, lit(...ramps.gold), edge()),
    clipped(
      "card",
      shape(torn ? outline : begonia(19, 11, 62, 78, 7), "#000"),
      put("translate(50 50) scale(.2)", headGround(level), draw("head")),
    ),
    shape("M8 72H92L84 81L92 90H8L16 81z", lit(ramp[1], ramp[2], ramp[3]), edge(2.5)),
    line("M26 81H74", ramps.gold[0], 3, 'stroke-dasharray="8 5"'),
  );
}

const isClothing = (id: number) =>
  rows("CSkin").some(({ cost }) => (cost as number[] | undefined)?.[0] === id);

function thing(name: string, icon: string, id: number): string {
  const character = namedIn(name);
  if (character) return visitingCard(character, /殘/.test(name));
  const [motif, material] = isClothing(id) ? (["robe", "plum"] as const) : lookOf(name, icon);
  const colour = pick(varied[motif] ?? [material], dice(icon)());
  return motifs[motif](ramps[colour]);
}

export function itemIcon(icon: string): Picture {
  const row = rowWith("CItem", "Icon", icon) ?? rows("CItem").find(({ id }) => String(id) === icon);
  const ramp = quality(Number(row?.quality));
  const halo = Number(row?.quality) >= 5 ? disc(50, 50, 50, glow(`${ramp[0]}e0`, `${ramp[0]}00`)) : "";
  const body = thing(text(row, "itemName"), icon, Number(row?.id));
  return { width: 100, height: 100, svg: drawing(100, 100, halo + at(7, 6, 0.86, body)) };
}

/** A sign in a medallion, for skills and menus. */
export function medallion(motif: MotifName, goods: Ramp, ground: Ramp, size = 100): Picture {
  const rim = `stroke="${ramps.wood[3]}" stroke-width="2"`;
  const body =
    disc(50, 50, 47, lit(...ramps.gold), rim) +
    disc(50, 50, 41, lit(ground[1], ground[2], ground[3]), rim) +
    disc(50, 62, 34, glow(`${ground[0]}90`, `${ground[0]}00`)) +
    at(20, 19, 0.6, motifs[motif](goods));
  return { width: size, height: size, svg: drawing(size, size, body, "0 0 100 100") };
}
