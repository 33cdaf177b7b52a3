import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens } from "../../platform/time/Tween";
import { hangBadge } from "../../ui/badge/news";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { entries } from "./entries";
import { MainUtils } from "./MainUtils";
import { Passers, type Walk } from "./Passers";
import { type House, houses } from "./suburbHouses";

/** The house into which nobody has moved yet; it is hidden. */
const EMPTY = 11;
const MANOR = 0;
const RANKS = 1;
const PORT = 4;

const GAIN_MS = 4000;
const SECOND_GAIN_MS = 2000;
const gains = [101001001, 101001002, 101001003] as const;
const LEAST = 5000;

/** People who walk between the crossings of the streets, in pixels of the painting. */
const townsfolk: readonly Walk[] = [
  {
    look: "lady",
    way: [
      [528, 560],
      [792, 758],
      [528, 956],
    ],
  },
  {
    look: "porter",
    way: [
      [264, 758],
      [528, 956],
      [264, 1154],
    ],
  },
  {
    look: "servant",
    way: [
      [1056, 560],
      [792, 758],
      [1056, 956],
    ],
  },
  {
    look: "scholar",
    way: [
      [792, 1154],
      [528, 956],
    ],
  },
  {
    look: "constable",
    way: [
      [1320, 758],
      [1056, 560],
    ],
  },
  {
    look: "matron",
    way: [
      [1584, 956],
      [1848, 758],
      [1584, 560],
    ],
  },
  {
    look: "vendor",
    way: [
      [1320, 1154],
      [1584, 956],
    ],
  },
  {
    look: "maid",
    way: [
      [2112, 956],
      [1848, 1154],
    ],
  },
  {
    look: "singer",
    way: [
      [1848, 758],
      [2112, 560],
    ],
  },
];

/** The town outside the estate, in the evening. Most of its houses lead to a feature. */
export class MainSceneFuWaiUI extends BaseView.of("Suburb/SuburbMainPanel") {
  /** The house that is to glow when the screen shows next. */
  static ModuleID = -1;

  btnsAry: Button[] = [];
  private readonly passers = new Passers();

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_SCENE;
    houses.forEach(({ system, news }, index) => {
      const button = this.getBtn(`btn${index}`);
      if (button && system) hangBadge(button as Button, news ?? system);
    });
  }

  override addEvent(): void {
    this.onTaps({ btn_back: this.toEstate });
    EventMgr.addEvent(this.town, "scroll", this.onScroll, this);
  }

  override initData(): void {
    MainUtils.closeMainPendant();
    this.addTimer(GAIN_MS, -1, this.showGains, this);
    this.nameHouses();
    this.scrollToView(this.btnsAry[PORT]);
    this.glowOnce();
    this.passers.start(this.town.parts.comp_people, townsfolk);
  }

  override onDispose(): void {
    for (const button of this.btnsAry) stopTweens(button);
    this.passers.stop();
  }

  getBtn(name: string): KitPart | null {
    return this.town.getChild<KitPart>(name);
  }

  /** Brings a house to the middle of the screen. */
  scrollToView(house: KitPart | undefined): void {
    if (!house) return;
    const { scrollPane, viewWidth } = this.town;
    scrollPane.scrollTo(house.x + (house.width - viewWidth) / 2, 0, true);
  }

  private get town() {
    return this.parts.frame.parts.scene_suburb;
  }

  private nameHouses(): void {
    this.btnsAry = houses.map(({ title }, index) => {
      const button = this.getBtn(`btn${index}`) as Button;
      if (index === EMPTY) button.visible = false;
      button.title = title;
      button.data = index;
      EventMgr.addClick(button, () => this.enter(index), this);
      return button;
    });
  }

  private glowOnce(): void {
    const asked = this.getBtn(`btn${MainSceneFuWaiUI.ModuleID}`);
    if (asked) EffUtils.setGlowFilter(asked);
    MainSceneFuWaiUI.ModuleID = -1;
  }

  private enter(index: number): void {
    const { system, free } = houses[index] as House;
    if (!system) App.TipsMgr.ScaleTips("暫未開放");
    else if (free || App.SysOpenMgr.checkIsOpen(system, true).val) entries[system]?.();
  }

  /** Lets gains rise over two houses, as if the town earned, too. They aren't the player's. */
  private showGains(): void {
    this.showGain(MANOR, 50_000_000);
    this.addTimer(SECOND_GAIN_MS, 1, this.showSecondGain, this);
  }

  private showSecondGain(): void {
    this.showGain(RANKS, 5_000_000);
  }

  private showGain(house: number, most: number): void {
    const button = this.btnsAry[house];
    const item = gains[Util.getRandomInt(0, gains.length - 1)];
    if (button && item) App.TipsMgr.ResGetTips(button, item, Util.getRandomInt(LEAST, most));
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_BUILD_POS");
  }

  private toEstate(): void {
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);
  }
}
