import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { playerLook } from "../figures/looks";
import { PersonFigure } from "../figures/PersonFigure";
import { openGuildCard } from "./openGuildCard";
import { faceOf } from "./showPlayer";

const FIGURE_SCALE = 0.36;

interface Details {
  /** The address of a picture for what the board is about. */
  readonly sign?: string;
  /** The guild that the player stands for; a tap opens its card. */
  readonly guild?: proto.Gang | null;
  /** Whether the figure stands like a statue: only the first of three moves. */
  readonly isStill?: boolean;
}

/** One of the first three on a board. A tap opens the card of the player or the guild. */
export class TopPlaceItem extends BaseItemView.of("UILibNew/topPlace1") {
  private player: proto.SimpleRoleData | null;
  private guild: proto.Gang | null;
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_figure, FIGURE_SCALE);
    this.on("tap", this.onTap, this);
  }

  /** Shows who has this place. Without a player, the plinth is empty. */
  setPlayer(player: proto.SimpleRoleData | null | undefined, value: string, details: Details = {}): void {
    const { sign = "", guild = null, isStill = false } = details;
    const { group_title, txt_title, titleCom, comp_plate, loader_flag } = this.parts;
    const { txt_name, group_vip, txt_vip, txt_value, loader_r_type } = comp_plate.parts;
    this.player = player ?? null;
    this.guild = guild;
    this.figure.onCome = () => isStill && this.figure.avatar?.stopAll();
    this.figure.show(player ? playerLook(player) : null);
    const face = player && faceOf(player);
    const title = player && !guild ? RoleUtils.getTitleData(player) : null;
    titleCom.visible = !!title?.effTitle;
    titleCom.setTitleByData(title);
    txt_title.text = guild?.gName ?? title?.title ?? "";
    group_title.visible = txt_title.text !== "" && !titleCom.visible;
    loader_flag.url = guild ? PathConfig.getGuildFlagIcon(guild.headId) : "";
    txt_name.text = face?.name ?? "虛位以待";
    txt_value.text = player ? value : "";
    loader_r_type.url = player ? sign : "";
    loader_r_type.x = txt_value.x + (txt_value.width - txt_value.textWidth) / 2 - loader_r_type.width;
    txt_vip.text = `vip${face?.vip}`;
    group_vip.visible = !!face?.vip;
  }

  private onTap(): void {
    if (this.guild) openGuildCard(this.guild);
    else if (this.player) App.RoleHeadInfo.openRoleHead(this.player, this.toStage(), false, this);
  }
}
