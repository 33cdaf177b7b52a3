import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import { PrisonConsts } from "./PrisonConsts";
import { ransomEnd } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { showHead } from "./showCaptive";

const { HOSTAGE_PENDING, HOSTAGESTATUS1, HOSTAGESTATUS2, HOSTAGESTATUS3, RANSOMSTATE_1, RANSOMSTATE_2 } =
  PrisonConsts;

/** A captive for whom the player wants a ransom. */
export class PrisonHostageItem extends BaseItemView.of("Prison/hostageItem") {
  private hostage: proto.PowStruct;

  override initSkin(): void {
    this.parts.loader_price.url = PathConfig.getItemIconUrl(CItem.take(PrisonConsts.itemId)?.Icon ?? 0);
  }

  override addEvent(): void {
    this.onTaps({ btn_get: () => PrisonReq.reqCSreceiveRansom([this.hostage.prisonerOfWarId]) });
  }

  setData(hostage: proto.PowStruct): void {
    this.hostage = hostage;
    const { parts } = this;
    const { hostageState, ransomState, hostageTime } = hostage;
    const isLost = hostageState === HOSTAGESTATUS1 || hostageState === HOSTAGESTATUS2;
    showHead(parts.btn_head, hostage);
    parts.txt_owner.text = `原主人：${hostage.originalOwnerName}`;
    parts.txt_price.text = `${hostage.ransomPrice}`;
    parts.img_free.visible = hostageState === HOSTAGESTATUS3;
    parts.img_lost.visible = isLost;
    parts.img_had.visible = ransomState === RANSOMSTATE_2;
    parts.btn_get.visible = !isLost && ransomState !== RANSOMSTATE_2;
    parts.btn_get.enabled = ransomState === RANSOMSTATE_1;
    parts.group_time.visible = hostageState === HOSTAGE_PENDING;
    stopCountDown(parts.txt_time);
    parts.txt_time.text = "";
    if (hostageState === HOSTAGE_PENDING && hostageTime > 0)
      countDown(parts.txt_time, ransomEnd(hostageTime), {
        over: () => this.sendNotification("PRISON_HOSTAGE_UPDATE"),
      });
  }
}
