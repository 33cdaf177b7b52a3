import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { allClasses } from "../../core/registry/classes";
import { type PanelName, PanelResCfg } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick } from "../../platform/kit/list/List";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";

type Row = Button<Screens["Test/row"]>;

/** A place to try things by hand: every panel, the shared pieces, a long list, motion and sound. */
export class TestMainPanel extends BaseView.of("Test/Main") {
  private panelNames: PanelName[];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.panelNames = [...allClasses()]
      .map(({ name }) => name as PanelName)
      .filter((name) => PanelResCfg.has(name));
    const { list_panels, list_rows, list_sounds, btn_disabled } = this.parts;
    list_panels.setRenderer(this.drawPanel, this);
    list_panels.count = this.panelNames.length;
    list_rows.setRenderer(this.drawRow, this);
    list_rows.count = 5000;
    list_sounds.setRenderer((index: number, row: Button) => {
      row.title = Object.values(SoundConst)[index] ?? "";
    });
    list_sounds.count = Object.keys(SoundConst).length;
    btn_disabled.enabled = false;
  }

  override addEvent(): void {
    const { list_panels, list_sounds, btn_popup, btn_below, btn_pop, btn_turn, btn_do } = this.parts;
    EventMgr.addEvent(list_panels, "itemClick", this.openPanel, this);
    EventMgr.addEvent(list_sounds, "itemClick", this.playSound, this);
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
    if (name) App.ViewMgr.openPanel(name);
  }

  private playSound({ index }: ItemClick): void {
    App.SoundMgr.playEffect(Object.values(SoundConst)[index]);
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
