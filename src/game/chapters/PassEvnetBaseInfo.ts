import { TweenUtils } from "../../core/effects/TweenUtils";
import { BaseView } from "../../core/view/BaseView";
import { type Skin, skinned } from "../../core/view/skin";
import type { CChapterEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { CHEST } from "./PassConst";
import type { PendingEvent } from "./PassModel";
import { PassUtil } from "./PassUtil";

const ICON_SPEED = 600;
const NEAR_BY = 0.58;

/** Base of the panels in which the player answers an event. */
export abstract class PassEvnetBaseInfo extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(PassEvnetBaseInfo, skin);
  }

  /** With `wasMet`, an event that is put off flies to its list. `option` and `rewards` come with an outcome. */
  override extraParams: [
    event: PendingEvent,
    wasMet?: boolean,
    option?: number,
    rewards?: readonly proto.RewardDataPB[],
  ];

  private met?: PersonFigure;

  override initSkin(): void {
    this.outTouchAndClose = false;
  }

  override onDispose(): void {
    this.sendNotification("Pass_Event_Update");
  }

  protected get event(): PendingEvent {
    return this.extraParams[0];
  }
  protected get row(): Readonly<CChapterEvent> | null {
    return PassUtil.eventRow(this.event);
  }

  /** Shows the person who was met, cut by the picture's frame, or the box that was found. */
  protected showMet(holder: Component): void {
    this.met ??= new PersonFigure(holder, "fit", NEAR_BY);
    const model = this.row?.npc_1 ?? "";
    this.met.show({ model, picture: model ? "" : CHEST });
  }

  protected settle(option: number): void {
    PassUtil.Ctrl.CS_ProcessPendingEvent(this.event, option);
    this.hide();
  }

  protected postpone(button: KitPart): void {
    if (this.extraParams[1]) {
      TweenUtils.resGetTween("ui://Pass/G_RJ-jilu", PassUtil.getMainViewEventBtnPos(), {
        from: button.toStage(button.width / 2, button.height / 2),
        speed: ICON_SPEED,
        scale: 1,
      });
    }
    this.hide();
  }
}
