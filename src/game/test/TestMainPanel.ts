import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { flyIcons } from "../../core/effects/flyIcons";
import { countUp } from "../../core/eui/countUp";
import { allClasses, findClass } from "../../core/registry/classes";
import { type PanelName, PanelResCfg } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick, List } from "../../platform/kit/list/List";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { BagConsts } from "../../ui/items/BagConsts";
import { textTip, tipOnHold } from "../../ui/tips/holdTip";
import { HoldRepeat } from "../../ui/widgets/HoldRepeat";
import { StepThrough } from "../../ui/widgets/StepThrough";

const heads = ["101", "102", "103"];
const effects = ["finger", "gongxihuode", "goldEff", "redEff"];

type Row = Button<Screens["Test/row"]>;

/** A place to try things by hand: every panel, the shared pieces, a long list, motion and sound. */
export class TestMainPanel extends BaseView.of("Test/Main") {
  private panelNames: PanelName[];
  private clip: MovieClipBase | undefined;
  private people: StepThrough;
  private held: number;

  override initSkin(): void {
    this.panelNames = [...allClasses()]
      .map(({ name }) => name as PanelName)
      .filter((name) => PanelResCfg.has(name));
    const { list_panels, list_rows, list_sounds, list_effects, btn_disabled } = this.parts;
    list_panels.show(this.panelNames, ({ parts }, name) => {
      parts.txt_name.text = name;
      parts.txt_power.text = PanelResCfg.get(name)?.pkg ?? "";
    });
    list_rows.setRenderer(this.drawRow, this);
    list_rows.count = 5000;
    fillButtons(list_sounds, Object.values(SoundConst));
    fillButtons(list_effects, effects);
    btn_disabled.enabled = false;
    this.showCosts();
    this.setUpHandling();
  }

  override addEvent(): void {
    this.onTaps({
      list_panels: this.openPanel,
      list_sounds: this.playSound,
      list_effects: this.playEffect,
      btn_popup: this.openPopup,
      btn_below: this.showBelow,
      btn_pop: () => this.contentPane?.playTransition("pop"),
      btn_turn: () => this.contentPane?.playTransition("turn"),
      btn_do: this.fillBars,
      btn_fly: this.fly,
    });
  }

  private showCosts(): void {
    const { cost_silver, cost_gold, cost_plain, btn_do } = this.parts;
    cost_silver.setBagResInfo(BagConsts.Sliver_Coin);
    cost_gold.setBagResInfo(BagConsts.Gold_Coin, 50);
    cost_plain.setBagResInfo(BagConsts.Know_Coin, 1000);
    btn_do.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, 500);
  }

  private setUpHandling(): void {
    const { btn_left, btn_right, area_people, btn_hold, cell_tip } = this.parts;
    const parts = {
      left: btn_left,
      right: btn_right,
      area: area_people,
      figure: area_people.parts.head_person,
    };
    this.people = new StepThrough(parts, (index) => this.showPerson(index));
    this.people.begin(heads.length);
    this.held = 0;
    new HoldRepeat(btn_hold, () => this.countHeld());
    tipOnHold(cell_tip, () => textTip("銀兩", "按住圖標就能看到說明，鬆手也不會當作點擊。"));
  }

  private showPerson(index: number): void {
    this.parts.area_people.parts.head_person.icon = PathConfig.getHeadIcon(heads[index] ?? "");
  }

  private countHeld(): boolean {
    this.parts.txt_held.text = `${++this.held}`;
    return this.held % 50 > 0;
  }

  private fly(): void {
    const { btn_fly, txt_count } = this.parts;
    const url = PathConfig.getItemIconUrl(1001);
    const onDone = () => countUp(txt_count, 12_800, 700);
    flyIcons(url, { from: btn_fly, to: txt_count, count: 8, onDone });
  }

  private drawRow(index: number, row: Row): void {
    row.parts.txt_name.text = `第 ${index + 1} 行`;
    row.parts.txt_power.text = String((index * 7919) % 100_000);
  }

  private openPanel({ index }: ItemClick): void {
    const name = this.panelNames[index];
    const View: typeof BaseView | null = name ? findClass(name) : null;
    if (name) App.ViewMgr.openPanel(name, View?.sample?.());
  }

  private playSound({ index }: ItemClick): void {
    App.SoundMgr.playEffect(Object.values(SoundConst)[index]);
  }

  private playEffect({ index }: ItemClick): void {
    this.clip ??= PoolMgr.create(MovieClipBase, "TestMainPanel");
    this.clip.playMcByName(effects[index] ?? "");
    this.parts.place_effect.addChild(this.clip);
  }

  private openPopup(): void {
    const popup = createObject("Test/Popup");
    if (popup) root.popups.show(popup, this.parts.btn_popup);
  }

  private showBelow(): void {
    const tip = createObject("UILibNew/button_paper");
    if (tip) root.popups.show(tip, this.parts.btn_below, "below");
  }

  private fillBars(): void {
    const { bar_gold, bar_jade } = this.parts;
    for (const bar of [bar_gold, bar_jade]) bar.tweenTo((bar.value + 35) % 100, 400);
  }
}

function fillButtons(list: List<Button>, titles: readonly string[]): void {
  list.show(titles, (row, title) => {
    row.title = title;
  });
}
