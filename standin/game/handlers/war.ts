import { BusinessWarBattleType } from "../../../src/game/war/BusinessConsts";
import { challengeItems, challengeWorth } from "../../../src/game/war/challenges";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { loseTo, withCaptive } from "../captures";
import { estateOf } from "../Estate";
import { type Feature, perRole } from "../Feature";
import { inOrder, lineUpOf, powerOf } from "../fights";
import type { Role } from "../Role";
import { findRivals } from "../rivals";
import { taxOfficeOf } from "../TaxOffice";
import { isOpenTo } from "../unlocks";
import { boardOf, OUT_OF_REACH } from "../WantedBoard";
import { warOf } from "../War";

const { BusinessWar, PRISON } = EsystemType;
const { type4: CHASE } = BusinessWarBattleType;
/** Time until the first attack on a player, and between two attacks. */
const [FIRST_ATTACK_MS, ATTACK_MS] = [300_000, 480_000];
const REPORTS = 30;

/** The player is attacked by somebody whom he has beaten, or by anybody about as strong as he is. */
function sufferAttack(role: Role): void {
  const { server } = role;
  const war = warOf(role);
  const [avenger] = war.beaten.values();
  const rival = avenger ?? server.pick(findRivals(role, powerOf(lineUpOf(role)), server.neighbours));
  const { killNum } = war.defend(rival);
  if (killNum && isOpenTo(role, PRISON)) loseTo(role, rival.role);
}

function expectAttacks(role: Role, delayMs: number): void {
  role.server.after(delayMs, () => {
    const isQuiet = estateOf(role).quietUntil > role.server.now() / 1000;
    if (role.session && !isQuiet && isOpenTo(role, BusinessWar)) sufferAttack(role);
    expectAttacks(role, ATTACK_MS);
  });
}

const beExpected = perRole((role) => ({ since: expectAttacks(role, FIRST_ATTACK_MS) }));

export function welcome(role: Role): void {
  beExpected(role);
}

export function newDay(role: Role): void {
  warOf(role).sleep();
}

function collectTax(role: Role): void {
  const getSilverCount = taxOfficeOf(role).empty();
  const { lastDrawTime } = taxOfficeOf(role);
  if (getSilverCount) role.send("SCDrawSilver", { lastDrawTime, getSilverCount });
}

export const answers: Feature["answers"] = {
  CSComBattle(role, { type }) {
    if (isOpenTo(role, BusinessWar)) warOf(role).tellHeroes(type);
  },

  CSTaxOffice(role) {
    const { level, lastDrawTime } = taxOfficeOf(role);
    role.send("SCTaxOffice", { level, lastDrawTime });
  },
  CSDrawSilver: collectTax,
  CSTaxUpgrade(role) {
    const office = taxOfficeOf(role);
    // What has gathered by then is paid out first.
    if (office.canEnlarge) collectTax(role);
    const isDone = office.enlarge();
    const { level: newLevel, lastDrawTime } = office;
    role.reply("SCTaxUpgrade", isDone, { newLevel, lastDrawTime });
  },

  CSComMatch(role, { batleGuestData, useTimes }) {
    // One of the heroes is too tired to go.
    if (!warOf(role).seek(inOrder(batleGuestData), useTimes)) warOf(role).tellHeroes(1);
  },

  /** Challenges somebody in town or an attacker. Only the fight uses up the letter, so the player can turn back. */
  CSOtherFight(role, { type, batleGuestData, targetRoleId, model }) {
    const war = warOf(role);
    const heroIds = inOrder(batleGuestData);
    const rival = war.rivalOf(targetRoleId);
    const itemId = challengeItems[model - 1];
    if (!rival || !itemId || !war.canSend(heroIds) || !role.bag.count(itemId)) {
      warOf(role).tellHeroes(1);
      return;
    }
    war.meet(type, heroIds, [rival], 1, challengeWorth(itemId), itemId);
    war.tellMatch();
  },

  CSNextInspireCost: (role, { count }) =>
    role.send("SCNextInspireCost", { totalCost: warOf(role).priceOf(count) }),

  CSBattleInspire(role, { count }) {
    warOf(role).inspire(count);
    role.send("SCBattleInspire", warOf(role).inspiration(count));
  },

  CSComFight(role, { selectIndex }) {
    const { match } = warOf(role);
    const isTooLate = match?.type === CHASE && boardOf(role).isTooLate(role, match.rivals);
    if (isTooLate && !role.server.isUntouched) return role.explain(OUT_OF_REACH);
    const outcome = warOf(role).attack(selectIndex);
    if (!outcome) return;
    if (match) boardOf(role).hear(role, match.type, outcome);
    role.send("SCComFight", withCaptive(role, outcome));
  },

  CSComFightReportRoundup(role) {
    const attacks = warOf(role).attacks.slice(-REPORTS);
    const enemies = new Map(attacks.map(({ by }) => [by.id, by]));
    const roundupData2 = [...enemies.values()].map((by) => {
      const own = attacks.filter((attack) => attack.by.id === by.id);
      const enemyComBattleScore = own.reduce((sum, attack) => sum + attack.enemyComBattleScore, 0);
      return {
        ...{ simpleRole: by.simple, enemyComBattleScore, incomeTimes: own.length },
        fightBackTime: warOf(role).returned.get(by.id) ?? 0,
      };
    });
    const roundupData = attacks.map((attack) => ({ ...attack, simpleRole: attack.by.simple }));
    role.send("SCComFightReportRoundup", { roundupData, roundupData2 });
  },

  CSComFightReport(role, { battleReportId }) {
    const attack = warOf(role).attacks.find(({ reportId }) => reportId === battleReportId);
    role.send("SCComFightReport", { roundData: attack?.rounds });
  },

  CSReadComBattleReportRoundup(role) {
    for (const attack of warOf(role).attacks) attack.read = 0;
    warOf(role).tellNews();
    role.send("SCReadComBattleReportRoundup");
  },
};

export const commands: Feature["commands"] = {
  /** `attacked 3`: rivals come to the player's house. */
  attacked(role, [count = "1"]) {
    for (let i = 0; i < Number(count); i++) sufferAttack(role);
  },
  /** `streak 2`: the player has won twice in a row. */
  streak(role, [wins = "2"]) {
    warOf(role).streak = Number(wins);
  },
  /** All heroes are rested again. */
  rest: (role) => warOf(role).sleep(),
};
