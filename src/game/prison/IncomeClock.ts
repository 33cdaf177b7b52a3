import { EuiUtils } from "../../core/eui/EuiUtils";
import { settings } from "../../data/settings";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import type { Loader } from "../../platform/kit/Loader";
import type { Picture } from "../../platform/kit/Picture";
import type { TextField } from "../../platform/text/TextField";
import { timers } from "../../platform/time/Timers";
import { PrisonUtils } from "./PrisonUtils";

type Seat = Component<{ proval: Picture; iconLoad: Loader; redPoint: KitPart }>;

/** Tells what each type of factory has gathered. */
interface Income {
  isFullMoney(type: number): boolean;
  isCangetMoney(type: number): boolean;
  getlastTime(type: number): number;
  getPeriodMoney(type: number): number;
}

/**
 * Shows what a factory has gathered, in an `IncomeSeat` and a text beside it: the ring fills within a period, then the
 * amount rises, until the factory is full.
 *
 *     this.clock = new IncomeClock(btn_get, txt_count);   // once
 *     this.clock.start(PrisonConsts.FACTORY_TYPE1);       // and whenever the server has told something new
 *     this.clock.stop();                                  // when it shows no more
 */
export class IncomeClock {
  private type = 0;
  private income: Income;

  constructor(
    private readonly seat: Seat,
    private readonly amount: TextField,
    private readonly onFull?: (isFull: boolean) => void,
  ) {}

  start(type: number, income: Income = PrisonUtils.Model): void {
    Object.assign(this, { type, income });
    this.seat.parts.iconLoad.url = EuiUtils.getItemUrl(settings.yieldItem);
    timers.start(1000, -1, this.draw, this);
    this.draw();
  }

  stop(): void {
    timers.stop(this.draw, this);
  }

  private draw(): void {
    const { type, income } = this;
    const isFull = income.isFullMoney(type);
    const { proval, redPoint } = this.seat.parts;
    redPoint.visible = income.isCangetMoney(type);
    proval.fillAmount = isFull ? 1 : income.getlastTime(type) / settings.yieldSeconds;
    this.amount.text = EuiUtils.overLength(income.getPeriodMoney(type));
    if (isFull) this.stop();
    this.onFull?.(isFull);
  }
}
