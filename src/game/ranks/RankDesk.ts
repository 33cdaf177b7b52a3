import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { hangBadge } from "../../ui/badge/news";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { mainBoards } from "./boards";
import { goForBoard } from "./goForBoard";
import { ownRow } from "./ownRow";
import { RankTypeEnum } from "./RankTypeEnum";
import { RankUtil } from "./RankUtil";

const ON_PLINTHS = 3;
const RESPECT = "mobai";
const isForAll = () => App.SysOpenMgr.checkIsOpen(EsystemType.Rank_OneKey_Worship).val;

/** The lower part of a board: its list, the player's own place, and the buttons. The tabs lead to the other boards. */
export class RankDesk extends BaseSimpleView.of("Rank/RankDesk") {
  /** The list of boards keeps only the first place of each: the desk has to wait for the whole board. */
  override readonly asksAnew = true;
  /** Called whenever the board has been drawn. */
  onDrawn = () => {};

  override initSkin(): void {
    const { btn_waelth, btn_servant, btn_friend, btn_business, btn_wordship } = this.parts;
    for (const [i, tab] of [btn_waelth, btn_servant, btn_friend, btn_business].entries())
      hangBadge(tab, () => RankUtil.Model.wordshipRedPoint(mainBoards[i] ?? 0));
    hangBadge(btn_wordship, () => this.canWorship);
  }

  override addEvent(): void {
    this.onTaps({
      btn_wordship: this.worship,
      btn_go: this.goThere,
      btn_goGuild: () => JumpUtils.jumpToView(EsystemType.guild_build),
    });
    this.asksByTab("c1");
    this.drawnOn("Rank_Update_Info", "Rank_Update_RedPoint");
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(this.selType);
  }

  override onFresh(): void {
    this.parts.list_show.scrollToItem(0);
  }

  get selType(): RankTypeEnum {
    return mainBoards[this.pages.c1.selectedIndex] ?? RankTypeEnum.rank_business;
  }
  set selType(type: RankTypeEnum) {
    this.pages.c1.selectSilently(Math.max(0, mainBoards.indexOf(type)));
  }

  draw(): void {
    const { list_show, group_empty, item_self } = this.parts;
    const { selType } = this;
    const own = ownRow(selType);
    const others = RankUtil.Model.getRankAry(selType).slice(ON_PLINTHS);
    list_show.show(others, (row, data) => row.setData(data, selType));
    group_empty.visible = !RankUtil.Model.getFirstPlay(selType);
    if (selType !== RankTypeEnum.rank_business) this.pages.c3.selectedPage = "player";
    else this.pages.c3.selectedPage = own.gangStruct ? "guild" : "noGuild";
    item_self.setData(own, selType);
    this.drawWorship();
    this.onDrawn();
  }

  // --- respect ---

  /** Whether respect is due on this board, or on any board if it is paid on all at once. */
  private get canWorship(): boolean {
    const { Model } = RankUtil;
    return isForAll() ? Model.totalRedPoint() : Model.wordshipRedPoint(this.selType);
  }

  private drawWorship(): void {
    const { btn_wordship } = this.parts;
    btn_wordship.visible = !!RankUtil.Model.getFirstPlay(this.selType);
    this.pages.c2.selectedPage = this.canWorship ? "due" : "paid";
    btn_wordship.title = !this.canWorship ? "已膜拜" : isForAll() ? "一鍵膜拜" : "膜拜";
  }

  private worship(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    App.SoundMgr.playEffect(RESPECT);
    if (this.canWorship) RankUtil.Ctrl.CS_Worship(this.selType, isForAll());
  }

  private goThere(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    goForBoard(this.selType, "RankDetailsPanel");
  }
}
