import { box, lit, put } from "../draw";
import { flat, idOf } from "../people/light";
import { beastLayers, TOY } from "./beasts";
import { birdHead, birdLayers } from "./birds";
import { beasts, birds } from "./cast";
import { beastHead } from "./heads";
import { layerNames, type PetLayers } from "./Pet";
import { tailOf, tailRoot } from "./tails";

/** One light over the whole animal: warm at the upper left, wine towards the lower right. */
export function underOneLight(drawn: string): string {
  if (!drawn) return "";
  const id = idOf(drawn);
  const light = lit("#ffe9b02e", "#ffe9b000@34", "#7a2a6000@50", "#7a2a603e");
  return `${drawn}<mask id="${id}">${flat(drawn, "#ffffff")}</mask><g mask="url(#${id})">${box(-420, -360, 860, 680, 0, light)}</g>`;
}

/** Some 500 wide and high; the feet stand at y = 272, the face lies around (-30, -120). None for whom no player keeps. */
export function petLayers(name: string): PetLayers | undefined {
  const [beast, bird] = [beasts[name], birds[name]];
  return beast ? beastLayers(beast) : bird && birdLayers(bird);
}

/** Where its parts turn. */
export const petJoints = (
  name: string,
): Record<"tail" | "limb" | "toy" | "neck", readonly [x: number, y: number]> => ({
  tail: beasts[name] ? tailRoot(beasts[name]) : [62, 172],
  limb: beasts[name] ? [-76, 62] : [96, 44],
  toy: TOY,
  neck: [-12, -24],
});

/** With its eyes open. */
export function pet(name: string): string | undefined {
  const layers = petLayers(name);
  return layers && layerNames.map((name) => (name === "lids" ? "" : underOneLight(layers[name]))).join("");
}

/** The head alone, around (0, 0) and some 230 wide; of a fox with all its tails they show behind it. */
export function petHead(name: string): string {
  const [beast, bird] = [beasts[name], birds[name]];
  if (bird) return birdHead(bird);
  if (!beast) return "";
  const behind = beast.tail === "nine" ? put("translate(-20 10) scale(.62)", tailOf(beast)) : "";
  return behind + beastHead(beast);
}
