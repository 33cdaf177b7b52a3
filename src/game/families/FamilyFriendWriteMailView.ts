import type { proto } from "../../net/proto";
import type { Family } from "./FamilyFriendModel";
import { FamilyFriendUtils, type LettleVo } from "./FamilyFriendUtils";
import { LetterView } from "./LetterView";

/** The letters of one family. */
export class FamilyFriendWriteMailView extends LetterView {
  static override sample(): unknown[] {
    return [FamilyFriendUtils.getFFlist()[0]];
  }

  override extraParams: [family: Family];

  private get roleId(): string {
    return this.extraParams[0].simpleRoleDate.roleId;
  }

  protected override get letters(): readonly LettleVo[] {
    return FamilyFriendUtils.getLetterList(this.roleId);
  }

  protected override recipient(): proto.SimpleRoleData {
    return this.extraParams[0].simpleRoleDate;
  }

  protected override onChange(): void {
    if (FamilyFriendUtils.Model.getFamily(this.roleId)) super.onChange();
    else this.hide();
  }
}
