import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { CBeauty, type CBeautyGet } from "../../data/tables";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { BosomUtils } from "./BosomUtils";
import { conditionText, whoCanBeMet } from "./conditions";
import { Showcase } from "./Showcase";

/** What has to be done to meet each confidant. */
export class BosomConditionPanel extends BaseView.of("BosomFriend/BosomCondition") {
  private ways: readonly Readonly<CBeautyGet>[] = [];
  private way: Readonly<CBeautyGet> | undefined;
  private showcase: Showcase;

  override initSkin(): void {
    this.showcase = new Showcase(this.parts, (index) => {
      this.choose(index);
      this.askServer();
    });
  }

  override addEvent(): void {
    this.onTaps({ btn_go: this.go });
    this.onNotices({ Bosom_Target_Info: this.showCondition });
  }

  override initData(): void {
    this.ways = whoCanBeMet();
    if (!this.ways.length) {
      this.hideImmediately();
      return;
    }
    this.showcase.begin(this.ways.length, 0);
    this.choose(0);
  }

  override askServer(): void {
    if (this.way) BosomUtils.Ctrl.CS_GetNobleTarget(this.way.id);
  }

  override onResize(): void {
    super.onResize();
    this.showcase.fit();
  }

  override onDispose(): void {
    BosomUtils.Model.targetDict.clear();
  }

  private choose(index: number): void {
    this.way = this.ways[index];
    const row = CBeauty.take(this.way?.id);
    if (!row) return;
    this.setTitleStr(row.beautyName);
    this.showcase.show(row);
    this.showCondition();
  }

  /** The text stays empty until the server has told how far the player is. */
  private showCondition(): void {
    const { way } = this;
    const target = BosomUtils.Model.targetDict.get(way?.id ?? 0);
    this.parts.txt_condition.text = way && target ? conditionText(way, target) : "";
  }

  private go(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    if (this.way) JumpUtils.jumpToView(this.way.achieve);
    this.hide();
  }
}
