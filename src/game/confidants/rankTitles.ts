import { numbersIn } from "../../data/lists";
import { type CBeauty, CRank, CSkillBeauty } from "../../data/tables";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import type { BosomData } from "./BosomData";

type Effect = Readonly<CSkillBeauty>;

interface Demand {
  readonly have: number;
  readonly need: number;
}

/** What a title asks of a confidant: influence, honour, and how many confidants the player has met. */
export const demandsOf = (title: Readonly<CRank>, { fovar, charm }: BosomData, known: number): Demand[] => [
  { have: fovar, need: title.friendship },
  { have: charm, need: title.charm },
  { have: known, need: title.amount },
];

export const isMet = ({ have, need }: Demand): boolean => have >= need;

export function canRise(confidant: BosomData, known: number): boolean {
  const next = CRank.take(confidant.beautyRank + 1);
  return !!next && demandsOf(next, confidant, known).every(isMet);
}

/** The effects of a confidant's titles, from the first on. */
function effectsOf(row: Readonly<CBeauty> | null): Effect[] {
  const effects: Effect[] = [];
  const [first = 0] = numbersIn(row?.rankEffect);
  for (let effect = CSkillBeauty.take(first); effect; effect = CSkillBeauty.take(effect.id + 1)) {
    effects.push(effect);
  }
  return effects;
}

/** The effect that a title has, the one that the next title would bring, and all that are still to come. */
export function effectsAt(
  row: Readonly<CBeauty> | null,
  title: number,
): { now: Effect | undefined; next: Effect | undefined; later: Effect[] } {
  const effects = effectsOf(row);
  const known = effects.findIndex(({ rank }) => rank > title);
  const later = known < 0 ? [] : effects.slice(known);
  const now = effects[(known < 0 ? effects.length : known) - 1];
  return { now, next: now && later[0]?.rank === title + 1 ? later[0] : undefined, later };
}

export const effectText = (title: string, { id }: Pick<Effect, "id">): string =>
  `(${title})${SkillUtil.skillAddDes(id)}`;
