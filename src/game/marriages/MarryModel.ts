import type { proto } from "../../net/proto";
import { type MarryVo, toEntry } from "./MarryVo";

const [MARRIAGEABLE, SINGLE] = [0, 1];

export class MarryModel {
  /** Children who can marry, in the server's order. */
  unMarryList: MarryVo[] = [];
  singleList: MarryVo[] = [];
  marryList: proto.pupilMarriage[] = [];
  /** Proposals of other families to the player's children. */
  myServiceList: MarryVo[] = [];
  allServiceList: MarryVo[] = [];
  allUnionList: MarryVo[] = [];
  playerList: proto.MarriagePlayerStruct[] = [];
  /** 1 while all proposals are refused automatically. */
  openStatus = 0;
  /** Whether the button of the proposals may have a badge. */
  firstCheck = true;

  /** The number of grown children; a couple counts once. */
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

  /** Takes over a proposal that was made or withdrawn. */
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
