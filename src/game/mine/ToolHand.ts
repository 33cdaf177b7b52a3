import { App } from "../../core/App";
import type { Point } from "../../platform/display/geometry";
import type { Component } from "../../platform/kit/Component";
import { stage } from "../../platform/stage/Stage";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { DigMineUtil } from "./DigMineUtil";
import { DimMineDragDj, type Tool, type ToolButton } from "./DimMineDragDj";
import type { ShaftView } from "./ShaftView";
import { isVisible, type Place, refusal, struckBy, tileAt } from "./shaft";

/** The hint for players who only tap a tool, and how far a finger may move for a tap. */
const HOW = "按住工具，拖到井中再鬆手";
const TAP = 20;

/** The finger that takes a tool from its button and throws it into the shaft. */
export class ToolHand {
  private readonly tool: DimMineDragDj;
  private finger: number | undefined;
  private start: Point = { x: 0, y: 0 };
  /** The tile under the finger. */
  private over: Place | undefined;

  constructor(
    private readonly air: Component,
    private readonly shaft: ShaftView,
    private readonly asks: {
      /** Whether rows are where the player sees them. */
      isReady(): boolean;
      /** Called when the blow of a thrown tool has been asked for. */
      struck(): void;
    },
  ) {
    this.tool = air.addChild(DimMineDragDj.make());
  }

  get isHolding(): boolean {
    return this.finger !== undefined;
  }
  /** True while a tool is in the air. */
  get hasThrown(): boolean {
    return this.tool.isThrown;
  }

  take(type: Tool, button: ToolButton, touch: TouchEvent): void {
    this.finger = touch.touchId;
    this.start = { x: touch.stageX, y: touch.stageY };
    this.tool.take(type, button);
    this.onMove(touch);
    stage.touches.capture.on("touchMove", this.onMove, this);
    stage.touches.capture.on("touchEnd", this.onLift, this);
  }

  private onMove({ touchId, stageX, stageY }: TouchEvent): void {
    if (touchId !== this.finger) return;
    const { x, y } = this.air.fromStage(stageX, stageY);
    this.tool.setXY(x, y);
    const over = this.shaft.placeAt({ x: stageX, y: stageY });
    if (over?.row === this.over?.row && over?.col === this.over?.col) return;
    this.over = over;
    const { shaft } = DigMineUtil.Model;
    const reaches = !!over && isVisible(tileAt(shaft, over.row, over.col));
    this.tool.reaches(reaches);
    this.shaft.mark(reaches ? struckBy(shaft, this.tool.dj_type, over) : []);
  }

  private onLift({ touchId, cancelled, stageX, stageY }: TouchEvent): void {
    if (touchId !== this.finger) return;
    if (Math.hypot(stageX - this.start.x, stageY - this.start.y) < TAP) App.TipsMgr.ScaleTips(HOW);
    const { over } = this;
    this.letGo();
    if (!over || cancelled || !this.asks.isReady()) {
      this.tool.goHome();
      return;
    }
    const reason = refusal(DigMineUtil.Model.shaft, this.tool.dj_type, over);
    if (!reason) {
      this.throwOnto(over);
      return;
    }
    App.TipsMgr.ScaleTips(App.LangMgr.format(reason));
    this.tool.goHome();
  }

  private letGo(): void {
    this.finger = undefined;
    this.over = undefined;
    this.shaft.mark([]);
    stage.touches.capture.off("touchMove", this.onMove, this);
    stage.touches.capture.off("touchEnd", this.onLift, this);
  }

  private throwOnto(place: Place): void {
    const { x, y } = this.shaft.middleOf(place);
    const topRow = DigMineUtil.Model.mineGridAry[0]?.[0]?.posY ?? 0;
    this.tool.throwTo(this.air.fromStage(x, y), () => {
      DigMineUtil.Ctrl.CSAttackTitle(place.row - topRow, place.col, this.tool.dj_type);
      this.asks.struck();
    });
  }

  /** Puts the tool away when its blow is seen: then the next one can be taken. */
  rest(): void {
    if (!this.hasThrown && !this.isHolding) this.tool.rest();
  }

  /** Lets the tool fly back when its blow was refused. */
  takeBack(): void {
    if (this.tool.isOut && !this.isHolding) this.tool.goHome();
  }

  stop(): void {
    this.letGo();
    this.tool.stop();
  }
}
