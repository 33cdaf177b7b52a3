import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { CBanquet, CGraduateJob } from "../../data/tables";
import type { proto } from "../../net/proto";
import { BanquetConst, EBanquestType, GiftFor } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import type { BanquetTableItem } from "./BanquetTableItem";
import { BanquetUtils } from "./BanquetUtils";
import { dinerOf, openCard } from "./guests";
import { faceOf } from "./occasions";

const [NO, YES] = [0, 1];
const { TYPE_1: DESCENDANT, TYPE_2: HERO, TYPE_3: CONFIDANT, TYPE_4: HOUSE } = BanquetConst;

/** By what is celebrated: the banner, and what it tells besides the name. */
const banners: Readonly<Record<number, { banner: number; facts(occasion: proto.BanquetObj): string[] }>> = {
  [DESCENDANT]: {
    banner: 1,
    facts: ({ job, value }) => [
      `職業:${CGraduateJob.take(job)?.GraduateDec ?? ""}`,
      `戰力:${EuiUtils.overLength(value)}`,
    ],
  },
  [HERO]: { banner: 3, facts: ({ value }) => [`資質:${value}`] },
  [CONFIDANT]: { banner: 4, facts: ({ value }) => [`影響力:${value}`] },
  [HOUSE]: { banner: 2, facts: () => [] },
};
const WINE_BANNER = 5;
const bannerUrl = (number: number) => `ui://Banquet/S_SY_timing${number}`;

/** One feast, its host and its guests. */
export class BanquetSceneView extends BaseView.of("Banquet/BanquetSceneView") {
  override extraParams: [feastId: string];

  override get hidesBar(): boolean {
    return true;
  }

  private banquet_id = "";
  private banquetMsg: proto.BanquetMessage | null = null;
  private isMy = false;
  /** How many guests the player has already seen. */
  private seated = 0;

