import { ShopTypeEnum } from "../../../src/game/shops/ShopConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { comeAtOnce } from "../arrivals";
import { setBadge } from "../badges";
import type { Feature } from "../Feature";
import { letters, sendOn } from "../letters";
import { experienceFor } from "../RechargeGifts";
import type { Role } from "../Role";
import { passOf, skipDays } from "../SeasonPass";
import { canBuyBest } from "../shops";
import { isOpenTo } from "../unlocks";

/** Row of `CRechargeGoods`. */
const GOODS = 36;
/** Places of the badge. */
const [LEVELS, IN_SHOP] = [1, 2];
/** `SCReward.winType`: points show as a ribbon, whatever the player is doing. */
const RIBBON = 1;

const tell = (role: Role) => role.send("SCSecretVolumeData", passOf(role).record);

/** Keeps the pass up to date. What wasn't claimed in the last period comes by letter. */
function keepUp(role: Role): void {
  const left = passOf(role).keepUp();
  if (left) tell(role);
  sendOn(role, left ?? [], letters.passOver);
  role.bag.reward(passOf(role).finish(), RIBBON);
}

export function afterwards(role: Role): void {
  if (!isOpenTo(role, EsystemType.Secret_Volume)) return;
  keepUp(role);
  const places = [
    ...(passOf(role).unclaimed.length ? [LEVELS] : []),
    ...(canBuyBest(role, ShopTypeEnum.SHOP_Empire_Order) ? [IN_SHOP] : []),
  ];
  setBadge(role, EsystemType.Secret_Volume, places.length > 0, places);
}

export const goods: Feature["goods"] = () => ({
  [GOODS](role) {
    // A payment may take until the next period.
    keepUp(role);
    const pass = passOf(role);
    pass.isBought = true;
    role.bag.reward([...pass.welcomePoints, experienceFor(GOODS)]);
    role.reply("SCBuyHightSv", true);
  },
});

export const answers: Feature["answers"] = {
  CSSecretVolumeData: tell,

  CSGetSvReward(role, { id, level, receivedIndex }) {
    const gains = passOf(role).claim(id, level, receivedIndex);
    role.reply("SCGetSvReward", !!gains.length, { id, level, receivedIndex });
    role.bag.reward(gains);
    comeAtOnce(role, gains);
  },

  CSBuyHightSv(role) {
    if (passOf(role).isBought) role.refuse("SCBuyHightSv");
    else role.server.deliver(role, GOODS);
  },

  CSSvMissionData(role) {
    keepUp(role);
    role.send("SCSvMissionData", { sv_mission_array: passOf(role).missions });
  },
};

export const commands: Feature["commands"] = {
  /** `passtasks 10`: as if everything that this week asks for had been done 10 times more. */
  passtasks: (role, [times = "1"]) => passOf(role).add(Number(times)),
  /** `passdays 7`: the pass is a week further on. */
  passdays: ({ server }, [days = "7"]) => skipDays(server, Number(days)),
};
