import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";
import { PeopleChooser } from "../../ui/choose/PeopleChooser";
import { EsystemType } from "../../ui/open/EsystemType";
import { ServantUtil } from "../servant/ServantUtil";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import { fightsLeft, MOST_FIGHTS, warHeroes } from "./warHeroes";

const PLACES = 6;
const NOBODY_CHOSEN = 416013;

/** Who goes to war, the first one in front, and for how many fights it counts. */
export class BusinessWarAppoint extends BaseView.of("BusinessWar/BusinessWarAppoint") {
  private chooser: PeopleChooser;
  private useTimes = 1;

  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
    const { list_type, list, list2 } = this.parts;
    this.chooser = new PeopleChooser({
      ...{ jobs: list_type, people: list, seats: list2, places: PLACES, candidates: warHeroes },
      onChange: () => this.showSum(),
    });
  }

  override addEvent(): void {
    this.onTaps({
      btn_times: this.onTimes,
      btn_clear: () => this.chooser.choose([]),
      btn_fight: this.goOut,
    });
    this.onNotices({ UPDATE_SCCOMBATTLEGUESTSTATE: () => this.chooser.refresh() });
  }

  override initData(): void {
    this.parts.btn_times.selected = false;
    this.chooser.begin();
  }

  /** Somebody may have rested enough meanwhile. */
  override askServer(): void {
    BusinessUtil.Ctrl.CS_ComBattle(BusinessWarBattleType.type1);
  }

  private showSum(): void {
    const { txt_power, btn_times, btn_clear } = this.parts;
    const { chosen } = this.chooser;
    const power = chosen.reduce((sum, id) => sum + ServantUtil.getSetvantInfo(id).makeMoney, 0);
    txt_power.text = `陣容總戰力：${EuiUtils.overLength(power)}`;
    const most = Math.min(MOST_FIGHTS, ...chosen.map(fightsLeft));
    this.useTimes = btn_times.selected ? most : 1;
    btn_times.title = `使用次數×${btn_times.selected ? most : MOST_FIGHTS}`;
    btn_clear.visible = chosen.length > 0;
  }

  private onTimes(): void {
    const { btn_times } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUSINESSWAR_FIGHT3, true).val) btn_times.selected = false;
    this.showSum();
  }

  private goOut(): void {
    const { chosen } = this.chooser;
    if (!chosen.length) {
      App.TipsMgr.ErrorInfo(App.LangMgr.format(NOBODY_CHOSEN));
      return;
    }
    const batleGuestData = chosen.map((guestId, pos) => ({ guestId, pos }));
    App.NetManager.sendOnce(NetMsg.CSComMatch, { batleGuestData, useTimes: this.useTimes });
    // Until the server tells how they are after the fight.
    BusinessWarData.menKeData = null;
    this.hide();
  }
}
