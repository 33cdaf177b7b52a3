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

/** The parts of a pet, some 500 wide and high: the feet are at y = 272, the face is around (-30, -120). */
export function petLayers(name: string): PetLayers | undefined {
  const [beast, bird] = [beasts[name], birds[name]];
  return beast ? beastLayers(beast) : bird && birdLayers(bird);
}

/** The joints around which a pet's parts turn. */
export const petJoints = (
  name: string,
): Record<"tail" | "limb" | "toy" | "neck", readonly [x: number, y: number]> => ({
  tail: beasts[name] ? tailRoot(beasts[name]) : [62, 172],
  limb: beasts[name] ? [-76, 62] : [96, 44],
  toy: TOY,
  neck: [-12, -24],
});

/** A whole pet, with its eyes open. */
export function pet(name: string): string | undefined {
  const layers = petLayers(name);
  return layers && layerNames.map((name) => (name === "lids" ? "" : underOneLight(layers[name]))).join("");
}

/** A pet's head alone, around (0, 0) and some 230 wide. The fox with nine tails shows them behind it. */
export function petHead(name: string): string {
  const [beast, bird] = [beasts[name], birds[name]];
  if (bird) return birdHead(bird);
  if (!beast) return "";
  const behind = beast.tail === "nine" ? put("translate(-20 10) scale(.62)", tailOf(beast)) : "";
  return behind + beastHead(beast);
}
