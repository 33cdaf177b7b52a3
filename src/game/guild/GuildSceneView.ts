import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { Passers, type Walk } from "../main/Passers";
import { hangGuildBadge } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

/** Steps to scroll from the left edge to the middle of the yard. */
const STEPS = 21;
/** The guild's shop among the exchange shops. */
const SHOP_GUILD = 5;
/** Where the lowest boards of the yard end, and how much of the screen has to lie below them. */
const [BOARDS_END, BELOW] = [1196, 280];

/** The panels that the houses lead to. */
const houses = {
  btn_yishiting: ["GuildYishitingView"],
  btn_fuye: ["GuildJobView"],
  btn_shcy: ["GuildMemberView"],
  btn_shop: ["ShopExchagenView", [SHOP_GUILD]],
} as const satisfies Record<string, readonly [PanelName, unknown[]?]>;

/** Members in the yard; their ways are in pixels of the painting. */
const members: readonly Walk[] = [
  {
    look: "vendor",
    way: [
      [566, 1108],
      [620, 1024],
    ],
  },
  { look: "lady", way: [[800, 1026]] },
  { look: "scholar", way: [[842, 1046]] },
  {
    look: "porter",
    way: [
      [556, 962],
      [650, 996],
    ],
  },
  {
    look: "matron",
    way: [
      [866, 962],
      [760, 996],
    ],
  },
  { look: "elder", way: [[716, 1004]] },
];

/** The yard itself, wider than the screen. */
export class GuildSceneView extends BaseSimpleView.of("Guild/GuildSceneView") {
  private readonly passers = new Passers();

  private get yard() {
    return this.parts.pane.parts.comp_yard;
  }

  override initSkin(): void {
    const { btn_yishiting, btn_gonggao, btn_fuye } = this.yard.parts;
    hangGuildBadge(btn_yishiting, GuildConst.REDMODUEL_1);
    hangGuildBadge(btn_gonggao, GuildConst.REDMODUEL_3);
    hangGuildBadge(btn_fuye, GuildConst.REDMODUEL_5);
  }

  override addEvent(): void {
    const { parts } = this.yard;
    for (const [name, [panel, params]] of Object.entries(houses)) {
      const open = () => App.ViewMgr.openPanel(panel, params);
      EventMgr.addClick(parts[name as keyof typeof houses], open, this);
    }
    EventMgr.addClick(parts.btn_gonggao, this.readNotices, this);
    for (const button of [parts.btn_shangmao, parts.btn_yabiao]) EventMgr.addClick(button, this.refuse, this);
  }

  override initData(): void {
    this.passers.start(this.yard.parts.comp_people, members);
    const { scrollPane } = this.parts.pane;
    scrollPane.scrollToTop();
    scrollPane.scrollBySteps(STEPS, 0, true);
  }

  override onDispose(): void {
    this.passers.stop();
  }

  /** The middle of the painting shows, but on low screens the boards keep clear of the buttons. */
  fit(): void {
    const { yard, height } = this;
    yard.y = Math.min((height - yard.height) / 2, height - BELOW - BOARDS_END);
  }

  private readNotices(): void {
    RedPointUtil.removeReqPoint(EsystemType.Guild, GuildConst.REDMODUEL_3);
    App.ViewMgr.openPanel("GuildLogView");
  }

  private refuse(): void {
    App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_417007));
  }
}
