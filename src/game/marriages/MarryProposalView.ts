import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { restForOthers } from "../../ui/targets/showTarget";
import { MarryReq, MarryWay } from "./MarryReq";
import { MarryUtils } from "./MarryUtils";
import type { MarryVo } from "./MarryVo";
import { sampleEntry } from "./sampleChild";

/** Values of a family's `friend`: 1 is linked to the player's, 2 advised by the server, 3 both. */
const allied = [1, 3];
const advised = [2, 3];
const lists = [
  { title: "推薦列表", holds: advised },
  { title: "邦交列表", holds: allied },
] as const;

const ROLE_ID = /^\d+$/;

/** Finds somebody for one of the player's children. */
export class MarryProposalView extends BaseView.of("Marry/MarryProposalView") {
  static override sample = sampleEntry;

  override readonly asksAnew = true;
  override extraParams: [own: MarryVo];
  private offers: { [Way in MarryWay]?: readonly MarryVo[] } = {};
  private families: readonly proto.MarriagePlayerStruct[] = [];
  private shownList: 0 | 1 = 0;

  override addEvent(): void {
    this.onTaps({ btn_marry: this.publish, btn_changeList: this.changeList, btn_query: this.lookUp });
    this.asksByTab("c_tab");
    this.drawnOn("UPDATE_ALLSERVICELIST", "UPDATE_UNIONLIST", "UPDATE_PLAYERLIST");
    this.onNotices({
      UPDATE_ALLSERVICELIST: () => {
        this.offers[MarryWay.server] = MarryUtils.getAllList();
      },
      UPDATE_UNIONLIST: (rows) => {
        this.offers[MarryWay.guild] = rows;
      },
      UPDATE_PLAYERLIST: (families) => {
        this.families = families;
      },
      UPDATE_QUERYROLEINFO: this.onFound,
    });
  }

  override initData(): void {
    this.pages.c_tab.selectSilently(0);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_412001);
    this.parts.txt_own.text = `為${this.own.pupil.pupilName}覓良緣`;
    this.parts.txt_input.text = "";
    this.shownList = 0;
    this.offers = {};
  }

  override askServer(): void {
    const { sex } = this.own.pupil;
    if (this.way === MarryWay.server) MarryReq.CSAllProposalList(sex);
    else if (this.way === MarryWay.guild) MarryReq.reqCSgetUnionProposalList(sex);
    else MarryReq.CSGetMarriagePlayerList();
  }

  private get own(): MarryVo {
    return this.extraParams[0];
  }

  private get way(): MarryWay {
    return this.pages.c_tab.selectedIndex + 1;
  }

  private get rows(): readonly MarryVo[] {
    return this.offers[this.way] ?? [];
  }

  /** Each tab begins with all families. */
  override onFresh(): void {
    this.pages.c_found.selectedPage = "none";
  }

  draw(): void {
    const { rows, own, way } = this;
    this.parts.list.show(rows, (item, row) => item.setData(row, own, way));
    const ids = rows.map(({ index }) => index);
    restForOthers(this.parts.list, ids, way);
    // A family that was looked up stays. Else the player's tap would propose to the first one of the list.
    if (this.pages.c_found.selectedPage === "none") this.showFamilies();
  }

  private showEmptiness(): void {
    const { length } = this.way === MarryWay.family ? this.listed : this.rows;
    this.pages.c_noData.selectedPage = length ? "list" : "nobody";
  }

  // --- families ---

  private get listed(): proto.MarriagePlayerStruct[] {
    const { holds } = lists[this.shownList];
    return this.families.filter(({ friend }) => holds.includes(friend));
  }

  private showFamilies(): void {
    const { txt_listname, btn_changeList, playList } = this.parts;
    txt_listname.text = lists[this.shownList].title;
    btn_changeList.title = lists[this.shownList ? 0 : 1].title;
    playList.show(this.listed, (item, family) => item.setData(family, this.own));
    const ids = this.listed.map(({ roleId }) => roleId);
    restForOthers(playList, ids, this.shownList);
    this.pages.c_found.selectedPage = "none";
    this.showEmptiness();
  }

  private changeList(): void {
    this.shownList = this.shownList ? 0 : 1;
    this.showFamilies();
  }

  private lookUp(): void {
    const roleId = this.parts.txt_input.text.trim();
    // The family that was found before is no longer wanted; without a valid id all are listed again.
    this.showFamilies();
    if (ROLE_ID.test(roleId)) MarryReq.CSQueryRoleMessageByRoleId(roleId);
  }

  private onFound(family: proto.MarriagePlayerStruct): void {
    if (this.way !== MarryWay.family) return;
    this.pages.c_found.selectedPage = "family";
    this.pages.c_noData.selectedPage = "list";
    this.parts.btn_playItem.setData(family, this.own);
  }

  private publish(): void {
    if (this.way !== MarryWay.family) MarryReq.propose(this.way, this.own.index);
    this.hide();
  }
}
