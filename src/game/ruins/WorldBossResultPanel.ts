import { App } from "../../core/App";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { Effect } from "../../engine/avatar/Effect";
import { proto } from "../../net/proto";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { faceOf } from "../../ui/players/showPlayer";
import type { RewardEntry } from "../../ui/reward/awards";
import { SpineAvatar } from "../../ui/spine/SpineAvatar";
import { SpineEvent } from "../../ui/spine/SpineEvent";
import { RankTypeNameDict } from "../ranks/boards";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { GIANT, GIANT_SCALE } from "./StoneGiant";
import { WorldBossUtil } from "./WorldBossUtil";

/** Before it breaks apart, the giant stomps this often, and this many times faster than usual. */
const [STOMPS, RAGE] = [6, 5];
/** Time until the victor shows, and from then until the box opens. */
const [FALL_MS, BOX_MS] = [4000, 3000];
const { rank_wealth } = RankTypeEnum;

/** The boss has fallen: by whose hand, and what everybody gets. */
export class WorldBossResultPanel extends BaseView.of("WorldBoss/WorldBossResult") {
  static override sample(): unknown[] {
    const player = Object.assign(new proto.SimpleRoleData(), {
      roleId: "900001",
      name: "柳七郎",
      curIdSkin: 1,
    });
    return [player, [{ baseId: 1020, count: 20 }]];
  }

  override extraParams: [repsulor: proto.SimpleRoleData | undefined, rewards: readonly RewardEntry[]];
  private isCanClose = false;
  private giant: SpineAvatar | null = null;
  private victor: PersonFigure;
  private readonly effects: Effect[] = [];

  override initSkin(): void {
    this.default_show_hide_animation = true;
    this.victor = new PersonFigure(this.parts.btn_spinePlayer, "fit");
  }

  override addEvent(): void {
    this.on("tap", this.onTap, this);
    this.onNotices({
      World_Boss_Info_Update: this.showVictor,
      Rank_One_Player_Info: this.showPlace,
    });
  }

  override removeEvent(): void {
    this.off("tap", this.onTap, this);
  }

  override initData(): void {
    this.parts.loader_BG.url = PathConfig.getBigBGUrl("WorldBoss_Bg_0", PathConfig.RES_SUFFIX_JPG);
    this.isCanClose = false;
    this.pages.c1.selectedPage = "fall";
    this.victor.show(null);
    this.rage();
    this.showVictor();
    this.addTimer(FALL_MS, 1, this.showVictory, this);
  }

  override onDispose(): void {
    if (this.giant) PoolMgr.recover(this.giant);
    this.giant = null;
    this.clearEffects();
  }

  // --- the fall ---

  private rage(): void {
    this.giant = PoolMgr.create(SpineAvatar, "WorldBossBattle");
    const { giant } = this;
    giant.setSpine(GIANT, 0, 0, GIANT_SCALE, GIANT_SCALE, "idle2", STOMPS);
    giant.setLoadResFunc(() => giant.setTimeScale(RAGE));
    giant.addOnceEvent(SpineEvent.PlayEnd, this.breakApart, this);
    this.parts.btn_spine.addChild(giant);
  }

  private breakApart(): void {
    const { btn_spine, btn_effect } = this.parts;
    this.giant?.setTimeScale(1);
    this.giant?.play("die", 1);
    const burst = this.burst("Bjn007", btn_spine);
    burst.setXY(0, 100);
    burst.scaleX = burst.scaleY = 2;
    this.burst("KJ004", btn_effect);
  }

  private burst(id: string, holder: { addChild(effect: Effect): Effect }): Effect {
    const effect = holder.addChild(new Effect());
    effect.loadEffect(id);
    this.effects.push(effect);
    return effect;
  }

  private clearEffects(): void {
    for (const effect of this.effects.splice(0)) effect.dispose();
  }

  private showVictory(): void {
    this.clearEffects();
    this.pages.c1.selectedPage = "victory";
    this.addTimer(BOX_MS, 1, this.openBox, this);
  }

  private openBox(): void {
    this.isCanClose = true;
    this.showClosingHint(true);
    App.ViewMgr.bringPanel("WorldBossBoxPanel", [this.extraParams[1]]);
  }

  private onTap(): void {
    if (this.isCanClose) this.hide();
  }

  // --- by whose hand ---

  /** Who struck the last blow. The parameter counts once the server tells of another activity. */
  private get player(): proto.SimpleRoleData | undefined {
    return WorldBossUtil.Model.worldBossData?.repsulor ?? this.extraParams[0];
  }

  private showVictor(): void {
    const { player } = this;
    const { group_victor, txt_playName, titleCom } = this.parts;
    group_victor.visible = !!player;
    if (!player) return;
    txt_playName.text = faceOf(player).name;
    titleCom.setTitle(player);
    this.victor.show(playerLook(player));
    RankUtil.Ctrl.CS_RankDataPrivate(rank_wealth, player.roleId);
  }

  private showPlace([type, row]: readonly [number, proto.RankStruct | null | undefined]): void {
    const { player } = this;
    if (type !== rank_wealth || !row || !player) return;
    if (row.simpleRoleDate && row.simpleRoleDate.roleId !== player.roleId) return;
    const place = row.rank > 0 ? `第${row.rank}名` : CN.NO_RANK;
    this.parts.txt_rankName.text = `全服${RankTypeNameDict[type]}-${place}`;
  }
}
