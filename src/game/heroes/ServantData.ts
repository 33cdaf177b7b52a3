import { App } from "../../core/App";
import { costJudgeTips } from "../../core/eui/costs";
import { PathConfig } from "../../core/text/PathConfig";
import { numbersIn, pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CGuest, CGuestLv, CSkillGift, CSkin } from "../../data/tables";
import { proto } from "../../net/proto";
import { EAttrType } from "../../net/role/EAttrType";
import { sum } from "../../platform/util/sum";
import { BagUtils } from "../../ui/items/BagUtils";
import type { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import type { BosomData } from "../confidants/BosomData";
import { BosomUtils } from "../confidants/BosomUtils";
import { PetUtils } from "../pets/PetUtils";
import { shopsBySkills, skillsOf, skillsOfType, talentBySkills } from "./heroSkills";
import { ServantConst } from "./ServantConst";
import { ServantUtil } from "./ServantUtil";
import { isSkinPaid, outfitsOfHero } from "./skins";

const BREAK_DUE = 1;
/** For how many days after a role was made the badge for levels shows. */
const LEVEL_BADGE_DAYS = 3;

const levelRows = () => rowsOf(CGuestLv);

/** A hero: the player's, one whom the player could still win (level 0), or another player's. */
export class ServantData extends proto.DoorGuest {
  private skills: ReturnType<typeof skillsOf> | null = null;

  constructor(source: Partial<proto.DoorGuest> = {}) {
    super();
    this.init(source);
  }

  /** All changes of a hero go through here, so that what follows from the fields is worked out anew. */
  init(source: Partial<proto.DoorGuest>): void {
    Object.assign(this, source);
    this.skills = null;
  }

  get ID(): number {
    return this.dgId;
  }
  get Config(): Readonly<CGuest> | null {
    return CGuest.take(this.dgId);
  }
  get LvConfig(): Readonly<CGuestLv> | null {
    return CGuestLv.take(this.dgLv);
  }
  get Quality(): number {
    return this.Config?.quality ?? 0;
  }
  get Type(): number {
    return this.Config?.job ?? 0;
  }
  get isAct(): boolean {
    return this.dgLv > 0;
  }
  get IconUrl(): string {
    return PathConfig.getServantCellIcon(this.dgId);
  }

  // --- level ---

  readonly baseLevel = ServantConst.ServantMaxLv;

  get lvLimit(): number {
    return this.baseLevel + this.nishangCount;
  }
  get isNeedBreak(): boolean {
    return this.needBrush === BREAK_DUE && (this.dgLv < this.baseLevel || this.nishangCount > 0);
  }

  // --- talent and earnings ---

  get talent(): number {
    return this.isAct ? this.intell : (this.Config?.intelligence ?? 0);
  }
  /** The power that an unowned hero would begin with. */
  get NoActMOney(): number {
    return (this.Config?.intelligence ?? 0) * (CGuestLv.take(1)?.earn ?? 0);
  }
  get baseMoney(): number {
    return (this.LvConfig?.earn ?? 0) * this.talent;
  }
  get breadAddIntell(): number {
    return sum(levelRows().map(({ id, intelligence }) => (id < this.dgLv ? intelligence : 0)));
  }

  BreakAddTalent(): number {
    if (this.needBrush === BREAK_DUE) return 0;
    return sum(levelRows().map(({ lv, intelligence }) => (lv <= this.dgLv ? intelligence : 0)));
  }

  SkillAddTalent(): number {
    return talentBySkills(this.dgAbility, this.star);
  }

  skillAddProptery(skillId: number): readonly [property: number, value: number] {
    return SkillUtil.skillAddProptery(skillId);
  }

  /** What the hero's skills add to shops, in hundredths of a percent. */
  totalSkillAddToShops(): number {
    return shopsBySkills(this.dgAbility);
  }

  bosomAddIntell(): number {
    return this.fromConfidants((confidant) => confidant.loveSkillAddIntell(this.dgId));
  }
  bosomAddMoneyPer(): number {
    return this.fromConfidants((confidant) => confidant.loveSkillMoneyBasePer(this.dgId));
  }
  bosomAddMoneyValue(): number {
    return this.fromConfidants((confidant) => confidant.loveSkillMoneyValue(this.dgId));
  }

  private fromConfidants(share: (confidant: BosomData) => number) {
    const confidants = numbersIn(this.Config?.confidant).map((id) => BosomUtils.getBosomInfo(id));
    return sum(confidants.map((confidant) => (confidant?.isAct ? share(confidant) : 0)));
  }

  /** The levels that a skin adds, summed over all skills that it raises. */
  skinAddLevel(skinId: number): number {
    return sum(numbersIn((CSkin.take(skinId) ?? CSkin.take(skinId - 1))?.addLv));
  }

  // --- skills: ids of their rows ---

  private get own(): ReturnType<typeof skillsOf> {
    this.skills ??= skillsOf(this.Config, this.dgAbility, this.star);
    return this.skills;
  }

  get PTSkillAry(): readonly number[] {
    return this.own.main;
  }
  get AvocateSkillAry(): readonly number[] {
    return this.own.sideline;
  }
  get TalentAry(): readonly number[] {
    return this.own.talents;
  }
  get TalentSkillAry(): readonly number[] {
    return this.own.talentSkills;
  }
  get TalentSkillActAry(): readonly number[] {
    return this.TalentSkillAry.filter((id) => (CSkillGift.take(id)?.progressLv ?? 0) <= this.star);
  }
  get SkinSkillAryByType(): readonly number[] {
    return this.own.ofSkins;
  }
  getSkillByType(type: SkillTypeEnum): number[] {
    return skillsOfType(this.dgAbility, type);
  }
  getSkinSkillAryByFid(skinId: number): number[] {
    return this.dgAbility.filter(({ fId }) => fId === skinId).map(({ aId }) => aId);
  }
  getSkillStructor(skillId: number): proto.DgAbility | undefined {
    return this.dgAbility.find(({ aId }) => aId === skillId);
  }

  // --- badges: what the player can do now ---

  get newGetRedPoint(): boolean {
    return ServantUtil.Model.actRedPointDict.has(this.dgId);
  }

  get upLevelRedPoint(): boolean {
    const next = CGuestLv.take(this.dgLv + 1);
    if (this.isNeedBreak || !next || App.roleData.createDay > LEVEL_BADGE_DAYS) return false;
    return BagUtils.getCountById(EAttrType.KNOWLEDGE) >= next.lvUpCost;
  }

  updateSelSkill(skillId: number): boolean {
    return !!CSkillGift.take(skillId + 1) && costJudgeTips(pairsIn(CSkillGift.take(skillId)?.lvUPCost));
  }

  get ptSkillRedPoint(): boolean {
    return [...this.PTSkillAry, ...this.TalentSkillActAry].some((id) => this.updateSelSkill(id));
  }
  get subJobSkillRedPoint(): boolean {
    return this.AvocateSkillAry.some((id) => this.updateSelSkill(id));
  }
  get skinSkillRedPoint(): boolean {
    return this.SkinSkillAryByType.some((id) => this.updateSelSkill(id));
  }

  get isEquipAnimal(): boolean {
    return !!PetUtils.getPetIdByHeroId(this.dgId);
  }
  get petRedPoint(): boolean {
    const worn = PetUtils.getPetIdByHeroId(this.dgId);
    const free = PetUtils.getNoUserPets().filter(({ freeCount }) => freeCount > 0);
    return free.some(({ intelligence }) => !worn || intelligence > worn.intelligence);
  }

  get skinRedPoint(): boolean {
    return outfitsOfHero(this).some(({ id }) => isSkinPaid(id));
  }

  /** Skins to be bought don't count here: only the button for skins has a badge for them. */
  get totalRedPoint(): boolean {
    return this.isAct && (this.newGetRedPoint || this.canImprove);
  }

  get canImprove(): boolean {
    return (
      this.upLevelRedPoint ||
      this.ptSkillRedPoint ||
      this.subJobSkillRedPoint ||
      this.skinSkillRedPoint ||
      this.petRedPoint
    );
  }
}
