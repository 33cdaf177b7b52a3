import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { pairIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CMansion } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { Button } from "../../platform/kit/Button";
import type { ScrollView } from "../../platform/kit/list/ScrollView";
import type { Picture } from "../../platform/kit/Picture";
import { EsystemCondition } from "../../ui/open/EsystemCondition";
import { FloorsOf, shipPostion, yiruzhuTagPostion } from "./MoveHouseConst";
import { MoveHouseUtils } from "./MoveHouseUtils";

type District = ScrollView<Screens["MoveHouse/Scene_MoveHouse"]>;

interface House {
  readonly row: Readonly<CMansion>;
  readonly button: Button<Screens["MoveHouse/Scene_MoveHouse.build_0"]>;
  readonly flag: Picture | null;
}

const SHIP = "ui024";
const SHIP_SCALE = 1.7;

/** The harbour with all its houses, and the player's ship at the house where the player lives. */
export class MoveHouseScene {
  private readonly houses: readonly House[];

  constructor(private readonly district: District) {
    this.houses = rowsOf(CMansion).flatMap((row, index) => {
      const button = district.getChild<House["button"]>(`build_${index}`);
      if (!button) return [];
      button.title = row.house_name;
      button.on("tap", () => this.enter(row), this);
      return { row, button, flag: district.getChild<Picture>(`imgFlag${row.id}`) };
    });
    const ship = district.parts.shipEff.addChild(new Effect());
    ship.scaleX = ship.scaleY = SHIP_SCALE;
    ship.loadEffect(SHIP);
  }

  open(): void {
    this.district.parts.loader_bg.url = PathConfig.getBigBGUrl("moveNewBG", PathConfig.RES_SUFFIX_JPG);
    this.place();
  }

  /** Marks the player's house, and scrolls to it. */
  place(): void {
    const { scrollPane, parts } = this.district;
    const own = MoveHouseUtils.getMyHouseId();
    const [swords, ship] = [yiruzhuTagPostion[own], shipPostion[own]];
    if (swords) parts.challengeEff.setXY(...swords);
    if (ship) parts.shipEff.setXY(...ship);
    parts.challengeEff.visible = !!swords;
    parts.shipEff.visible = !!ship;
    scrollPane.scrollToTop();
    for (const { row, button, flag } of this.houses) {
      if (flag) flag.visible = own > row.id;
      button.pages.whose.selectedPage = row.id === own ? "mine" : "other";
      if (row.id === own) scrollPane.scrollTo(0, button.y + (button.height - scrollPane.viewHeight) / 2);
    }
  }

  showBadges(isOn: (house: number) => boolean): void {
    for (const { row, button } of this.houses) EuiUtils.showRedPoint(button, isOn(row.id));
  }

  private enter(house: Readonly<CMansion>): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const [kind, level] = pairIn(house.condition);
    if (kind !== EsystemCondition.CONDITION_1) return;
    if (App.roleData.lvl >= level) App.ViewMgr.openPanel("MoveHouseList", [FloorsOf.house, house]);
    else App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_417007));
  }
}
