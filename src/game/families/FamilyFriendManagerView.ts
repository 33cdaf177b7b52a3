import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { FamilyFriendUtils } from "./FamilyFriendUtils";

const tabs = {
  families: { entries: FamilyFriendUtils.getFFlist, text: CTextId.cId_413009 },
  history: { entries: FamilyFriendUtils.getHistorylist, text: CTextId.cId_413010 },
};

export class FamilyFriendManagerView extends BaseView.of("FamilyFriend/FamilyFriendManagerView") {
  override addEvent(): void {
    this.onPages({ tab: this.turnTo });
    this.drawnOn("FRIEND_LIST_DELUPDATE", "FRIEND_LIST_UPDATE");
  }

  override initData(): void {
    this.pages.tab.selectSilently(0);
    this.parts.list.scrollToItem(0);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private get tab() {
    return this.pages.tab.selectedPage as keyof typeof tabs;
  }

  private turnTo(): void {
    this.draw();
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { tab } = this;
    const entries = tabs[tab].entries();
    this.parts.txt_des.text = App.LangMgr.format(tabs[tab].text);
    this.parts.list.show(entries, (row, entry) =>
      row.setData(tab, entry.simpleRoleDate, entry.unitMarriageCount),
    );
    this.pages.state.selectedPage = entries.length ? "list" : "nobody";
  }
}
