/** The highest level of a hero without added levels. */
export const TOP_LEVEL = 750;
/** From this star on, the next one asks for `HIGH_STAR_LEVEL`, and for `HIGH_STAR_HEROES` with this star. */
const HIGH_STAR = 3;
const HIGH_STAR_LEVEL = 550;
const HIGH_STAR_HEROES = 15;

interface Refined {
  readonly star: number;
  readonly dgLv: number;
}

/** Whether a hero may get another star. `owned` are all of the player's heroes, this one included. */
export function mayRefine({ star, dgLv }: Refined, owned: readonly Refined[]): boolean {
  if (star < HIGH_STAR) return true;
  const strong = owned.filter((hero) => hero.star >= HIGH_STAR).length;
  return dgLv >= HIGH_STAR_LEVEL && strong >= HIGH_STAR_HEROES;
}
