import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { showJobs } from "../../ui/choose/jobs";
import { SerVantType } from "../heroes/SerVantType";
import type { ServantData } from "../heroes/ServantData";
import { ServantUtil } from "../heroes/ServantUtil";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";

/** Here the player sends a hero to the assembly hall. */
export class GuildAppointView extends BaseView.of("Guild/GuildAppointView") {
  /** The player's hero who sits there now; 0 for none. */
  override extraParams: [heroId?: number];

  private heroes: readonly ServantData[] = [];
  private chosen = 0;
  private job = SerVantType.All;

  override initSkin(): void {
    showJobs(this.parts.list_type, (job) => job !== this.job && this.showJob(job));
  }

  override addEvent(): void {
    this.onTaps({ list: this.choose, btn_appoint: this.appoint });
  }

  override initData(): void {
    this.chosen = this.extraParams[0] ?? 0;
    this.parts.list_type.selectedIndex = SerVantType.All;
    this.showJob(SerVantType.All);
  }

  /** Shows the heroes of a calling; the chosen one comes last. */
  private showJob(job: SerVantType): void {
    this.job = job;
    const isChosen = ({ dgId }: ServantData) => dgId === this.chosen;
    const all = ServantUtil.ActServantList(job);
    this.heroes = [...all.filter((hero) => !isChosen(hero)), ...all.filter(isChosen)];
    const { list } = this.parts;
    list.show(this.heroes, (card, hero) => card.setData(hero));
    list.selectedIndex = this.heroes.findIndex(isChosen);
    list.scrollToItem(0);
  }

  private choose({ index }: ItemClick): void {
    this.chosen = this.heroes[index]?.dgId ?? this.chosen;
  }

  private appoint(): void {
    GuildReq.reqCSReplaceDg(this.chosen);
    this.hide();
  }
}

export class GuildAppointItem extends BaseItemView.of("Guild/AppointItem") {
  setData({ dgId, dgLv, Config }: ServantData): void {
    const { comp_hero, txt_name, txt_plus, txt_level, group_used } = this.parts;
    comp_hero.itemData = dgId;
    txt_name.text = Config?.guestName ?? "";
    txt_plus.text = `+${EuiUtils.percentDesc(ServantUtil.addPerToShop(dgId))}`;
    txt_level.text = `${dgLv}`;
    group_used.visible = dgId === GuildUtils.Model.myGuestInyst;
  }
}
