import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { CBanquet } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { BanquetConst, EBanquestType } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

const MUSIC = "bgm-shengyan";

const { WINE, MYSERVICE, CROSSSERVIE } = EBanquestType;
const { TYPE1: LORD, TYPE2: SERVER, TYPE3: ALL_SERVERS } = BanquetConst;

/** For each page of the player's feasts: the panel that tells of it, and the ending of its fields' names. */
const panels = [
  [WINE, "myBanquet", ""],
  [MYSERVICE, "myserviceBanquet", "_myser"],
  [CROSSSERVIE, "mycrossBanquet", "_mycro"],
] as const;

type Facts = Readonly<Record<"name" | "guests" | "time", TextField>>;

/** The hall of feasts: from here the player hosts his own and goes to others. */
export class BanquetMainView extends BaseView.of("Banquet/BanquetMainView") {
  static override readonly FuncId = EsystemType.Feast;

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    this.parts.btn_myservice.visible = this.parts.btn_kuafu.visible = false;
    hangBadge(this.parts.btn_myself, EsystemType.Feast);
  }

  override addEvent(): void {
    this.onTaps({
      btn_shop: () => App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_HOTEL]),
      btn_record: () => App.ViewMgr.openPanel("BanquetRecordView"),
      btn_fuyan: () => App.ViewMgr.openPanel("BanquetJoinView"),
      btn_myself: () => this.host(WINE, LORD),
      btn_myservice: () => this.host(MYSERVICE, SERVER),
      btn_kuafu: () => this.host(CROSSSERVIE, ALL_SERVERS),
    });
    this.drawnOn("UPDATE_BANQUET_DATA", "UPDATE_BANQUET_QUERY");
  }

  override initData(): void {
    this.setBg(PathConfig.getBigBGUrl("S_DBJ_ditu", PathConfig.RES_SUFFIX_JPG));
    App.SoundMgr.playBg(MUSIC, this.clsName);
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetModuleData();
  }

  /** Leads to the feast that is going on, else to the choice of a new one. The last feast's result shows above. */
  private host(page: EBanquestType, windowKind: number): void {
    const running = BanquetUtils.getMyOpenBanquet(page);
    if (running) BanquetUtils.enter(running.banquet_id);
    else App.ViewMgr.openPanel("BanquetCreateView", [windowKind]);
    if (BanquetUtils.getEndBanquetInfo(page)) App.ViewMgr.bringPanel("BanquetEndView", [page]);
  }

  draw(): void {
    const { parts } = this;
    for (const [page, panel, suffix] of panels)
      this.showFeast(page, parts[panel], {
        name: parts[`txt_name${suffix}`],
        guests: parts[`txt_person${suffix}`],
        time: parts[`txt_cd${suffix}`],
      });
  }

  private showFeast(page: EBanquestType, panel: KitPart, { name, guests, time }: Facts): void {
    const feast = BanquetUtils.getMyOpenBanquet(page);
    const kind = CBanquet.take(feast?.baseId ?? 0);
    const end = feast ? BanquetUtils.endOf(feast) : 0;
    panel.visible = !!kind && end > App.TimerMgr.serverUnixtime;
    stopCountDown(time);
    if (!panel.visible || !feast || !kind) return;
    name.text = kind.keyId;
    guests.text = `${feast.role_array.length}/${kind.limit}`;
    const over = () => {
      panel.visible = false;
    };
    countDown(time, end, { over });
  }
}
