import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { getOrMake } from "../../platform/util/getOrMake";

type Known<Entry> = Entry & { simpleRoleDate: proto.SimpleRoleData };
/** A player whose family is linked to the own one, with the letters that they wrote. */
export type Family = Known<proto.FriendStruct>;
type Partner = Known<proto.HistoryMarriageStruct>;

const isKnown = <Entry extends { simpleRoleDate?: proto.SimpleRoleData }>(
  entry: Entry,
): entry is Known<Entry> => !!entry.simpleRoleDate;

export class FamilyFriendModel extends BaseModel {
  familyFriendList: readonly Family[] = [];
  historyMarryList: readonly Partner[] = [];
  /** What the player has begun to write and what came back, by whom it is for; the latest last. */
  readonly drafts = new Map<string, string[]>();

  fill(families: readonly proto.FriendStruct[], partners: readonly proto.HistoryMarriageStruct[]): void {
    this.familyFriendList = families.filter(isKnown);
    this.historyMarryList = partners.filter(isKnown);
  }

  getFamily(roleId: string): Family | undefined {
    return this.familyFriendList.find(({ simpleRoleDate }) => simpleRoleDate.roleId === roleId);
  }

  delFamilyData(roleId: string): void {
    const lost = this.getFamily(roleId);
    this.familyFriendList = this.familyFriendList.filter((family) => family !== lost);
    this.drafts.delete(roleId);
  }

  keepDraft(roleId: string, text: string): void {
    if (text.trim() && this.getFamily(roleId)) getOrMake(this.drafts, roleId, () => []).push(text);
  }

  /** It goes on in the player's hands: a letter that comes back meanwhile has its place. */
  takeDraft(roleId: string): string | undefined {
    return this.drafts.get(roleId)?.pop();
  }

  markRead(roleId: string, index: number): void {
    const letter = this.getFamily(roleId)?.ls[index];
    if (letter) letter.read = 1;
  }
}
