import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isSameSkill } from "../../ui/skills/skillEffect";
import { SerVantType } from "./SerVantType";
import { ServantData } from "./ServantData";
import { ServantPowerChangedTips } from "./ServantPowerChangedTips";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Another player's heroes. */
    Servant_Visit_List: { readonly roleId: string; readonly heroes: readonly ServantData[] };
    Servant_Activity_Update: proto.DoorGuest;
    Servant_Money_Update: [before: number, now: number];
  }
}

const ofJob = (heroes: readonly ServantData[], job: SerVantType) =>
  heroes.filter(({ Type }) => job === SerVantType.All || Type === job);

/** The player's heroes, and those whom the player could still win. */
export class ServantModel extends BaseModel {
  _serList: ServantData[] = [];
  /** Heroes won since the client started whom the player hasn't looked at yet. */
  readonly actRedPointDict = new Set<number>();
  /** True while the heroes on the screen are another player's. */
  isVisitMode = false;
  private missing: ServantData[] | null = null;

  /** A record for each hero of the table whom the player doesn't have. */
  get uiNoAry(): ServantData[] {
    this.missing ??= rowsOf(CGuest)
      .filter(({ id, show }) => show === 1 && !this.find(id))
      .map(({ id }) => new ServantData({ dgId: id }));
    return this.missing;
  }

  activityList(job = SerVantType.All): ServantData[] {
    return ofJob(this._serList, job);
  }
  noActList(job = SerVantType.All): ServantData[] {
    return ofJob(this.uiNoAry, job);
  }

  /** For an unknown id, a record without level and table row. */
  getGuestInfo(heroId: number): ServantData {
    return this.find(heroId) ?? this.uiNoAry.find(({ dgId }) => dgId === heroId) ?? new ServantData();
  }

  private find(heroId: number): ServantData | undefined {
    return this._serList.find(({ dgId }) => dgId === heroId);
  }

  getTotalMoney(): number {
    return this._serList.reduce((total, { makeMoney }) => total + makeMoney, 0);
  }

  packageDgListData({ dgList }: Pick<proto.SCDgList, "dgList">): ServantData[] {
    return dgList.map((hero) => new ServantData(hero));
  }

  get redPoint_total(): boolean {
    return this.actRedPointDict.size > 0 || this._serList.some(({ canImprove }) => canImprove);
  }

  // --- what the server tells ---

  /** A known hero keeps the same record, since screens hold on to it. */
  SC_DgList({ dgList }: proto.SCDgList): void {
    this._serList = dgList.map((hero) => {
      const known = this.find(hero.dgId);
      known?.init(hero);
      return known ?? new ServantData(hero);
    });
    this.missing = null;
    this.sendNotification("Servant_List");
  }

  SC_ActiveDg({ activeDg }: proto.SCActiveDg): void {
    if (!activeDg) return;
    const known = this.find(activeDg.dgId);
    if (known) known.init(activeDg);
    else this._serList.push(new ServantData(activeDg));
    this.missing = null;
    this.actRedPointDict.add(activeDg.dgId);
    this.sendNotification("Servant_List");
    App.ViewMgr.bringPanel("ServantGetPanel", [activeDg.dgId]);
    this.sendNotification("Servant_Activity_Update", activeDg);
    this.sendNotification("Servant_RedPoint_Update");
  }

  SC_UpgradeDgLv({ dgId, dgLv, needBrush, dgMakeMoney: makeMoney, intell }: proto.SCUpgradeDgLv): void {
    this.change(dgId, { dgLv, needBrush, makeMoney, intell });
    this.sendNotification("Servant_Info_Update");
    this.sendNotification("Servant_UpLevel_Succeed");
  }

  SC_BreakthroughDg({ dgId, dgMakeMoney: makeMoney, intell }: proto.SCBreakthroughDg): void {
    App.TipsMgr.ScaleTips("突破成功");
    App.SoundMgr.playEffect("tupo");
    this.change(dgId, { needBrush: 2, makeMoney, intell });
    this.sendNotification("Servant_Info_Update");
  }

  SC_UpgradeDgAbLv({
    dgId,
    abId,
    dgIntell: intell,
    dgMakeMoney: makeMoney,
    apoin,
  }: proto.SCUpgradeDgAbLv): void {
    const { dgAbility } = this.getGuestInfo(dgId);
    const raised = dgAbility.find(({ aId }) => isSameSkill(aId, abId));
    if (raised) raised.aId = abId;
    this.change(dgId, { dgAbility, intell, makeMoney, apoin });
    this.sendNotification("Servant_Skill_Update");
  }

  SC_DgRefined({ dgId, star, dgMakeMoney: makeMoney, dgAbility }: proto.SCDgRefined): void {
    const hero = this.getGuestInfo(dgId);
    const [talent] = hero.TalentAry;
    const power = hero.makeMoney;
    this.change(dgId, { star, makeMoney, dgAbility });
    this.sendNotification("Servant_Info_Update");
    App.ViewMgr.bringPanel("ServantEliminationDialog", [dgId, power, hero.TalentAry[0] !== talent]);
  }

  /** The server sends the whole hero: what it leaves out is back at 0. */
  SC_DgUpdate({ doorGuest }: proto.SCDgUpdate): void {
    if (!doorGuest) return;
    const hero = this.getGuestInfo(doorGuest.dgId);
    const before = hero.makeMoney;
    hero.init(doorGuest);
    this.sendNotification("Servant_Info_Update");
    this.tellPower(before, hero.makeMoney);
  }

  SC_DgUpLvFashion(): void {
    this.sendNotification("Servant_Info_Update");
    this.sendNotification("Servant_RedPoint_Update");
  }

  SC_DgChangeFashion({ gdId, fId }: proto.SCDgChangeFashion): void {
    this.getGuestInfo(gdId).init({ fId });
    this.sendNotification("Servant_Info_Update");
    this.sendNotification("Servant_Changed_Clothes");
  }

  private change(heroId: number, fields: Partial<proto.DoorGuest>): void {
    const hero = this.getGuestInfo(heroId);
    const before = hero.makeMoney;
    hero.init(fields);
    this.tellPower(before, hero.makeMoney);
  }

  /** Tells an open popup the new power, or else opens it. What a battle brings is told after it. */
  private tellPower(before: number, now: number): void {
    this.sendNotification("Servant_Money_Update", [before, now]);
    if (!App.BusinessUtil.Model.isStartBattle) ServantPowerChangedTips.open([before, now]);
  }
}
