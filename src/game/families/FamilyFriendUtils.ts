import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import type { proto } from "../../net/proto";
import type { Family, FamilyFriendModel } from "./FamilyFriendModel";

/** A letter with its writer. */
export type LettleVo = proto.LetterStruct & { readonly roleInfo: proto.SimpleRoleData };

const UNREAD = 0;

const lettersOf = ({ simpleRoleDate, ls }: Family): LettleVo[] =>
  ls.map((letter) => ({ ...letter, roleInfo: simpleRoleDate }));

export class FamilyFriendUtils extends featureFace(CtrlConst.FamilyFriendCtrl) {
  /** The most families, and the most former marriages, that are shown. */
  static readonly maxFFlen = 20;
  static readonly maxMarrylen = 50;

  static getFFlist(): readonly Family[] {
    return FamilyFriendUtils.Model.familyFriendList.slice(0, FamilyFriendUtils.maxFFlen);
  }

  static getHistorylist(): FamilyFriendModel["historyMarryList"] {
    return FamilyFriendUtils.Model.historyMarryList.slice(0, FamilyFriendUtils.maxMarrylen);
  }

  static getRedPointStatus({ ls }: Family): boolean {
    return ls.some(({ read }) => read === UNREAD);
  }

  static checkHasRedPoint(): boolean {
    return FamilyFriendUtils.getFFlist().some(FamilyFriendUtils.getRedPointStatus);
  }

  /** The letters of one family, in the server's order. */
  static getLetterList(roleId: string): LettleVo[] {
    const family = FamilyFriendUtils.Model.getFamily(roleId);
    return family ? lettersOf(family) : [];
  }

  /** The letters of all families, the oldest first. */
  static getHistoryLetterList(): LettleVo[] {
    return FamilyFriendUtils.Model.familyFriendList
      .flatMap(lettersOf)
      .sort((a, b) => a.timeStap - b.timeStap);
  }

  /** Where the server finds a letter among those of its family; -1 for none. */
  static getReadLetterIndex(roleId: string, timeStap: number): number {
    return FamilyFriendUtils.getLetterList(roleId).findIndex((letter) => letter.timeStap === timeStap);
  }
}
