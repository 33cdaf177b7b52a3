// Living figures of everybody whose portrait the game shows.
import type { SkeletonFile } from "../../../src/platform/skeleton/format";
import type { Recipe } from "../../Recipe";
import { put } from "../draw";
import { layersOf, measure } from "../people/figure";
import { standing } from "../people/portrait";
import { petJoints, petLayers, underOneLight } from "../pets";
import { characterOf } from "../pictures/cast";
import { giantLayers } from "../stoneGiant";
import { wildLayers } from "../wild";
import { GIANT, giantSkeleton, wildSkeleton } from "./giant";
import { petSkeleton } from "./pet";
import { atlas, type Piece, page, piecesOf } from "./pieces";
import { type Joints, skeletonOf } from "./skeleton";

interface Figure {
  /** From back to front. */
  layers: Readonly<Record<string, string>>;
  /** Finishes the drawing of each layer once it is cut out. */
  finish?(drawn: string): string;
  skeleton(pieces: readonly Piece[]): SkeletonFile;
}

const inked = (drawn: string) => `<g filter="url(#ink-2.2)">${drawn}</g>`;
const grownUp: Joints = { soles: 424, waist: 128, shoulders: { lead: [-50, 24], near: [50, 24] }, far: -1 };

const like = (layers: Figure["layers"], joints: Joints): Figure => ({
  layers,
  skeleton: (pieces) => skeletonOf(pieces, joints),
});
/** A figure that isn't a single person is drawn in one piece. */
const inOne = (body: string) => like({ body }, grownUp);

/** A figure many times as large as people, scaled down to the space of their drawings. */
const huge = (layers: Figure["layers"], skeleton: Figure["skeleton"]): Figure => ({
  layers: Object.fromEntries(
    Object.entries(layers).map(([layer, drawn]) => [layer, drawn && put(`scale(${GIANT})`, inked(drawn))]),
  ),
  skeleton,
});

/** Only players have duels of words, so only they need a dismayed face. */
const isPlayer = (name: string) => name.startsWith("player_");

export const GIANT_NAME = "Boss_ShiTouRen";

function figureOf(name: string): Figure {
  if (name === GIANT_NAME) return huge(giantLayers(), giantSkeleton);
  const { name: called, people } = characterOf(name);
  const [person, twin] = people;
  const wild = wildLayers(called);
  if (wild) return huge(wild, wildSkeleton);
  const pet = petLayers(called);
  if (pet) {
    const { lids, ...others } = pet;
    const contoured = Object.entries(others).map(([layer, drawn]) => [layer, drawn && inked(drawn)]);
    return {
      layers: { ...Object.fromEntries(contoured), lids },
      finish: underOneLight,
      skeleton: (pieces) => petSkeleton(pieces, petJoints(called)),
    };
  }
  if (!person) return inOne("");
  if (twin) return inOne(standing(people));
  const layers = layersOf(person);
  // One contour around the body; arms bring their own, as they flow into its cloth.
  const body = inked(layers.body);
  return like({ ...layers, body, dismay: isPlayer(name) ? layers.dismay : "" }, measure(person));
}

const cutOut = ({ layers, finish }: Figure) => piecesOf(layers, finish);

const files: Record<string, (name: string, figure: Figure) => Recipe> = {
  png: (_, figure) => ({ svg: page(cutOut(figure)) }),
  atlas: (name, figure) => ({ text: atlas(name, cutOut(figure)) }),
  json: (_, figure) => ({ text: JSON.stringify(figure.skeleton(cutOut(figure))) }),
};

/** The file for a path such as "resource/assets/spine/hero_2001.atlas". */
export function skeletonFile(path: string): Recipe | undefined {
  const [, name = "", extension = ""] = /^resource\/assets\/spine\/([^/]+)\.(\w+)$/.exec(path) ?? [];
  return files[extension]?.(name, figureOf(name));
}
