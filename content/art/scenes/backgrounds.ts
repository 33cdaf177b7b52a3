// The large pictures: login, backgrounds of windows, views of the road.
import { dice, drawing, pick } from "../draw";
import { ramps, screen } from "../look";
import { motifs } from "../motifs";
import type { Picture } from "../pictures/Picture";
import { hills, houses, moods, sky, width } from "./layers";
import { lanternString } from "./rooms";
import {
  autumnLeaves,
  blossom,
  cave,
  dungeon,
  garden,
  greens,
  mountainRoad,
  parchment,
  quiet,
  riverTown,
  room,
  type Scene,
  street,
  table,
} from "./scenes";

const { gold, cinnabar, wood, jade, rose, plum, night, clay } = ramps;

const login: Scene = (h) => riverTown(moods.dusk, autumnLeaves, "login")(h) + lanternString(h * 0.3, 3);

/** A strip for the head of an offer. */
const rooftops: Scene = (h) =>
  sky(moods.dusk, h) +
  hills(h * 0.8, h * 0.6, moods.dusk.far, "banner") +
  houses(h + 6, 150, moods.dusk, 0.15, "banner") +
  lanternString(h * 0.08, 5);

const beige = quiet(["#fbf0d6", "#ecd3a0"], "#9a6a3a");

/** Known backgrounds first, then by what the name begins with. */
const named: readonly [name: RegExp, scene: Scene, height?: number][] = [
  [/^login$|^L_bg$/, login],
  [/banner/i, rooftops, 300],
  [/createRole/, street(moods.spring, blossom, "arrival")],
  [/^GYZY_DT|^GYZY_dikuang/, beige],
  [/^GYZY__BJ|^GYZY_YJZS|^GYZY_BJ/, quiet(["#f3ead2", "#d9c79c"], "#6d7a58")],
  [/^YX_|^DG_DT/, mountainRoad(moods.morning, greens, "heroes")],
  [/^DG_NR_daditu|ditu$/, parchment],
  [/^GZ_|^DG_AN/, garden(moods.spring, blossom, "confidant")],
  [/^HY_/, room(jade, jade, table(90, motifs.books(cinnabar)), table(560, motifs.inkstone(gold)))],
  [/^WorldBoss|^G_XB|^G_ZD/, mountainRoad(moods.dusk, autumnLeaves, "hunt")],
  [/^XC_bg/, street(moods.dusk, autumnLeaves, "trade")],
  [/^XC_/, quiet(["#f0e4c8", "#cfb587"], "#7a4a26")],
  [/^business|^G_ZS/, street(moods.morning, greens, "war")],
  [/^senate|^G_xue/, room(cinnabar, cinnabar)],
  [/^S_|^Y_CJ/, room(plum, cinnabar, table(80, motifs.jar(cinnabar)), table(560, motifs.cake(clay)))],
  [/^J_|^JY_/, dungeon],
  [/^W_/, cave],
  [/^X_/, room(night, rose, table(90, motifs.thread(rose)), table(560, motifs.silk(cinnabar)))],
  [/^G_/, room(wood, cinnabar, table(70, motifs.flag(cinnabar)), table(560, motifs.drum(cinnabar)))],
  [/^mansion/, garden(moods.morning, greens, "mansion")],
  [/^moveNew|^CB_/, street(moods.spring, blossom, "move")],
  [/^CZ_zise/, quiet(["#f0e0fa", "#b78cd6"], "#5a2f80")],
  [/^CZ_hongse/, quiet(["#ffe2cf", "#dd6a50"], "#7a1a18")],
  [/^CZ_/, quiet(["#fff3cf", "#efb44c"], "#8a5216")],
  [/^P_|^Q_|^XY_|^Y_/, riverTown(moods.morning, greens, "honour")],
];

const any: readonly Scene[] = [
  riverTown(moods.morning, greens, "any1"),
  street(moods.autumn, autumnLeaves, "any2"),
  garden(moods.spring, blossom, "any3"),
  mountainRoad(moods.autumn, autumnLeaves, "any4"),
  riverTown(moods.night, blossom, "any5"),
];

const paintScene = (scene: Scene, height: number): Picture => ({
  width,
  height,
  svg: drawing(width, height, scene(height)),
});

export function background(name: string): Picture {
  const found = named.find(([pattern]) => pattern.test(name));
  return paintScene(found?.[1] ?? pick(any, dice(name)()), found?.[2] ?? screen.tall);
}

/** Views beside the road of a chapter: another country every few chapters. */
const countries: readonly Scene[] = [
  mountainRoad(moods.morning, greens, "road1"),
  riverTown(moods.spring, blossom, "road2"),
  mountainRoad(moods.autumn, autumnLeaves, "road3"),
  street(moods.morning, blossom, "road4"),
  garden(moods.dusk, autumnLeaves, "road5"),
  riverTown(moods.night, greens, "road6"),
];

export function roadside(name: string): Picture {
  const number = Number(/\d+/.exec(name)?.[0] ?? dice(name)() * 6);
  return paintScene(countries[Math.floor(number) % countries.length] as Scene, screen.tall);
}

/** Behind the panel of a building, by its kind as the tables count them. */
const surroundings: readonly Scene[] = [
  street(moods.morning, greens, "town"),
  room(jade, night, table(90, motifs.books(cinnabar)), table(560, motifs.inkstone(gold))),
  mountainRoad(moods.morning, greens, "fields"),
  room(wood, cinnabar, table(90, motifs.vase(ramps.sky)), table(560, motifs.timber(clay))),
  street(moods.dusk, autumnLeaves, "market"),
  mountainRoad(moods.autumn, autumnLeaves, "pass"),
  room(cinnabar, night, table(90, motifs.ingots(gold)), table(560, motifs.abacus(cinnabar))),
  garden(moods.spring, blossom, "home"),
  riverTown(moods.spring, blossom, "manor"),
  dungeon,
];

export function behindBuilding(name: string): Picture {
  const kind = Number(/\d+/.exec(name)?.[0] ?? 0);
  return paintScene(surroundings[kind] ?? street(moods.morning, greens, "town"), 700);
}