  private get list() {
    return this.parts.sceneCom.parts.list;
  }
  private get hasJoined(): boolean {
    return !!this.banquetMsg?.role_array.some(({ roleId }) => roleId === App.roleData.id);
  }

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    this.list.setRenderer(this.drawSeat, this);
  }

  override addEvent(): void {
    this.onTaps({
      btn_head: ({ stageY }) => openCard(this.banquetMsg?.sim_role, stageY, this.parts.btn_head),
      btn_join: this.join,
      btn_quickJoin: this.toggleQuickJoin,
      btn_left: () => this.step(-1),
      btn_right: () => this.step(1),
    });
    this.onNotices({
      UPDATE_BANQUET_QUERY: this.onRecord,
      UPDATE_BANQUET_DATA: this.checkOwn,
      ADD_JOIN_BANQUET: this.join,
    });
  }

  override initData(): void {
    App.SoundMgr.playEffect("yanhui1");
    this.setBg(PathConfig.getBigBGUrl("S_DBJ_ditu1", PathConfig.RES_SUFFIX_JPG));
    [this.banquet_id] = this.extraParams;
    this.isMy = BanquetUtils.Model.isOwn(this.banquet_id);
    const { otherGroup, btn_left, btn_right, group_feast } = this.parts;
    otherGroup.visible = btn_left.visible = btn_right.visible = !this.isMy;
    group_feast.visible = false;
    this.setTitleStr("");
    this.showQuickJoin();
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetMessage(this.banquet_id);
  }

  override onDispose(): void {
    this.banquetMsg = null;
    this.banquet_id = "";
    this.list.count = 0;
  }

  /** A feast of the player may have ended while the connection was lost. */
  private checkOwn(): void {
    if (!this.isMy || BanquetUtils.Model.isOwn(this.banquet_id)) return;
    const page = CBanquet.take(this.banquetMsg?.baseId ?? 0)?.bagPage ?? 0;
    if (BanquetUtils.getEndBanquetInfo(page)) App.ViewMgr.bringPanel("BanquetEndView", [page]);
    this.hide();
  }

  // --- what shows ---

  private onRecord(): void {
    this.showQuickJoin();
    const feast = BanquetUtils.Model.banquetMessageData.get(this.banquet_id);
    if (!feast) return;
    const before = this.banquetMsg;
    const isSame = before?.banquet_id === feast.banquet_id;
    if (isSame && before.role_array.length === feast.role_array.length) return;
    this.seated = isSame ? before.role_array.length : feast.role_array.length;
    this.banquetMsg = feast;
    this.draw(feast, !isSame);
  }

  private draw(feast: proto.BanquetMessage, isNew: boolean): void {
    const kind = CBanquet.take(feast.baseId);
    const { group_feast, txt_num, txt_popularity, txt_time, btn_head, btn_join } = this.parts;
    const host = feast.sim_role;
    group_feast.visible = true;
    this.setTitleStr(kind?.keyId ?? "");
    txt_num.text = `${feast.role_array.length}/${kind?.limit ?? 0}`;
    txt_popularity.text = `${feast.popularity}`;
    countDown(txt_time, BanquetUtils.endOf(feast));
    btn_head.icon = host ? dinerOf(host) : "";
    btn_head.title = host?.name ?? "";
    btn_join.enabled = !this.hasJoined && feast.role_array.length < (kind?.limit ?? 0);
    this.list.count = kind?.limit ?? 0;
    const ownSeat = feast.role_array.findIndex(({ roleId }) => roleId === App.roleData.id);
    if (isNew) this.list.scrollToItem(0);
    // The player sees himself sit down.
    else if (ownSeat >= this.seated) this.list.scrollToItem(ownSeat, true);
    this.showOccasion(feast, kind?.bagPage);
  }

  /** The first free seat invites the player, if he may take it. */
  private drawSeat(index: number, seat: BanquetTableItem): void {
    const guests = this.banquetMsg?.role_array ?? [];
    const guest = guests[index] ?? null;
    const invites = index === guests.length && !this.hasJoined && !this.isMy;
    seat.setData(index, guest, invites);
    if (guest && index >= this.seated) seat.playTransition("sit");
  }

  private showOccasion({ r_obj }: proto.BanquetMessage, page = 0): void {
    const { group_occasion, itemBg, btn_head2, txt_name2, txt_flovt, txt_gdp } = this.parts;
    const look = page === EBanquestType.CELEBRATE && r_obj ? banners[r_obj.objType] : undefined;
    const banner = look?.banner ?? (page === EBanquestType.WINE ? WINE_BANNER : 0);
    const shown = look && r_obj && r_obj.objType !== HOUSE ? faceOf(r_obj) : null;
    const [first = "", second = ""] = (look && r_obj && look.facts(r_obj)) ?? [];
    group_occasion.visible = banner > 0;
    itemBg.url = banner ? bannerUrl(banner) : "";
    btn_head2.url = shown?.head ?? "";
    txt_name2.text = shown?.name ?? "";
    txt_flovt.text = first;
    txt_gdp.text = second;
  }

  // --- taking a seat ---

  /** While the record of another feast is still on its way, there is nothing to join. */
  private join(): void {
    const { banquetMsg: feast, banquet_id } = this;
    if (!feast || feast.banquet_id !== banquet_id || this.hasJoined || this.isMy) return;
    const { selectQuick, selectIndex } = BanquetUtils.Model;
    if (!BanquetUtils.getFuYanCost(feast.baseId).length) BanquetReq.reqCSJoinBanquet(banquet_id);
    else if (selectQuick === NO)
      App.ViewMgr.openPanel("BanquetSelectGiftView", [banquet_id, feast.baseId, GiftFor.joining]);
    else BanquetReq.reqCSJoinBanquet(banquet_id, selectIndex);
  }

  private toggleQuickJoin(): void {
    const { banquetMsg: feast } = this;
    if (!feast || !BanquetUtils.getFuYanCost(feast.baseId).length) this.showQuickJoin();
    else if (this.parts.btn_quickJoin.selected)
      App.ViewMgr.openPanel("BanquetSelectGiftView", [feast.banquet_id, feast.baseId, GiftFor.quickJoin]);
    else BanquetReq.reqCSSaveQuickJoinInBanquet(0);
  }

  private showQuickJoin(): void {
    this.parts.btn_quickJoin.selected = BanquetUtils.Model.selectQuick === YES;
  }

  // --- from feast to feast ---

  private step(by: 1 | -1): void {
    const now = App.TimerMgr.serverUnixtime;
    const feasts = BanquetUtils.getAllBanquetList().filter((feast) => BanquetUtils.endOf(feast) > now);
    if (!feasts.length) return;
    const at = feasts.findIndex(({ banquet_id }) => banquet_id === this.banquet_id);
    const next = at < 0 && by < 0 ? feasts.length - 1 : (at + by + feasts.length) % feasts.length;
    this.banquet_id = feasts[next]?.banquet_id ?? "";
    this.askServer();
  }
}
