import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import type { ItemClick } from "../../platform/kit/list/List";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { showJobs } from "../../ui/choose/jobs";
import type { Candidate } from "../../ui/choose/PeopleChooser";
import { SerVantType } from "../heroes/SerVantType";
import { inOrder, STRONGEST_FIRST, WEAKEST_FIRST } from "./WorldBossModel";
import { WorldBossUtil } from "./WorldBossUtil";
import type { WorldServantData } from "./WorldServantData";

/** The panels below this one that close when the player leaves for the guild. */
const leftForGuild = [
  "WorldBossBattlePanel",
  "HuntBattlePanel",
  "WorldBossMainView",
  "HuntScenePanel",
] as const satisfies readonly PanelName[];

/** What the card of a candidate tells. Tired heroes recover only in the battle with the boss. */
function cardOf(hero: WorldServantData): Candidate {
  const { ID, Config, Quality, Type, makeMoney, isOwn, roleName, remainCount, limit, coolingTime } = hero;
  const isResting = !remainCount && limit > 0 && App.ViewMgr.isShow("WorldBossBattlePanel");
  return {
    ...{ id: ID, half: Config?.half ?? "", head: Config?.head ?? "", quality: Quality, job: Type },
    name: isOwn ? hero.HeroName : roleName,
    value: `战力:${EuiUtils.overLength(makeMoney)}`,
    times: remainCount ? `x${remainCount}` : undefined,
    isAway: !remainCount,
    note: remainCount ? "" : "无次数",
    restsUntil: isResting ? coolingTime : 0,
  };
}

/** Here the player chooses who attacks next. The choice counts once the picker closes, however it closes. */
export class WorldBossAppoint extends BaseView.of("WorldBoss/WorldAppoint") {
  override extraParams: [tab?: number];

  /** The order of the player's own heroes when the picker opened. */
  private ori_order = STRONGEST_FIRST;
  /** The key of the chosen hero. */
  private selGuestId: string | undefined;
  private selType = SerVantType.All;
  private battleAry: readonly WorldServantData[] = [];

  override initSkin(): void {
    showJobs(this.parts.list_type, (job) => this.filter(job));
  }

  override addEvent(): void {
    this.onTaps({
      list: this.onRow,
      btn_sort: this.turnOrder,
      btn_battle: this.confirm,
      btn_clickJump: this.goToGuild,
    });
    this.onPages({ c2: this.onTab });
    this.drawnOn("World_Boss_Update_Hero_Show", "World_Boss_Info_Update", "Servant_Activity_Update");
    // The battle goes on below this panel; cards keep their places in the list meanwhile.
    this.onNotices({ World_Boss_Battle_Result_Succeed: this.showLeft });
  }

  override initData(): void {
    const { Model } = WorldBossUtil;
    const { c1, c2 } = this.pages;
    c2.selectSilently(this.extraParams[0] ?? 0);
    this.ori_order = Model.sortMyOrder;
    c1.selectedPage = Model.sortMyOrder === STRONGEST_FIRST ? "strongest" : "weakest";
    const picked = Model.getGuestInfoByKey(Model.selBattleId ?? "");
    this.selGuestId = picked?.remainCount ? picked.key : undefined;
    this.showTabs(Model.curActType === ActivityTypeEnum.type_hunt);
    this.showAll();
  }

  override onDispose(): void {
    const { Model } = WorldBossUtil;
    const isOther = !!this.selGuestId && this.selGuestId !== Model.selBattleId;
    if (isOther) Model.selBattleId = this.selGuestId;
    if (isOther || Model.sortMyOrder !== this.ori_order)
      this.sendNotification("World_Boss_BattleList_Update");
  }

  private get is_self(): boolean {
    return this.pages.c2.selectedPage === "own";
  }

  /** The tab of lent heroes is hidden against the boss, and that of the player's heroes takes the whole row. */
  private showTabs(areBoth: boolean): void {
    const { btn_self, btn_help } = this.parts;
    btn_help.visible = areBoth;
    btn_self.width = areBoth ? btn_help.width : btn_help.x + btn_help.width - btn_self.x;
  }

  // --- who shows ---

  private showAll(): void {
    this.parts.list_type.selectedIndex = SerVantType.All;
    this.filter(SerVantType.All);
  }

  private filter(job: number): void {
    this.selType = job;
    this.draw();
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { Model } = WorldBossUtil;
    const { txtr_jump, btn_clickJump } = this.parts;
    const source = this.is_self ? Model.getAllHero() : Model.helpList;
    const order = this.pages.c1.selectedPage === "strongest" ? STRONGEST_FIRST : WEAKEST_FIRST;
    this.battleAry = inOrder(
      source.filter(({ Type }) => this.selType === SerVantType.All || Type === this.selType),
      order,
    );
    if (this.is_self) this.selGuestId ??= this.battleAry.find(({ remainCount }) => remainCount)?.key;
    this.showLeft();
    const isAlone = !App.GuildUtils.Model.myGuildId;
    txtr_jump.visible = !Model.helpList.length;
    txtr_jump.text = App.LangMgr.format(isAlone ? CTextId.cId_422011 : CTextId.cId_422012);
    btn_clickJump.visible = !this.battleAry.length;
  }

  /** Shows who can still attack, and how many lent heroes may still go. */
  private showLeft(): void {
    const { list, txt_remain } = this.parts;
    list.show(this.battleAry, (card, hero) =>
      card.show(cardOf(hero), hero.key === this.selGuestId, () => this.draw()),
    );
    txt_remain.text = `${WorldBossUtil.Model.helpRemainTime()}/${settings.loans}`;
  }

  // --- choosing ---

  private onRow({ index }: ItemClick): void {
    const hero = this.battleAry[index];
    if (!this.is_self && !WorldBossUtil.Model.helpRemainTime())
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_422005));
    else if (hero?.remainCount) {
      this.selGuestId = hero.key;
      this.draw();
    }
  }

  private onTab(): void {
    const { Model } = WorldBossUtil;
    const { c1 } = this.pages;
    if (!this.is_self) c1.selectedPage = Model.sortHelpOrder === WEAKEST_FIRST ? "weakest" : "strongest";
    this.selGuestId = undefined;
    this.filter(this.selType);
  }

  private turnOrder(): void {
    const { Model } = WorldBossUtil;
    const { c1 } = this.pages;
    c1.selectedPage = c1.selectedPage === "strongest" ? "weakest" : "strongest";
    const order = c1.selectedPage === "strongest" ? STRONGEST_FIRST : WEAKEST_FIRST;
    if (this.is_self) Model.sortMyOrder = order;
    else Model.sortHelpOrder = order;
    this.draw();
  }

  private confirm(): void {
    if (this.selGuestId) this.hide();
    else App.TipsMgr.ErrorInfo("无可上阵英雄");
  }

  private goToGuild(): void {
    const { ViewMgr } = App;
    this.hide();
    for (const name of leftForGuild) ViewMgr.closePanel(name);
    ViewMgr.openPanel(App.GuildUtils.Model.myGuildId ? "GuildYishitingView" : "GuildNoGuildView");
  }
}
