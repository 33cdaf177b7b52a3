import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { ItemClick } from "../../platform/kit/list/List";
import { restForOthers } from "../../ui/targets/showTarget";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import type { GuildVo } from "./GuildVo";
import { GuildConst } from "./guildConsts";
import { fitHouse } from "./guildHouse";

/** All guilds, for players who look for one and for members. */
export class GuildApplyListView extends BaseView.of("Guild/GuildApplyListView") {
  override extraParams: [mode?: number];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.banners.forEach((banner, i) => {
      banner.on("tap", () => this.openCard(GuildUtils.getGuildList()[i]), this);
    });
  }

  override addEvent(): void {
    this.onTaps({ list: this.onRow, btn_search: this.search });
    this.drawnOn("UPDATE_GUILD_LIST");
  }

  override initData(): void {
    this.pages.c2.selectedIndex = this.mode;
    this.parts.txt_input.text = "";
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    GuildReq.reqGuildList();
  }

  override onResize(): void {
    super.onResize();
    fitHouse(this.parts.frame.parts.comp_scene);
  }

  private get mode(): number {
    return this.extraParams[0] ?? GuildConst.TYPE_1;
  }

  private get banners() {
    const { comp_banner1, comp_banner2, comp_banner3 } = this.parts.frame.parts.comp_scene.parts;
    return [comp_banner1, comp_banner2, comp_banner3];
  }

  draw(): void {
    const guilds = GuildUtils.getGuildList();
    this.pages.c1.selectedPage = guilds.length ? "list" : "nobody";
    this.parts.list.show(guilds, (row, guild) => row.setData(guild, this.mode));
    const ids = guilds.map(({ guildId }) => guildId);
    restForOthers(this.parts.list, ids);
    this.banners.forEach((banner, i) => {
      const guild = guilds[i]?.serviceData;
      banner.visible = !!guild;
      banner.icon = guild ? PathConfig.getGuildFlagSkin(guild.headId) : "";
      banner.title = guild?.gName ?? "";
    });
  }

  private onRow({ index }: ItemClick): void {
    this.openCard(GuildUtils.getGuildList()[index]);
  }

  private search(): void {
    const guild = GuildUtils.getGuildById(this.parts.txt_input.text);
    if (guild) this.openCard(guild);
    else App.TipsMgr.ErrorInfo("請配提示公會未找到!");
  }

  private openCard(guild: GuildVo | undefined): void {
    if (guild) App.ViewMgr.openPanel("GuildInfoView", [guild.guildId, guild]);
  }
}
