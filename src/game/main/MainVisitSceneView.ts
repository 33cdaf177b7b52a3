import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";
import { CourtLife } from "./CourtLife";

/** Houses of features that are only open to the estate's owner. */
const closed = ["btn_castle", "btn_email", "btn_student", "btn_marry", "btn_room"] as const;

/** The inner estate of the player who is visited. */
export class MainVisitSceneView extends BaseSimpleView.of("Main/VisitCourts") {
  roleId = "";
  toc: proto.SCVisiting | null = null;
  private life: CourtLife;

  override initSkin(): void {
    const { scene } = this.parts;
    for (const name of closed) scene.parts[name].visible = false;
    this.life = new CourtLife(scene.parts);
  }

  override addEvent(): void {
    const { btn_wife, btn_nu, btn_pets, btn_ma } = this.parts.scene.parts;
    for (const button of [btn_wife, btn_nu]) EventMgr.addClick(button, this.openConfidants, this);
    for (const button of [btn_pets, btn_ma]) EventMgr.addClick(button, this.openPets, this);
  }

  /** Shows the estate, beginning at the great hall. */
  enter(): void {
    const { scene } = this.parts;
    this.visible = true;
    scene.scrollPane.scrollToView(scene.parts.btn_tst, false, true);
    this.life.start(this.toc?.simpleRoleData?.sex);
  }

  leave(): void {
    this.visible = false;
    this.life.stop();
  }

  override onDispose(): void {
    this.life.stop();
  }

  private openConfidants(): void {
    App.ViewMgr.openPanel("BosomFriendVisitView", [this.roleId]);
  }

  private openPets(): void {
    if (this.toc?.unLockAnimal) App.ViewMgr.openPanel("PetVisitView", [this.roleId]);
  }
}
