import { perRole } from "./Feature";
import type { Role } from "./Role";

/** Groups of `CStory` that fit any quarrel over a seat. */
const anywhere = [1, 4, 5, 6, 7, 8, 9];
/** Groups about the trade itself, by `CMerchants.type`. */
const ofTrade: Readonly<Record<number, readonly number[]>> = {
  1: [51, 61],
  2: [52, 62],
  3: [53, 63],
  4: [54, 64],
  5: [55, 65],
};
/** Groups that speak of the rival's rank, and of the title that the winner wears. */
const [OF_RANK, OF_TITLE] = [2, 3];

/** How many others a player hears before the same one can come again. */
const REMEMBERED = 5;
const heardBy = perRole(() => [] as number[]);

/** The group of lines for a quarrel, by who wins it and what they trade in. */
export function quarrelOf(player: Role, rival: Role, isWon: boolean, trade: number): number {
  const { effectTitle = 0 } = (isWon ? player : rival).simple;
  const trades = ofTrade[trade] ?? [];
  const groups = [
    ...anywhere,
    // Quarrels about the trade are twice as likely, since merchants know best what they trade in.
    ...trades,
    ...trades,
    ...(isWon ? [] : [OF_RANK]),
    ...(effectTitle > 0 ? [OF_TITLE] : []),
  ];
  const heard = heardBy(player);
  const group = player.server.pick(groups.filter((one) => !heard.includes(one)));
  heard.push(group);
  if (heard.length > REMEMBERED) heard.shift();
  return group;
}
