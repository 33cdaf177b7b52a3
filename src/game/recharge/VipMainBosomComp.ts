import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { BosomGuest } from "./guests";

/** The confidant whom a VIP level brings. */
export class VipMainBosomComp extends BaseSimpleView.of("Vip/VipMain_Bosom") {
  private bosom: BosomGuest;

  override initSkin(): void {
    this.bosom = new BosomGuest(this.parts);
  }

  showBosom(bosomId: number): void {
    this.bosom.show(bosomId);
  }
}
