import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { EsystemType } from "../../ui/open/EsystemType";
import { Passers, type Walk } from "../main/Passers";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

/** Panels that a player without a guild may be looking at when a guild accepts him. */
const seekerPanels = [
  ...(["GuildFlagView", "GuildCreateView", "GuildInfoView"] as const),
  ...(["GuildApplyListView", "GuildNoGuildView"] as const),
];

/** Merchants before the houses of their guilds, in pixels of the painting. */
const merchants: readonly Walk[] = [
  {
    look: "scholar",
    way: [
      [452, 830],
      [330, 900],
    ],
    size: 1.35,
  },
  { look: "vendor", way: [[330, 1040]], size: 1.35 },
  { look: "lady", way: [[424, 1066]], size: 1.35 },
];

/** Where somebody without a guild finds one. */
export class GuildNoGuildView extends BaseView.of("Guild/GuildNoGuildView") {
  static override readonly FuncId = EsystemType.Guild;

  private readonly passers = new Passers();

  private get square() {
    return this.parts.frame.parts.comp_square.parts;
  }

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    const { btn_create, btn_rank, btn_random } = this.square;
    btn_create.on("tap", () => App.ViewMgr.openPanel("GuildCreateView"), this);
    btn_rank.on("tap", () => App.ViewMgr.openPanel("GuildApplyListView", [GuildConst.TYPE_1]), this);
    btn_random.on("tap", () => GuildReq.reqCSJoinInGang(), this);
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_GUILD_INFO: this.onGuild });
  }

  override initData(): void {
    this.parts.txt_help.text = App.LangMgr.format(CTextId.cId_405020);
    this.passers.start(this.square.comp_people, merchants);
  }

  /** An application may have been accepted meanwhile. */
  override askServer(): void {
    GuildReq.reqCSGangMessage();
  }

  override onDispose(): void {
    this.passers.stop();
  }

  /** A player who has been accepted is led to his guild. */
  private onGuild(): void {
    if (!GuildUtils.Model.myGuildId) return;
    for (const panel of seekerPanels) App.ViewMgr.closePanel(panel);
    App.ViewMgr.bringPanel("GuildMainView");
  }
}
