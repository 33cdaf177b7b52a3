import { EuiUtils } from "../../core/eui/EuiUtils";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { TravelConts } from "./TravelConts";

interface Companion {
  readonly id: number;
  readonly name: string;
  readonly head: string;
  readonly value: number;
}

/** Who can come along: heroes with their power, or confidants with their influence. */
const companions: Record<number, { title: string; list(): Companion[] }> = {
  [TravelConts.SELECT_TYPE_1]: {
    title: CN.BAG_TYPE1,
    list: () =>
      ServantUtil.ActServantList().map(({ ID, Config, makeMoney }) => ({
        ...{ id: ID, name: Config?.guestName ?? "", head: Config?.head ?? "", value: makeMoney },
      })),
  },
  [TravelConts.SELECT_TYPE_2]: {
    title: CN.BAG_TYPE2,
    list: () =>
      BosomUtils.getActBosomAry().map(({ ID, Config, fovar }) => ({
        ...{ id: ID, name: Config?.beautyName ?? "", head: Config?.head ?? "", value: fovar },
      })),
  },
};

export class HeroItem extends BaseItemView.of("Travel/heroSelectItem") {
  private companion: Companion;

  override addEvent(): void {
    this.onTaps({ btn_use: () => NotificationMgr.sendNotification("TRAVEL_SELECTID", this.companion.id) });
  }

  setData(companion: Companion, kind: number): void {
    this.companion = companion;
    const { btn_head, txt_name, txt_value } = this.parts;
    this.pages.kind.selectedPage = kind === TravelConts.SELECT_TYPE_1 ? "hero" : "confidant";
    btn_head.setItemData(PathConfig.getHeadIcon(companion.head), "");
    btn_head.isShowName(false);
    txt_name.text = companion.name;
    txt_value.text = EuiUtils.overLength(companion.value);
  }
}

/** Here the player has to choose who comes along. */
export class TraveHeroSelectView extends BaseView.of("Travel/TravelHeroSelectView") {
  static override sample = () => [TravelConts.SELECT_TYPE_1];

  override extraParams: [kind: number];

  override initSkin(): void {
    this.outTouchAndClose = false;
  }

  override addEvent(): void {
    // The close button shows only when there is nobody to choose.
    this.onTaps({ btn_close: () => this.sendNotification("TRAVEL_SHOW") });
    this.onNotices({ TRAVEL_SELECTID: this.hide, TRAVEL_SHOW: this.hide });
  }

  override initData(): void {
    const [kind] = this.extraParams;
    const { title, list } = companions[kind] ?? { title: "", list: () => [] };
    const people = list().sort((a, b) => b.value - a.value);
    this.setTitleStr(title);
    this.parts.list.show(people, (item, companion) => item.setData(companion, kind));
    this.pages.state.selectedPage = people.length ? "list" : "nobody";
  }
}
