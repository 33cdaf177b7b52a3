import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CBanquet } from "../../data/tables";
import { proto } from "../../net/proto";
import { BanquetConst } from "./BanquetConst";
import { faceOf } from "./occasions";

/** Shown in place of a name that the tables lack. */
const unknown: Readonly<Record<number, string>> = {
  [BanquetConst.TYPE_2]: "英雄配置错误",
  [BanquetConst.TYPE_3]: "贵族配置错误",
};

/** The player got an invitation to host a feast. */
export class BanquetGetNewView extends BasePopupCDView.of("Banquet/BanquetGetNewView") {
  static override sample = (): unknown[] => [
    {
      banquet_obj: Object.assign(new proto.BanquetObj(), { baseId: 6, objType: BanquetConst.TYPE_4, id: 12 }),
    },
  ];

  override exclusion = ViewExclusionEnum.banquet_get_newView;
  override extraParams: [granted: proto.SCCreateBanquetObj];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const { banquet_obj } = this.extraParams[0];
    const { txt_name, txt_desc, txt_playName } = this.parts;
    const kind = CBanquet.take(banquet_obj?.baseId ?? 0)?.keyId ?? "";
    txt_name.text = kind;
    txt_desc.text = `恭喜獲得${kind}邀請函`;
    txt_playName.text = (banquet_obj && (faceOf(banquet_obj).name || unknown[banquet_obj.objType])) ?? "";
  }
}
