import type { proto } from "../../net/proto";
import { type MarryVo, toEntry } from "./MarryVo";

const [MARRIAGEABLE, SINGLE] = [0, 1];

export class MarryModel {
  /** In the server's order. */
  unMarryList: MarryVo[] = [];
  singleList: MarryVo[] = [];
  marryList: proto.pupilMarriage[] = [];
  /** Who asks for a child of the player. */
  myServiceList: MarryVo[] = [];
  allServiceList: MarryVo[] = [];
  allUnionList: MarryVo[] = [];
  playerList: proto.MarriagePlayerStruct[] = [];
  /** 1 while proposals are refused at the door. */
  openStatus = 0;
  /** Whether the hall may show badges. */
  firstCheck = true;

  /** A couple counts once. */
  get totalPupilNum(): number {
    return this.unMarryList.length + this.marryList.length + this.singleList.length;
  }

  setUnMarryList({ state, ups, marriage_list }: proto.SCPuilUnmarriage): void {
    const entries = ups.flatMap(toEntry);
    this.openStatus = state;
    this.unMarryList = entries.filter(({ pupil }) => pupil.single === MARRIAGEABLE);
    this.singleList = entries.filter(({ pupil }) => pupil.single === SINGLE);
    this.marryList = [...marriage_list];
  }

  /** A proposal was made or withdrawn. */
  propose(index: number, { state, time }: proto.pupil): void {
    const at = this.unMarryList.findIndex((entry) => entry.index === index);
    const entry = this.unMarryList[at];
    if (!entry) return;
    const pupil = Object.assign(entry.pupil, { state, time });
    this.unMarryList.splice(at, 1, ...toEntry({ index, ps: pupil }));
  }

  marry(index: number, couple: proto.pupilMarriage): void {
    this.unMarryList = this.unMarryList.filter((entry) => entry.index !== index);
    this.marryList.push(couple);
  }

  refuse(index: number): void {
    this.myServiceList = this.myServiceList.filter((entry) => entry.index !== index);
  }
}
