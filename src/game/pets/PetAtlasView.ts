import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { FigureStand } from "../../ui/figures/FigureStand";
import { petLook } from "../../ui/figures/looks";
import { BagUtils } from "../../ui/items/BagUtils";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { drawPennant } from "./petPictures";

const ROOM = 689;

/** All species that there are, the player's own in colour. */
export class PetAtlasView extends BaseView.of("Pet/PetAtlasView") {
  private pets: readonly PetVo[] = [];
  private stand: FigureStand;
  private steps: StepThrough;

  override initSkin(): void {
    const { btn_left: left, btn_right: right, comp_swipe: area, frame } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.steps = new StepThrough({ left, right, area, figure: this.stand.holder }, (at) => this.showPet(at));
  }

  override addEvent(): void {
    this.onTaps({
      list_pet: ({ index }) => this.showPet(index),
      btn_info: () => this.pet && App.ViewMgr.openPanel("PetDescTips", [this.pet]),
      btn_get: this.onGet,
    });
    this.onNotices({ PET_LIST_UPDATE: this.showPets });
  }

  override initData(): void {
    this.showPets();
    this.showPet(0);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private get pet(): PetVo | undefined {
    return this.pets[this.steps.index];
  }

  private showPets(): void {
    this.pets = PetUtils.getAllStaticPets();
    this.parts.list_pet.show(this.pets, (row, pet) => row.setData(pet));
  }

  private showPet(index: number): void {
    this.steps.begin(this.pets.length, index);
    const { pet, parts } = this;
    if (!pet) return;
    parts.list_pet.selectedIndex = index;
    parts.list_pet.scrollToItem(index, true);
    this.setTitleStr(pet.animalName);
    this.stand.show(petLook(pet.rareAnimalBaseId));
    drawPennant(parts.comp_quality, pet);
    parts.txt_skills.text = String(pet.staticConf?.skills ?? 0);
    parts.txt_talent.text = String(pet.intelligence);
  }

  private onGet(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    const item = BagUtils.createDto(this.pet?.staticConf?.creatItem ?? 0);
    App.ViewMgr.openPanel("BagGetAccess", [item, 1]);
  }
}
