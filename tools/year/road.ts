// How the simulated player travels through the chapters.
import { tradeCost } from "../../src/game/chapters/chapterRules";
import { PassConst } from "../../src/game/chapters/PassConst";
import { chaptersOf } from "../../standin/game/Chapters";
import { heroesOf } from "../../standin/game/Heroes";
import type { Visitor } from "./Visitor";

const TRADE_SECONDS = 3;
/** The largest share of his silver that he spends on one trade. */
const SHARE = 0.05;

export function trade(visitor: Visitor): void {
  const { role } = visitor;
  const chapters = chaptersOf(role);
  const { record } = chapters;
  while (visitor.hasTime && !record.passed) {
    if (record.sectionId > PassConst.SmallPass) {
      if (!beat(visitor)) return;
      continue;
    }
    if (record.enemy_hit_point > 0) {
      visitor.ask("CSAttackEnemy", { enemy_id: record.enemy_id, dgId: 0 }, TRADE_SECONDS);
      continue;
    }
    if (tradeCost(record, chapters.power, record.imageId) > role.silver * SHARE) return;
    if (!visitor.ask("CSExplore", {}, TRADE_SECONDS)) {
      if (!chapters.events.length) return;
      visitor.ask("CSProcessAllEvent", {}, 20);
    }
  }
  if (chapters.events.length) visitor.ask("CSProcessAllEvent", {}, 20);
}

/** Sends all heroes who can still fight against the boss, and tells whether he is beaten. */
function beat(visitor: Visitor): boolean {
  const { role } = visitor;
  const { record } = chaptersOf(role);
  const { chapterId } = record;
  const blows = heroesOf(role).list.reduce((sum, { makeMoney }) => sum + makeMoney, 0);
  if (blows * PassConst.MaxBattleCount < record.enemy_hit_point * 0.8) return false;
  visitor.ask("CSResetAlreadySelectDg");
  while (record.chapterId === chapterId && !record.passed && visitor.ask("CSCutBossHitPoint"));
  for (const { dgId } of heroesOf(role).list)
    while (
      record.chapterId === chapterId &&
      !record.passed &&
      visitor.ask("CSAttackEnemy", { enemy_id: record.enemy_id, dgId }, TRADE_SECONDS)
    );
  return record.chapterId !== chapterId || !!record.passed;
}
