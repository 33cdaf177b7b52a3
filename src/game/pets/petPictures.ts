// How pets show on screens.
import { PathConfig } from "../../core/text/PathConfig";
import type { Choice } from "../../platform/kit/DropDown";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";
import type { PetVo } from "./PetVo";

interface Card {
  readonly loader_ground: Loader;
  readonly loader_half: Loader;
  readonly loader_frame: Loader;
  readonly loader_quality: Loader;
  readonly txt_name: TextField;
  readonly txt_level: TextField;
}

export function drawCard(card: Card, { quality, animalName, rareAnimalLv, staticConf }: PetVo): void {
  card.loader_ground.url = PathConfig.getKapai_C(quality);
  card.loader_frame.url = PathConfig.getKapai_A(quality);
  card.loader_quality.url = PathConfig.getTypeQuatilyBg(quality);
  card.loader_half.url = PathConfig.getHaltIcon(staticConf?.half ?? "");
  card.txt_name.text = animalName;
  card.txt_level.text = String(rareAnimalLv);
}

interface Facts {
  readonly txt_name: TextField;
  readonly loader_quality: Loader;
  readonly txt_lv: TextField;
  readonly txt_talent: TextField;
  readonly txt_count: TextField;
  readonly txt_plus: TextField;
}

/** Shows what a pet does for the hero who wears it. */
export function drawPetFacts(facts: Facts, pet: PetVo): void {
  facts.txt_name.text = pet.animalName;
  facts.loader_quality.url = PathConfig.getTypeQuatilyBg(pet.quality);
  facts.txt_lv.text = String(pet.rareAnimalLv);
  facts.txt_talent.text = String(pet.intelligence);
  facts.txt_count.text = `${pet.getMatchSkillCount()}/${pet.skillList.length}`;
  facts.txt_plus.text = `+${pet.getMoneySpeedStr(pet.job)}`;
}

/** Shows a pet's quality on the pennant at the eave. */
export function drawPennant(
  { parts }: { parts: { loader_pennant: Loader; loader_quality: Loader } },
  { quality }: PetVo,
): void {
  parts.loader_pennant.url = `ui://Pet/pennant${quality}`;
  parts.loader_quality.url = PathConfig.getTypeQuatilyBg(quality);
}

/** A filter by quality; each value is one quality, or the highest and the lowest of several. */
export const qualityChoices = (all: string): Choice[] => [
  { label: all, value: "0" },
  { label: "SSSR", value: "6" },
  { label: "SSR", value: "5" },
  { label: "SR", value: "4" },
  { label: "R-", value: "3-1" },
];

export function qualitiesOf(value: string): [quality: number, lowest: number] {
  const [quality = 0, lowest = 0] = value.split("-").map(Number);
  return [quality, lowest];
}
