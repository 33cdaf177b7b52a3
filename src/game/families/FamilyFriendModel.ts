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
  /** Letters that the player has begun, or that came back unsent, by the player they are for; the latest last. */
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

  /** Takes the last draft out of the list. Letters that come back while the player writes on don't replace it. */
  takeDraft(roleId: string): string | undefined {
    return this.drafts.get(roleId)?.pop();
  }

  markRead(roleId: string, index: number): void {
    const letter = this.getFamily(roleId)?.ls[index];
    if (letter) letter.read = 1;
  }
}
