import { BaseView } from "../../core/view/BaseView";

/** What surrounds the kings of some species. */
export class PetEffView extends BaseView.of("Pet/PetEffView") {
  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
  }
}
