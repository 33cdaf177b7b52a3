import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { ItemClick } from "../../platform/kit/list/List";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";

/** The kings of the great species. */
export class PetBossView extends BaseView.of("Pet/PetBossView") {
  private kings: readonly PetVo[] = [];
  private first: PersonFigure;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.first = new PersonFigure(this.parts.frame.parts.comp_pet, "fit");
  }

  override addEvent(): void {
    this.onTaps({ list_boss: this.onKing, btn_has: this.draw });
    this.drawnOn("PET_BOSS_UPDATE");
  }

  override askServer(): void {
    PetReq.reqCSBeastkingGet();
  }

  draw(): void {
    this.kings = PetUtils.getBossList(!this.parts.btn_has.selected);
    this.parts.list_boss.show(this.kings, (row, king) => row.setData(king));
    const [first] = this.kings;
    this.first.show(first ? petLook(first.rareAnimalBaseId) : null);
  }

  private onKing({ index }: ItemClick): void {
    const king = this.kings[index];
    if (king) App.ViewMgr.openPanel("PetBossDetailView", [king]);
  }
}
