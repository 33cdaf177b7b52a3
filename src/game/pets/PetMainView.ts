import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { ItemClick } from "../../platform/kit/list/List";
import { hangBadge } from "../../ui/badge/news";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import type { PetItem } from "./PetItem";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { qualitiesOf, qualityChoices } from "./petPictures";

/** All pets of the player. */
export class PetMainView extends BaseView.of("Pet/PetMainPanel") {
  static override readonly FuncId = EsystemType.Rare_animal;

  private pets: readonly PetVo[] = [];
  private best: PersonFigure;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    const { combo_quality, btn_resolve, frame } = this.parts;
    combo_quality.side = "above";
    combo_quality.choices = qualityChoices("所有");
    hangBadge(btn_resolve, PetUtils.checkCanResolve);
    this.best = new PersonFigure(frame.parts.comp_pet, "fit");
  }

  override addEvent(): void {
    this.onTaps({
      list_pet: this.onPet,
      btn_boss: () => this.open("PetBossView"),
      btn_atlas: () => this.open("PetAtlasView"),
      btn_resolve: () => this.open("PetRecoveryView"),
      btn_get: () => JumpUtils.jumpToView(EsystemType.Pass_Open),
    });
    this.drawnOn("PET_LIST_UPDATE");
    EventMgr.addEvent(this.parts.combo_quality, "change", this.draw, this);
  }

  override initData(): void {
    this.parts.combo_quality.selectedIndex = 0;
    this.parts.list_pet.scrollToItem(0);
  }

  override askServer(): void {
    PetReq.CSRareAnimals();
  }

  draw(): void {
    const { list_pet, combo_quality } = this.parts;
    this.pets = [...PetUtils.getMyPets(...qualitiesOf(combo_quality.value))];
    list_pet.show(this.pets, (row, pet) => row.setData(pet));
    this.pages.c_noItem.selectedPage = this.pets.length ? "list" : "nobody";
    const [best] = PetUtils.getPetModel().myPetList.toSorted((a, b) => b.intelligence - a.intelligence);
    this.best.show(best ? petLook(best.rareAnimalBaseId) : null);
  }

  private onPet({ index, row }: ItemClick<PetItem>): void {
    const pet = this.pets[index];
    if (!pet) return;
    App.ViewMgr.openPanel("PetUpgradeView", [pet]);
    row.removeNewFlag();
    this.sendNotification("Pet_RedPoint_Update");
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  private open(panel: PanelName): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel(panel);
  }
}
