import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CMansion } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { restForOthers } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { FloorsOf, MoveHouseConst } from "./MoveHouseConst";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";
import type { MoveHouseVo } from "./MoveHouseVo";

/** The delay between two floors that slide away. */
const LEAVE_MS = 100;
const CLIMB_MS = 500;
/** The row of `CTaskCondition` that asks for a grade. */
const GRADE = 113;

const gradeFor = ({ condition }: Readonly<CMansion>) => pairIn(condition)[1];

/** The floors of one house, or those that the player may buy. */
export class MoveHouseList extends BaseView.of("MoveHouse/MoveHouseList") {
  static override sample = (): unknown[] => [FloorsOf.offers];

  override extraParams: [floorsOf: FloorsOf, house?: Readonly<CMansion>];
  private floors: readonly MoveHouseVo[] = [];
  /** How many floors the player has climbed, until the list has followed. */
  private climbed = 0;

  private get list() {
    return this.parts.comp_list.parts.list;
  }
  private get showsOffers(): boolean {
    return this.extraParams[0] === FloorsOf.offers;
  }
  /** The house of this list; undefined as long as the last answer about holders was for another house. */
  private get heldHouse(): Readonly<CMansion> | undefined {
    const [, house] = this.extraParams;
    return house?.id === MoveHouseUtils.Model.pvpHouseId ? house : undefined;
  }

  override addEvent(): void {
    this.onTaps({ btn_worship: this.pray });
    this.onNotices({
      UPDATE_MOVELIST: this.showOffers,
      UPDATE_MOVEPVPLIST: this.showHolders,
      UPDATE_MOVEHOUSE_MOBAI: this.showWorship,
      UPDATE_MANSION: this.onMoved,
      CLOSE_SUSSVIEW: this.leaveFloors,
    });
    EventMgr.addEvent(this.list, "scroll", () => this.sendNotification("UPDATE_GUIDE_POS_ROLL"), this);
  }

  override initData(): void {
    const [, house] = this.extraParams;
    this.setBg(PathConfig.getBigBGUrl("G_liebiao_bg", PathConfig.RES_SUFFIX_JPG));
    this.setTitleStr(this.showsOffers ? CN.GKFY_DESC : (house?.house_name ?? ""));
    this.pages.c_needShowInfo.selectedPage = this.showsOffers ? "offers" : "house";
    this.parts.group_worship.visible = false;
    this.climbed = 0;
    this.showFloors([]);
    if (house) this.showHouse(house);
  }

  override askServer(): void {
    const [, house] = this.extraParams;
    if (this.showsOffers) MoveHouseReq.CSGetBuyMansionList();
    else if (!house) return;
    else if (house.id > MoveHouseConst.MAX_HOUSEID) MoveHouseReq.CSMansionList(house.id);
    else this.showFloors(MoveHouseUtils.getMansionListById(house.id));
  }

  override onDispose(): void {
    this.endClimb();
  }

  /** For the guide: the button that buys the next floor. */
  getListDataCom(): KitPart | null {
    return this.list.rowAt(this.floors.length - 2)?.parts.btn_buy ?? null;
  }

  private showFloors(floors: readonly MoveHouseVo[]): void {
    const { floors: before } = this;
    const isOther =
      floors.length !== before.length || floors.at(-1)?.mainsionId !== before.at(-1)?.mainsionId;
    this.floors = floors;
    this.list.show(floors, (row, floor) => row.setData(floor, this.showsOffers));
    this.list.touchable = true;
    const ids = floors.map(({ mainsionId }) => mainsionId);
    restForOthers(this.list, ids);
    // After a defeat the floors are the same, and the list stays where the player has scrolled to.
    if (isOther) this.list.scrollToItem(this.showsOffers ? floors.length - 1 : 0);
    this.showNextHouse(this.showsOffers && floors.length === 1);
  }

  /** With no floor left to buy, shows the next house and the grade that opens it. */
  private showNextHouse(isHighest: boolean): void {
    const { group_next, loader_next, txt_next } = this.parts;
    const next = isHighest ? rowsOf(CMansion).find((row) => gradeFor(row) > App.roleData.lvl) : undefined;
    group_next.visible = !!next;
    if (!next) return;
    loader_next.url = PathConfig.getHeadIcon(next.painting);
    txt_next.text = `${next.house_name}：${TaskUtil.getTaskDesc(GRADE, [gradeFor(next)])}`;
  }

  private showHouse({ id, house_name }: Readonly<CMansion>): void {
    this.parts.txt_houseName.text = house_name;
    const { c_house } = this.pages;
    c_house.selectedPage = `${id}` as typeof c_house.selectedPage;
  }

  private showOffers(): void {
    if (!this.showsOffers) return;
    const offers = MoveHouseUtils.getCanBuyList();
    // The list has followed the player's climb.
    MoveHouseUtils.Model.overStepNum = 0;
    this.showFloors(offers);
    const house = CMansion.take(offers[0]?.cmove?.house_id ?? 0);
    if (house) this.showHouse(house);
    this.climb();
  }

  private showHolders(): void {
    const house = this.heldHouse;
    const { pvpList } = MoveHouseUtils.Model;
    if (!house) return;
    if (pvpList.length) {
      this.showWorship();
      this.showFloors(pvpList);
      return;
    }
    this.hide();
    App.ViewMgr.bringPanel("MoveHouseNoDataView", [FloorsOf.house, house]);
  }

  // --- worship ---

  private showWorship(): void {
    if (!this.heldHouse) return;
    const { isWorshipped } = MoveHouseUtils.Model;
    const { group_worship, btn_worship, img_worshipped } = this.parts;
    group_worship.visible = true;
    btn_worship.visible = !isWorshipped;
    img_worshipped.visible = isWorshipped;
    EuiUtils.showRedPoint(btn_worship, !isWorshipped);
  }

  private pray(): void {
    const [, house] = this.extraParams;
    if (house) MoveHouseReq.reqCSWorshipSb(house.id);
  }

  // --- moving ---

  /** Asks anew when somebody has driven the player out. After the player's own climb, `leaveFloors` does so. */
  private onMoved(): void {
    if (!MoveHouseUtils.Model.overStepNum) this.askServer();
  }

  /** Lets the old floor and those that were passed slide away, the lowest first. */
  private leaveFloors(): void {
    const { overStepNum: count } = MoveHouseUtils.Model;
    if (!this.showsOffers || !count) return;
    this.climbed = count;
    this.list.touchable = false;
    const rows = this.list.rowsInView.slice(-count - 1).reverse();
    let left = rows.length;
    const onEnd = () => {
      if (--left === 0) MoveHouseReq.CSGetBuyMansionList();
    };
    for (const [i, row] of rows.entries())
      row.playTransition("t0", { delay: i * LEAVE_MS, onEnd, owner: this });
    if (!rows.length) MoveHouseReq.CSGetBuyMansionList();
  }

  /** Lets the new floors come down from above, by as many as the player has climbed. */
  private climb(): void {
    const { climbed } = this;
    this.endClimb();
    if (!climbed) return;
    this.list.y = -climbed * (this.list.rowsInView[0]?.height ?? 0);
    tween(this.list).to({ y: 0 }, CLIMB_MS, "backInOut");
  }

  private endClimb(): void {
    this.climbed = 0;
    stopTweens(this.list);
    this.list.y = 0;
  }
}
