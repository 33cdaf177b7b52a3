import { BaseSimpleView } from "../core/view/BaseSimpleView";

/** A ring over goods on which a finger rests. Once it is full, the player is asked whether to throw them away. */
export class OperationProgressView extends BaseSimpleView.of("Build/OperationProgressView") {
  updateAmount(part: number): void {
    this.parts.progressImg.fillAmount = Math.min(part, 1);
  }
}
