import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import type { Loader } from "../../platform/kit/Loader";
import { faceOf } from "../../ui/players/showPlayer";

/** Time from one castle to the next, and how long a face looks out before the seal at the wall takes its place. */
const [FOUND_MS, SEALED_MS] = [300, 1000];
const SEALING_SPEED = 0.8;

/** Puts a rival's face in its ring. */
export function showFace({ parts }: { parts: { loader_head: Loader } }, role?: proto.SimpleRoleData): void {
  parts.loader_head.url = role ? faceOf(role).head : "";
}

/** A place on the map of rivals: in mist unless one of them lives there. */
export class BusinessCastleItem extends BaseItemView.of("BusinessWar/btn_castle_item") {
  setRival(rival: proto.SimpleRoleData | undefined): void {
    const { btn_head, btn_owner, img_mist, icon } = this.parts;
    this.pages.c1.selectedPage = rival ? "found" : "mist";
    showFace(btn_head, rival);
    showFace(btn_owner, rival);
    btn_head.visible = false;
    btn_owner.visible = !!rival;
    btn_owner.scaleX = btn_owner.scaleY = 1;
    img_mist.alpha = rival ? 0 : 1;
    icon.alpha = 1;
  }

  /** The castle rises out of the mist after those before it. */
  reveal(order: number): void {
    const { btn_head, btn_owner, img_mist, icon } = this.parts;
    btn_head.visible = true;
    for (const face of [btn_head, btn_owner]) face.scaleX = face.scaleY = 0;
    img_mist.alpha = 1;
    icon.alpha = 0;
    this.getTransition("t0")?.play({ delay: order * FOUND_MS, onEnd: this.seal, owner: this });
  }

  private seal(): void {
    this.getTransition("t1")?.play({ delay: SEALED_MS, speed: SEALING_SPEED });
  }
}
