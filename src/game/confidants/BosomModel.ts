import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CBeauty } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isSameSkill } from "../../ui/skills/skillEffect";
import { BosomType } from "./BosomConst";
import { BosomData } from "./BosomData";

const ofJob = (confidants: readonly BosomData[], job: BosomType) =>
  confidants.filter(({ Config }) => job === BosomType.All || Config?.job === job);

/** The confidants whom the player has met, those still to be met, and the spirit for talks. */
export class BosomModel extends BaseModel {
  powerCount = 0;
  /** When the next point of spirit is due, ms; 0 when none is. */
  recoverTime = 0;
  /** Confidants met since the client started whom the player hasn't looked at yet. */
  readonly newActBosomDict = new Set<number>();
  /** Earn skills that came last and weren't looked at yet, by confidant. */
  readonly newActSkillDict = new Map<number, proto.earnSkill[]>();
  /** How far the player is with meeting somebody, by confidant. */
  readonly targetDict = new Map<number, proto.MissionData>();
  /** The confidants on the screen are another player's. */
  isVisitMode = false;

  private owned: BosomData[] = [];
  private missing: BosomData[] | null = null;

  /** One for each confidant of the table whom the player hasn't met. */
  get uiNoAry(): readonly BosomData[] {
    this.missing ??= rowsOf(CBeauty)
      .filter(({ id, show }) => show === 1 && !this.find(id))
      .map(({ id }) => new BosomData({ cId: id }));
    return this.missing;
  }

  getOneInfo(cId: number): BosomData | null {
    return this.find(cId) ?? this.uiNoAry.find(({ ID }) => ID === cId) ?? null;
  }
  activityList(job = BosomType.All): BosomData[] {
    return ofJob(this.owned, job);
  }
  noActList(job = BosomType.All): BosomData[] {
    return ofJob(this.uiNoAry, job);
  }

  private find(cId: number): BosomData | undefined {
    return this.owned.find(({ ID }) => ID === cId);
  }

  packageListData({ blist }: Pick<proto.SCBeautyList, "blist">): BosomData[] {
    return blist.map((confidant) => new BosomData(confidant, true));
  }

  updateWeaveInfo(cId: number, isEmployed: boolean): void {
    this.getOneInfo(cId)?.updateWeaveState(isEmployed);
  }

  // --- what the server tells ---

  /** A known confidant stays the same object, since screens go on showing it. */
  SC_BeautyList({ blist, talkHeartSpirit, timeStamp }: proto.SCBeautyList): void {
    this.owned = blist.map((confidant) => this.record(confidant));
    this.missing = null;
    this.setSpirit(talkHeartSpirit, timeStamp);
  }

  SC_knowBeauty(confidant: proto.Confidant): void {
    this.keep(confidant);
    this.newActBosomDict.add(confidant.cId);
  }

  /** The server sends the whole confidant: fields that it leaves out are at their defaults again. */
  SC_UpdateConfidantDate(confidant: proto.Confidant): boolean {
    const isKnown = !!this.getOneInfo(confidant.cId);
    if (isKnown) this.keep(confidant);
    return isKnown;
  }

  private keep(confidant: proto.Confidant): void {
    const record = this.record(confidant);
    if (!this.owned.includes(record)) this.owned.push(record);
    this.missing = null;
  }

  private record(confidant: proto.Confidant): BosomData {
    const known = this.find(confidant.cId);
    known?.init(confidant, true);
    return known ?? new BosomData(confidant, true);
  }

  SC_TalkHeart({ list, talkHeartSpirit, timeStamp }: proto.SCTalkHeart): void {
    for (const { cId, up_date } of list) {
      const confidant = this.getOneInfo(cId);
      if (confidant) confidant.AddLoveCount = up_date;
    }
    this.setSpirit(talkHeartSpirit, timeStamp);
  }

  SC_GiveGift({ cId, fover, charm }: proto.SCGiveGift): void {
    this.change(cId, { fovar: fover, charm });
  }

  SC_RecoverySpiritProcess({ spirit, timeStamp }: proto.SCRecoverySpiritProcess): void {
    this.setSpirit(spirit, timeStamp);
  }

  SC_UpBeautyEarnSkill({ cId, upSkill }: proto.SCUpBeautyEarnSkill): void {
    const skill = this.getOneInfo(cId)?.skillList.find(({ index }) => index === upSkill?.index);
    if (!skill || !upSkill) return;
    skill.upCount = upSkill.upCount;
    skill.puls = Math.max(skill.puls, upSkill.puls);
  }

  SC_UpFateSkill({ cId, skillId, fatePoint, exp }: proto.SCUpFateSkill): void {
    const skills = this.getOneInfo(cId)?.fateSkills;
    const raised = skills?.find(({ fateSkillId }) => isSameSkill(fateSkillId, skillId));
    if (raised) raised.fateSkillId = skillId;
    this.change(cId, { fatePoint, exp });
  }

  SC_SendSkill({ cId, earn }: proto.SCSendSkill): void {
    const confidant = this.getOneInfo(cId);
    if (!confidant) return;
    const isNew = ({ index }: proto.earnSkill) => !confidant.skillList.some((skill) => skill.index === index);
    confidant.skillList.push(...earn.filter(isNew));
    this.newActSkillDict.set(cId, [...earn]);
  }

  SC_UpBeautyGoodName({ cId, goodName, pupilEarnSpeed }: proto.SCUpBeautyGoodName): void {
    this.change(cId, { beauty: goodName, pupilEarnSpeed });
  }

  /** The confidant's record, which tells of the skin, too, may come before, later, or not until the next login. */
  SC_GetOrUpConfidantFashion({ cId, skinId }: { readonly cId: number; readonly skinId: number }): void {
    const confidant = this.getOneInfo(cId);
    if (!confidant || confidant.fashionArray.includes(skinId)) return;
    const before = skinId - 1;
    const others = confidant.fashionArray.filter((id) => id !== before);
    const fId = confidant.fId === before ? skinId : confidant.fId;
    this.change(cId, { fashionArray: [...others, skinId], fId });
  }

  SC_ChangeConfidantFashion({ cId, fId }: proto.SCChangeConfidantFashion): void {
    this.change(cId, { fId });
  }

  private change(cId: number, fields: Partial<proto.Confidant>): void {
    Object.assign(this.getOneInfo(cId) ?? {}, fields);
  }

  private setSpirit(count: number, dueMs: number): void {
    this.powerCount = count;
    this.recoverTime = dueMs;
  }
}
