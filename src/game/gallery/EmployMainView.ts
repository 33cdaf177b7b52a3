import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CGuest } from "../../data/tables";
import type { Button } from "../../platform/kit/Button";
import { hangBadge } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { heroLook } from "../../ui/figures/looks";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { EmployTypeEnum } from "./EmployTypeEnum";
import { EmployUtil } from "./EmployUtil";
import { entriesOf } from "./entries";

const { employ_1, employ_2, employ_3 } = EmployTypeEnum;
/** The names of the categories follow each other in the table of texts. */
const NAMES = 426000;
const ROOM = 760;

/** The hall where guests arrive; each kind of them has an entrance. */
export class EmployMainView extends BaseView.of("Employ/Main") {
  static override readonly FuncId = EsystemType.Employ;

  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
    const { btn_type_1, btn_type_2, btn_type_3, btn_type_4, btn_type_5 } = this.parts;
    for (const [i, button] of [btn_type_1, btn_type_2, btn_type_3, btn_type_4, btn_type_5].entries()) {
      button.title = App.LangMgr.format(NAMES + i + 1);
      hangBadge(button, () => EmployUtil.Model.getTypePoint(i + 1));
    }
  }

  override addEvent(): void {
    const { btn_type_1, btn_type_2, btn_type_3 } = this.parts;
    const notYet = () => App.TipsMgr.ScaleTips("敬请期待");
    this.onTaps({
      btn_type_1: () => App.ViewMgr.openPanel("EmployManPanel", [employ_1, btn_type_1.title]),
      btn_type_2: () => App.ViewMgr.openPanel("EmployManPanel", [employ_2, btn_type_2.title]),
      btn_type_3: () => App.ViewMgr.openPanel("EmployWomenPanel", [employ_3, btn_type_3.title]),
      btn_type_4: notYet,
      btn_type_5: notYet,
      btn_cloth: notYet,
      btn_animal: notYet,
    });
    this.drawnOn("Servant_List");
  }

  /** The first hero who can still be recruited stands in the door. */
  draw(): void {
    const { cost_silver, cost_gold, btn_type_1, btn_type_2, btn_type_3 } = this.parts;
    cost_silver.setBagResInfo(BagConsts.Sliver_Coin);
    cost_gold.setBagResInfo(BagConsts.Gold_Coin);
    showGuest(btn_type_1, employ_1);
    showGuest(btn_type_2, employ_2);
    showGuest(btn_type_3, employ_3);
    const guests = [employ_1, employ_2, employ_3].flatMap(entriesOf);
    const next = guests.find((entry) => EmployUtil.Model.isOpen(entry)) ?? guests[0];
    if (next) this.stand.show(heroLook(next.content));
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }
}

function showGuest({ parts }: Button<Screens["Employ/guestsOf"]>, type: EmployTypeEnum): void {
  const [first] = entriesOf(type);
  parts.comp_picture.parts.loader_half.url = PathConfig.getHaltIcon(CGuest.take(first?.content)?.half ?? "");
}
