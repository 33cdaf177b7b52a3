import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EventMgr } from "../../core/events/EventMgr";
import { allClasses, findClass } from "../../core/registry/classes";
import { type PanelName, PanelResCfg } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick, List } from "../../platform/kit/list/List";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";

const effects = ["finger", "gongxihuode", "goldEff", "redEff"];

type Row = Button<Screens["Test/row"]>;

/** A place to try things by hand: every panel, the shared pieces, a long list, motion and sound. */
export class TestMainPanel extends BaseView.of("Test/Main") {
  private panelNames: PanelName[];
  private clip: MovieClipBase | undefined;

  override initSkin(): void {
    this.isFullScene = true;
    this.panelNames = [...allClasses()]
      .map(({ name }) => name as PanelName)
      .filter((name) => PanelResCfg.has(name));
    const { list_panels, list_rows, list_sounds, list_effects, btn_disabled } = this.parts;
    list_panels.setRenderer(this.drawPanel, this);
    list_panels.count = this.panelNames.length;
    list_rows.setRenderer(this.drawRow, this);
    list_rows.count = 5000;
    fillButtons(list_sounds, Object.values(SoundConst));
    fillButtons(list_effects, effects);
    btn_disabled.enabled = false;
  }

  override addEvent(): void {
    const { list_panels, list_sounds, list_effects, btn_popup, btn_below, btn_pop, btn_turn, btn_do } =
      this.parts;
    EventMgr.addEvent(list_panels, "itemClick", this.openPanel, this);
    EventMgr.addEvent(list_sounds, "itemClick", this.playSound, this);
    EventMgr.addEvent(list_effects, "itemClick", this.playEffect, this);
    EventMgr.addClick(btn_popup, this.openPopup, this);
    EventMgr.addClick(btn_below, this.showBelow, this);
    EventMgr.addClick(btn_pop, () => this.contentPane?.playTransition("pop"), this);
    EventMgr.addClick(btn_turn, () => this.contentPane?.playTransition("turn"), this);
    EventMgr.addClick(btn_do, this.fillBars, this);
  }

  private drawPanel(index: number, row: Row): void {
    const name = this.panelNames[index] ?? "";
    row.parts.txt_name.text = name;
    row.parts.txt_power.text = PanelResCfg.get(name)?.pkg ?? "";
  }

  private drawRow(index: number, row: Row): void {
    row.parts.txt_name.text = `第 ${index + 1} 行`;
    row.parts.txt_power.text = String((index * 7919) % 100_000);
  }

  private openPanel({ index }: ItemClick): void {
    const name = this.panelNames[index];
    if (name) App.ViewMgr.openPanel(name, findClass<typeof BaseView>(name)?.sample?.());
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

function fillButtons(list: List, titles: readonly string[]): void {
  list.setRenderer((index: number, row: Button) => {
    row.title = titles[index] ?? "";
  });
  list.count = titles.length;
}
