import { App } from "../core/App";
import { TweenUtils } from "../core/effects/TweenUtils";
import { ActConst } from "../engine/avatar/ActConst";
import { AptConst } from "../engine/avatar/AptConst";
import type { BuildData } from "../game/build/BuildData";
import { BuildReq } from "../game/build/BuildReq";
import { Component } from "../platform/kit/Component";
import { timers } from "../platform/time/Timers";
import { BagConsts } from "../ui/items/BagConsts";
import type { MainScene } from "./MainScene";

const SEND_MS = 3000;
const EFFECT = "ldjk002";
/** So many glows may shine at once. */
const GLOWS = 3;
const FLIGHT_SPEED = 1200;

/** Each tap on the bank pays. The player sees it at once; the server hears of a few taps together. */
export class BankTaps {
  private count = 0;
  private glow = 0;
  private host: Component | null = null;

  constructor(private readonly scene: MainScene) {}

  tap(data: BuildData): void {
    const { scene } = this;
    const bank = scene.bankBuild;
    if (!bank) return;
    App.SoundMgr.playEffect("task");
    if (!data.getBuildLv()) {
      BuildReq.reqCSActiveBuilding(data.objId);
      return;
    }
    if (!this.count++) timers.start(SEND_MS, 1, this.send, this);
    bank.play(ActConst.Attack, true);
    this.glow = (this.glow + 1) % GLOWS;
    bank.loadEffect(EFFECT, AptConst.layer_body_top, { key: `kd${this.glow}` });
    this.showIncome(data.getCurrentLvInfo()?.click_get ?? 0);
  }

  private showIncome(silver: number): void {
    const { bankBuild: bank, effLayer2 } = this.scene;
    if (!bank) return;
    this.host ??= effLayer2.addChild(new Component());
    this.host.setXY(bank.x, bank.y + bank.model.offY);
    App.TipsMgr.ResGetTips(this.host, BagConsts.Sliver_Coin, silver, true, "+");
    const to = App.MainUtils.getSilverPostion();
    TweenUtils.itemTween(
      BagConsts.Sliver_Coin,
      { x: to.x + 15, y: to.y + 20 },
      {
        from: bank.toStage(),
        speed: FLIGHT_SPEED,
      },
    );
  }

  send(): void {
    timers.stop(this.send, this);
    if (this.count) BuildReq.CSClickBank(this.count);
    this.count = 0;
  }
}
