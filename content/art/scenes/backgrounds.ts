// The painting of the title screen, and the views from houses and businesses.
import { drawing } from "../draw";
import { ramps, screen } from "../look";
import { motifs } from "../motifs";
import type { Picture } from "../pictures/Picture";
import { titlePainting } from "../places/title";
import { moods, width } from "./layers";
import { autumnLeaves, greens, mountainRoad, room, type Scene, street, table } from "./scenes";

const { gold, cinnabar, wood, jade, night, clay, sky } = ramps;

const paint = (scene: Scene, height: number): Picture => ({
  width,
  height,
  svg: drawing(width, height, scene(height)),
});

export const title = (name: string): Picture | undefined =>
  name === "login" ? paint(titlePainting, screen.tall) : undefined;

/** By `CMansion.icon`, and by `CBuildingBasic.background`. */
const views: Readonly<Record<string, Scene>> = {
  mansion_1: room(jade, night, table(90, motifs.books(cinnabar)), table(560, motifs.inkstone(gold))),
  mansion_2: mountainRoad(moods.morning, greens, "fields"),
  mansion_3: room(wood, cinnabar, table(90, motifs.vase(sky)), table(560, motifs.timber(clay))),
  mansion_4: street(moods.dusk, autumnLeaves, "market"),
  mansion_5: mountainRoad(moods.autumn, autumnLeaves, "pass"),
  bg_1: room(night, jade, table(90, motifs.books(jade)), table(560, motifs.inkstone(gold))),
  bg_2: mountainRoad(moods.morning, greens, "mill"),
  bg_3: room(clay, wood, table(90, motifs.timber(clay)), table(560, motifs.hammer(gold))),
  bg_4: street(moods.morning, greens, "shops"),
  bg_5: mountainRoad(moods.autumn, autumnLeaves, "hunt"),
  mansion_6: room(cinnabar, night, table(90, motifs.ingots(gold)), table(560, motifs.abacus(cinnabar))),
};

export function houseView(name: string): Picture | undefined {
  const view = views[name];
  return view && paint(view, 700);
}
