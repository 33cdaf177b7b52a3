import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import type { Loader } from "../../platform/kit/Loader";

/** The head of a player in lists; a tap can tell who that is. */
export class PersonHeadItem extends BaseItemView.of("UILibNew/HeadItem") {
  canClickHead = false;
  headInfo: proto.SimpleRoleData | null = null;
  offsetX = 0;
  offsetY = 0;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  /** Shows a head. With `role`, it gets the frame that the player wears. */
  setItemData(iconUrl: string, name: string, role: proto.SimpleRoleData | null = null, quality = -1): void {
    this.icon = iconUrl;
    this.setTitle(name);
    this.setControl(0);
    const frame = this.getChild<Loader>("loader_kuang");
    if (frame) frame.url = "";
    if (role) this.setHeadBox(role.headBox);
    const ground = this.getChild<Loader>("loader_quality");
    if (!ground) return;
    ground.visible = quality !== -1;
    ground.url = quality === -1 ? "" : PathConfig.getHeadBgByQuatily(quality + 1);
  }

  /** 0 keeps the frame. */
  setHeadBox(boxId: number): void {
    const frame = this.getChild<Loader>("loader_kuang");
    if (frame && boxId) frame.url = RoleUtils.getHeadUrl(boxId) ?? "";
  }

  setTitle(text: string): void {
    this.title = text;
  }

  setIconGray(flag: boolean): void {
    if (this.iconLoader) this.iconLoader.grayed = flag;
  }

  isShowName(flag: boolean): void {
    this.parts.group_name.visible = flag;
  }

  /** 1 is the look without a player. */
  setControl(index = 0): void {
    this.pages.c_has.selectedIndex = index;
  }

  cleanIcon(): void {
    this.icon = "";
    this.setTitle("");
    this.setControl(1);
  }

  /** From now on, a tap opens the card of this player beside the head. Without a player, it does nothing. */
  setClickHeadInfo(role: proto.SimpleRoleData | null, offsetX = 0, offsetY = 0): void {
    this.canClickHead = !!role;
    this.headInfo = role;
    this.offsetX = offsetX;
    this.offsetY = offsetY;
  }

  getHeadInfo(): proto.SimpleRoleData | null {
    return this.headInfo;
  }

  private onTap(): void {
    if (!this.canClickHead || !this.headInfo) return;
    App.RoleHeadInfo.openRoleHead(this.headInfo, this.toStage(this.offsetX, this.offsetY), false, this);
  }
}
