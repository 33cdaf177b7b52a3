import { CChapterBasic, CChapterEvent } from "../../../src/data/tables";
import { earnValue } from "../../../src/game/chapters/chapterRules";
import { PassConst } from "../../../src/game/chapters/PassConst";
import { chaptersOf } from "../Chapters";
import type { Feature } from "../Feature";
import type { Role } from "../Role";

export function welcome(role: Role): void {
  role.send("SCStageMsg", chaptersOf(role).record);
  chaptersOf(role).unlockCarriages();
}

export const newDay: Feature["newDay"] = (role) => chaptersOf(role).meetTheRest();

export const answers: Feature["answers"] = {
  CSExplore(role, { autoExplore }) {
    role.reply("SCExplore", chaptersOf(role).explore(autoExplore), { autoExplore });
  },

  CSEnemyAnimationPlayEnd(role) {
    chaptersOf(role).record.enemy_animation_end = 1;
  },

  CSAttackEnemy(role, { enemy_id, dgId, autoExplore }) {
    role.reply("SCAttackEnemy", chaptersOf(role).attack(enemy_id, dgId, autoExplore));
    chaptersOf(role).goOn();
  },

  CSCutBossHitPoint(role) {
    role.reply("SCCutBossHitPoint", chaptersOf(role).inspire());
    chaptersOf(role).goOn();
  },

  CSResetAlreadySelectDg(role) {
    const chapters = chaptersOf(role);
    const isDone = chapters.rest();
    const { enemy_hit_point: hit_point, enemy_total_hit_point: total_hit_point } = chapters.record;
    role.reply("SCResetAlreadySelectDg", isDone && { hit_point, total_hit_point });
  },

  CSPendingEventList(role) {
    role.send("SCPendingEventList", { pendingEvents: chaptersOf(role).events });
  },

  CSProcessPendingEvent(role, { pendingEventIndex, option }) {
    role.reply("SCProcessPendingEvent", chaptersOf(role).settle(pendingEventIndex, option));
  },

  CSProcessAllEvent(role) {
    const chapters = chaptersOf(role);
    const rows = chapters.events.splice(0).flatMap(({ id }) => CChapterEvent.take(id ?? 0) ?? []);
    role.reply("SCProcessAllEvent", true);
    const sums = new Map<number, number>();
    for (const [itemId, count] of rows.flatMap((row) => chapters.gainsOf(row))) {
      sums.set(itemId, (sums.get(itemId) ?? 0) + count);
    }
    role.bag.reward([...sums]);
  },

  CSChangeImage(role, { imageId }) {
    role.reply("SCChangeImage", chaptersOf(role).ride(imageId) && { imageId });
  },
};

export const commands: Feature["commands"] = {
  /**
   * `stageto 4 3` leads to a chapter's third section, `stageto 4 6` to its boss, `stageto end` past the last chapter.
   */
  stageto(role, [id = "1", section = "1"]) {
    const chapters = chaptersOf(role);
    const { record } = chapters;
    const row = CChapterBasic.take(Number(id));
    if (id === "end") role.send("SCStageMsg", Object.assign(record, { passed: 1 }));
    if (!row) return;
    const place = {
      chapterId: row.id,
      sectionId: Number(section),
      nodeId: (Number(section) - 1) * row.node + 1,
    };
    Object.assign(record, place, { passed: 0, enemy_animation_end: 0 });
    if (record.sectionId > PassConst.SmallPass) chapters.faceBoss();
    else chapters.face(0, 0);
    role.send("SCStageMsg", record);
  },
  /** `enemy 101`: that enemy stands in the way when the road shows next. */
  enemy(role, [id = "101"]) {
    const { record } = chaptersOf(role);
    chaptersOf(role).face(Number(id), earnValue(record.chapterId, record.sectionId) * 8);
    role.send("SCStageMsg", record);
  },
  event(role, [id = "4"]) {
    chaptersOf(role).events.push({ id: Number(id), timeStamp: role.server.now() });
    role.send("SCPendingEventList", { pendingEvents: chaptersOf(role).events });
  },
};
