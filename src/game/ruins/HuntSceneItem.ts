import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CHunting } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { WorldBossUtil } from "./WorldBossUtil";

const CHANGE_MS = 1000;

/** A country of the hunt: closed, open, or cleared of beasts. */
export class HuntSceneItem extends BaseItemView.of("WorldBoss/HuntScentItem") {
  private scene_type = 0;
  private isOpen = false;
  private isOver = false;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  setScene(scene: number): void {
    this.scene_type = scene;
    this.dataChanged();
  }

  dataChanged(): void {
    const { scene_type: scene, parts } = this;
    const { comp_lock, img_finish, loader_flag } = parts;
    for (const part of [comp_lock, img_finish]) {
      stopTweens(part);
      part.alpha = 1;
    }
    this.isOpen = this.opens;
    this.isOver = WorldBossUtil.sceneAllMonsterDie(scene);
    this.pages.c1.selectedPage = scene === 2 ? "right" : "left";
    comp_lock.visible = !this.isOpen;
    img_finish.visible = this.isOver;
    loader_flag.url = `ui://WorldBoss/G_XB_qizhi${this.isOpen ? 2 : 1}`;
    this.icon = `ui://WorldBoss/G_XB_guanqia${scene}`;
    this.showCount();
  }

  private showCount(): void {
    const { scene_type: scene } = this;
    this.title = `${WorldBossUtil.getDefeatCount(scene)}/${WorldBossUtil.getTotalCount(scene)}`;
  }

  /** After a battle: the lock of a country that has opened fades away, the stamp of one that is cleared fades in. */
  changedState(): void {
    const { comp_lock, img_finish } = this.parts;
    this.showCount();
    if (!this.isOpen && this.opens) this.fade(comp_lock, 1, 0);
    else if (!this.isOver && WorldBossUtil.sceneAllMonsterDie(this.scene_type)) this.fade(img_finish, 0, 1);
    else this.dataChanged();
  }

  private get opens(): boolean {
    const target = CHunting.take(WorldBossUtil.Model.worldBossData?.monster ?? 0);
    return this.scene_type <= (target?.sceneType ?? 0);
  }

  private fade(part: KitPart, from: number, to: number): void {
    stopTweens(part);
    part.visible = true;
    part.alpha = from;
    tween<KitPart>(part).to({ alpha: to }, CHANGE_MS).call(this.dataChanged, this);
  }

  private onTap(): void {
    if (!this.opens) return;
    if (WorldBossUtil.sceneAllMonsterDie(this.scene_type))
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_422015));
    else App.ViewMgr.openPanel("HuntBattlePanel", [this.scene_type]);
  }
}
