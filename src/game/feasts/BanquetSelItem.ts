import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { clockText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { DAY_MS } from "../../platform/time/units";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { BanquetConst, HostBy } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import type { Invitation } from "./BanquetUtils";
import { faceOf } from "./occasions";

const FOR_EVER = 1;
const [LEFT, OVER] = ["剩余時間：", "已過期"];
const { TYPE_1: DESCENDANT, TYPE_2: HERO, TYPE_3: CONFIDANT, TYPE_4: HOUSE } = BanquetConst;

type Look = readonly [page: "hero" | "confidant" | "descendant" | "house", power?: number, more?: number];

/** What an invitation tells. Heroes and confidants may have grown since, so their present strength counts. */
const looks: Readonly<Record<number, (occasion: proto.BanquetObj) => Look>> = {
  [DESCENDANT]: ({ value }) => ["descendant", value],
  [HERO]: ({ id }) => ["hero", ServantUtil.getSetvantInfo(id).talent],
  [CONFIDANT](occasion) {
    const { charm, fovar } = BosomUtils.getBosomInfo(occasion.id) ?? {};
    return ["confidant", charm, fovar];
  },
  [HOUSE]: () => ["house"],
};

/** An invitation to host a feast. */
export class BanquetSelItem extends BaseItemView.of("Banquet/BanquetSelItem") {
  private invitation: proto.BanquetObj;
  private position = 0;

  private get isValid(): boolean {
    const { pass, time } = this.invitation;
    return pass === FOR_EVER || time > App.TimerMgr.serverUnixtime;
  }

  override addEvent(): void {
    this.onTaps({ btn_chakan: this.host });
  }

  setData([invitation, position]: Invitation): void {
    Object.assign(this, { invitation, position });
    const { btn_head, txt_name, txt_power, txt_value, loader_name } = this.parts;
    const { name, head } = faceOf(invitation);
    const [page, power, more] = looks[invitation.objType]?.(invitation) ?? ["house"];
    this.pages.c1.selectedPage = page;
    loader_name.url = PathConfig.getBanquetName(invitation.baseId);
    btn_head.setItemData(head, "");
    btn_head.isShowName(false);
    txt_name.text = name;
    txt_power.text = power === undefined ? "" : EuiUtils.overLength(power);
    txt_value.text = more === undefined ? "" : EuiUtils.overLength(more);
    this.showTime();
  }

  /** Shows how long the invitation is valid; only the last day counts down. */
  private showTime(): void {
    const { txt_time } = this.parts;
    const { pass, time } = this.invitation;
    const days = Math.floor((time - App.TimerMgr.serverUnixtime) / DAY_MS);
    stopCountDown(txt_time);
    if (pass === FOR_EVER) txt_time.text = "無限期";
    else if (days >= 1) txt_time.text = `${LEFT}${days}天以上`;
    else
      countDown(txt_time, time, {
        format: (seconds) => (seconds > 0 ? LEFT + clockText(seconds) : OVER),
      });
  }

  private host(): void {
    if (this.isValid) BanquetReq.reqCSCreateBanquetInConsumeItem(HostBy.invitation, this.position);
  }
}
