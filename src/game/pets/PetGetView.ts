import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CAnimal } from "../../data/tables";
import { fitFigure } from "../../ui/figures/fitFigure";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { playEntrance } from "../../ui/figures/playEntrance";

/** The room above the stone, on a screen of the usual height. */
const ROOM = 909;
/** The largest scale: beyond it, tail and ball would reach over the edges. */
const MOST = 1.08;

/** A new pet comes leaping into the garden. */
export class PetGetView extends BasePopupCDView.of("Pet/PetGet") {
  static override sample(): unknown[] {
    return [6008];
  }

  override extraParams: [speciesId: number];
  private figure: PersonFigure;

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.pet_get_view;
    this.clickClose = true;
    this.figure = new PersonFigure(this.parts.comp_stand.parts.comp_pet, 0.8);
  }

  override onResize(): void {
    super.onResize();
    fitFigure(this, ROOM, MOST);
  }

  override initData(): void {
    const [speciesId] = this.extraParams;
    const species = CAnimal.take(speciesId);
    if (!species) {
      this.hideImmediately();
      return;
    }
    this.parts.comp_name.parts.txt_name.text = species.animalName;
    this.parts.loader_quality.url = PathConfig.getTypeQuatilyBg(species.quality);
    this.figure.show(petLook(speciesId));
    playEntrance(this, this.figure);
    App.SoundMgr.playDialogue(species.getVoice);
  }
}
