import { CChapterBasic, CChapterEvent } from "../../../src/data/tables";
import { earnValue } from "../../../src/game/chapters/chapterRules";
import { PassConst } from "../../../src/game/chapters/PassConst";
import { chaptersOf } from "../Chapters";
import type { Feature } from "../Feature";
import type { Role } from "../Role";

const REFUSED = { resultcoude: 2 };

export function welcome(role: Role): void {
  role.send("SCStageMsg", chaptersOf(role).record);
  chaptersOf(role).unlockCarriages();
}

export const answers: Feature["answers"] = {
  CSExplore(role, { autoExplore }) {
    role.send("SCExplore", chaptersOf(role).explore(autoExplore) ?? { ...REFUSED, autoExplore });
  },

  CSEnemyAnimationPlayEnd(role) {
    chaptersOf(role).record.enemy_animation_end = 1;
  },

  CSAttackEnemy(role, { enemy_id, dgId, autoExplore }) {
    role.send("SCAttackEnemy", chaptersOf(role).attack(enemy_id, dgId, autoExplore) ?? REFUSED);
    chaptersOf(role).goOn();
  },

  CSCutBossHitPoint(role) {
    role.send("SCCutBossHitPoint", chaptersOf(role).inspire() ?? REFUSED);
    chaptersOf(role).goOn();
  },

  CSResetAlreadySelectDg(role) {
    const chapters = chaptersOf(role);
    const isDone = chapters.rest();
    const { enemy_hit_point: hit_point, enemy_total_hit_point: total_hit_point } = chapters.record;
    role.send(
      "SCResetAlreadySelectDg",
      isDone ? { resultCode: 1, hit_point, total_hit_point } : { resultCode: 2 },
    );
  },

  CSPendingEventList(role) {
    role.send("SCPendingEventList", { pendingEvents: chaptersOf(role).events });
  },

  CSProcessPendingEvent(role, { pendingEventIndex, option }) {
    role.send("SCProcessPendingEvent", chaptersOf(role).settle(pendingEventIndex, option) ?? REFUSED);
  },

  CSProcessAllEvent(role) {
    const chapters = chaptersOf(role);
    const rows = chapters.events.splice(0).flatMap(({ id }) => CChapterEvent.take(id ?? 0) ?? []);
    role.send("SCProcessAllEvent", { resultCode: 1 });
    const sums = new Map<number, number>();
    for (const [itemId, count] of rows.flatMap((row) => chapters.gainsOf(row))) {
      sums.set(itemId, (sums.get(itemId) ?? 0) + count);
    }
    role.bag.reward([...sums]);
  },

  CSChangeImage(role, { imageId }) {
    role.send("SCChangeImage", chaptersOf(role).ride(imageId) ? { resultcoude: 1, imageId } : REFUSED);
  },
};

export const commands: Feature["commands"] = {
  /** `chapter 4 3` leads to the third section of a chapter; section 6 to its boss. */
  chapter(role, [id = "1", section = "1"]) {
    const chapters = chaptersOf(role);
    const row = CChapterBasic.take(Number(id));
    if (!row) return;
    const { record } = chapters;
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
  /** Somebody stands in the way when the road shows next. */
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
