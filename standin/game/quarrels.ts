import { perRole } from "./Feature";
import type { Role } from "./Role";

/** Groups of `CStory` that fit any quarrel over a seat. */
const anywhere = [1, 4, 5, 6, 7, 8, 9];
/** Those about the trade itself, by `CMerchants.type`. */
const ofTrade: Readonly<Record<number, readonly number[]>> = {
  1: [51, 61],
  2: [52, 62],
  3: [53, 63],
  4: [54, 64],
  5: [55, 65],
};
/** They speak of the rival's rank, and of the title that the winner wears. */
const [OF_RANK, OF_TITLE] = [2, 3];

/** So many others come before somebody hears the same again. */
const REMEMBERED = 5;
const heardBy = perRole(() => [] as number[]);

/** What two merchants say to each other, and who has the better of it. */
export function quarrelOf(player: Role, rival: Role, isWon: boolean, trade: number): number {
  const { effectTitle = 0 } = (isWon ? player : rival).simple;
  const trades = ofTrade[trade] ?? [];
  const groups = [
    ...anywhere,
    // Once more, since they know best what they quarrel about.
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
