import { BaseModel } from "../../core/module/BaseModel";
import type { CFund } from "../../data/tables";
import type { proto } from "../../net/proto";
import { EsystemType } from "../../ui/open/EsystemType";
import type { SlotState } from "../../ui/targets/showLevel";

type Fund = proto.fundModuleStruct;
type Target = Readonly<CFund>;

/** "half": only one of its two parts has been claimed. */
export type TargetState = "unknown" | "unreached" | "claimable" | "half" | "done";

const BOUGHT = 1;
const NOT_BOUGHT = -1;

/** What the server knows of each fund; only the wish fund is shown. */
export class FundModel extends BaseModel {
  readonly serverDict = new Map<number, Fund>();

  put(fund: Fund | null | undefined): void {
    if (fund) this.serverDict.set(fund.subModuleId, fund);
  }

  get wish(): Fund | undefined {
    return this.serverDict.get(EsystemType.Fund_Wish);
  }

  get isBought(): boolean {
    return this.wish?.unlock === BOUGHT;
  }

  get isLocked(): boolean {
    return this.wish?.unlock === NOT_BOUGHT;
  }

  isReached({ param }: Target): boolean {
    return !!this.wish && this.wish.keyValue >= param;
  }

  private claims({ id }: Target): [free: boolean, paid: boolean] {
    const { alreadyReceivedFreeList = [], alreadyReceivedAdvancedList = [] } = this.wish ?? {};
    return [alreadyReceivedFreeList.includes(id), alreadyReceivedAdvancedList.includes(id)];
  }

  stateOf(target: Target): TargetState {
    if (!this.wish) return "unknown";
    const claimed = this.claims(target).filter(Boolean).length;
    if (claimed === 2) return "done";
    if (!this.isReached(target)) return "unreached";
    return claimed ? "half" : "claimable";
  }

  /** The state of what everybody gets, and of what only buyers get. */
  gainStates(target: Target): [free: SlotState, paid: SlotState] {
    const waiting = this.isReached(target) ? "ready" : "waits";
    const [free, paid] = this.claims(target);
    return [free ? "had" : waiting, paid ? "had" : this.isLocked ? "waits" : waiting];
  }

  /** Where the list begins: with the first target that was reached and never claimed, else the first unfinished one. */
  firstOpen(targets: readonly Target[]): number {
    const states = targets.map((target) => this.stateOf(target));
    const untouched = states.indexOf("claimable");
    return Math.max(0, untouched < 0 ? states.findIndex((state) => state !== "done") : untouched);
  }
}
