import type { proto } from "../../net/proto";
import { AwardKind, type AwardRecord } from "../../ui/reward/AwardRecord";
import { ETravelGiftType, TravelConts } from "./TravelConts";

const [TO_BE_PLAYED, MERGED] = [1, 2];
const NONE = -1;
const [GIFT_WAITS, GIFT_TAKEN, GIVEN] = [1, 3, 2];

const toRecord = ({ type, baseId, count, cId }: proto.RewardItem): AwardRecord => ({
  type,
  baseId,
  count,
  cId,
});

/** Whether two awards are shown as one, with their counts added up. */
function isSame(a: AwardRecord, b: AwardRecord): boolean {
  if (a.type !== b.type) return false;
  if (a.type === AwardKind.reputation) return true;
  if (a.type === AwardKind.item) return a.baseId === b.baseId;
  return a.type !== TravelConts.AWARDTYPE_5 && a.cId === b.cId;
}

export class TravelModel {
  /** Unknown until the map was opened. */
  cur_spirit: number | undefined;
  /** When the next point comes, on the server's clock. */
  recoversAt = 0;
  /** How near the player is to meeting the confidants who aren't known yet. */
  readonly progressConfidant = new Map<number, proto.ProgressConfidant>();
  readonly confidantDate = new Map<number, proto.ConfidantDateStruct>();
  /** The awards of the event that is being told, until they are shown. */
  awardList: AwardRecord[] = [];
  /** 0 after a single journey. */
  travelCount = 0;
  sjList: proto.FriendStruct[] = [];
  canReviedCount = 0;
  currentEventId = NONE;
  /** Adventures that wait for their turn, with what they brought. */
  noPlayEvt: proto.EventStruct[] = [];
  nobleBuff = 0;
  twinBuff = 0;
  /** True from the roll until all that it brought was seen. */
  isTelling = false;
  /** Confidants whom the player has met while the map shows: it tells of them itself. */
  readonly playJIshi: number[] = [];

  setTravelData(date: proto.TravelDate, now: number): void {
    this.cur_spirit = date.cur_spirit;
    this.recoversAt = now + date.next_recovery_spirit_time;
    this.updateConfidantData(date.progress_confidant, date.confidant_date);
  }

  /** If `progress` is empty, only the dates are news. */
  updateConfidantData(
    progress: readonly proto.ProgressConfidant[],
    dates: readonly proto.ConfidantDateStruct[],
  ): void {
    if (progress.length) {
      this.progressConfidant.clear();
      this.confidantDate.clear();
      for (const one of progress) this.progressConfidant.set(one.cId, one);
    }
    for (const one of dates) this.confidantDate.set(one.cId, one);
  }

  /** Of many journeys, only adventures are told one by one; the awards of all others are shown together. */
  setEventList(events: readonly proto.EventStruct[], ten: number): void {
    this.awardList = [];
    if (ten > 0) this.noPlayEvt = events.filter(({ specicalMark }) => specicalMark === TO_BE_PLAYED);
    for (const { event_id, specicalMark, rewardList } of events) {
      if (ten <= 0) this.currentEventId = event_id;
      if (ten <= 0 || specicalMark === MERGED) this.setAwardList(rewardList);
    }
  }

  setAwardList(rewards: readonly proto.RewardItem[]): void {
    for (const award of rewards.map(toRecord)) {
      const heap = this.awardList.find((one) => isSame(one, award));
      if (heap) heap.count += award.count;
      else this.awardList.push(award);
    }
  }

  /** Adds what a decision has brought, each award by itself. */
  addAwardList(rewards: readonly proto.RewardItem[]): void {
    this.awardList.push(...rewards.map(toRecord).filter(({ type }) => type !== TravelConts.AWARDTYPE_5));
  }

  /** Begins the next adventure that waits, with its own awards. */
  takeNext(): number | undefined {
    const next = this.noPlayEvt.shift();
    if (!next) return undefined;
    this.currentEventId = next.event_id;
    this.awardList = [];
    this.setAwardList(next.rewardList);
    return next.event_id;
  }

  // --- gifts of allied families ---

  updateGiftStatus(roleIds: readonly string[], kind: ETravelGiftType): void {
    for (const family of this.sjList) {
      if (!roleIds.includes(family.simpleRoleDate?.roleId ?? "")) continue;
      if (kind === ETravelGiftType.SEND_TYPE) family.canGive = GIVEN;
      else family.received = kind === ETravelGiftType.RECEIVED_TYPE ? GIFT_TAKEN : GIFT_WAITS;
    }
  }

  setAllCanGive(): void {
    for (const family of this.sjList) family.canGive = GIVEN;
  }

  /** Marks the gifts of one or several families as taken. */
  receive(roleIds: readonly string[]): void {
    this.updateGiftStatus(roleIds, ETravelGiftType.RECEIVED_TYPE);
    this.canReviedCount = Math.max(0, this.canReviedCount - roleIds.length);
  }

  /** The families whose gifts wait, as many as may still be taken today. */
  get waitingGifts(): string[] {
    return this.sjList
      .filter(({ received }) => received === GIFT_WAITS)
      .slice(0, this.canReviedCount)
      .map(({ simpleRoleDate }) => simpleRoleDate?.roleId ?? "");
  }
}
