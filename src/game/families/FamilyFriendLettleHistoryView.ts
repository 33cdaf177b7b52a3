import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import type { proto } from "../../net/proto";
import { FamilyFriendUtils, type LettleVo } from "./FamilyFriendUtils";
import { LetterView } from "./LetterView";

/** The letters of all families that are linked to the player's. */
export class FamilyFriendLettleHistoryView extends LetterView {
  protected override get letters(): readonly LettleVo[] {
    return FamilyFriendUtils.getHistoryLetterList();
  }

  protected override recipient(shown: LettleVo | undefined): proto.SimpleRoleData | undefined {
    if (!shown) App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_412020));
    return shown?.roleInfo;
  }
}
