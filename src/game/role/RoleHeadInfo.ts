import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";

declare module "../../core/App" {
  interface SharedObjects {
    RoleHeadInfo: typeof RoleHeadInfo;
  }
}

/** Who another player is, and what can be done with them. */
export class RoleHeadInfo extends BaseSimpleView.of("UILibNew/RoleHeadInfo") {
  /** Beside a point of the stage. */
  static openRoleHead(_player: proto.SimpleRoleData, _point: { x: number; y: number }): void {}
}

App.RoleHeadInfo = RoleHeadInfo;
