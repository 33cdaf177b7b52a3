import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { CMansion, CMove } from "../../data/tables";
import { proto } from "../../net/proto";
import { bagInitRewardData } from "../../ui/items/cells";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { BattleResultView } from "../battle/BattleResultView";
import { MoveHouseVo } from "./MoveHouseVo";

const percent = (basisPoints: number) => `+${EuiUtils.percentDesc(basisPoints)}`;

/** The player has won a floor and moved there. */
export class MoveHouseSussView extends BattleResultView.of("MoveHouse/MoveHouseSussView") {
  static override sample = (): unknown[] => [
    Object.assign(new proto.SCBuyMansion(), {
      ...{ success: 1, oldBaseId: 9, baseId: 12, overstepNum: 3 },
      reward: [
        { baseId: 1016, count: 90 },
        { baseId: 1002, count: 8 },
      ],
    }),
  ];

  override extraParams: [outcome: proto.SCBuyMansion];

  override addEvents(): void {
    this.onTaps({ btn_close: this.hide, btn_get: this.hide, btn_hub: this.toHarbour });
  }

  override initData(): void {
    const [{ baseId, oldBaseId, overstepNum, reward }] = this.extraParams;
    const { comp_sun, txt_mansionName, txt_floors, txt_old, txt_more, txt_jump, list_reward } = this.parts;
    const [floor, oldFloor] = [CMove.take(baseId), CMove.take(oldBaseId)];
    const house = CMansion.take(floor?.house_id ?? 0);
    const oldAddition = oldFloor?.building_add ?? 0;
    App.SoundMgr.playEffect("win");
    this.pages.c_where.selectedPage = floor?.house_id === oldFloor?.house_id ? "sameHouse" : "newHouse";
    comp_sun.parts.loader_house.url = house ? PathConfig.getHeadIcon(house.painting) : "";
    txt_mansionName.text = new MoveHouseVo(baseId).getMansionName();
    txt_floors.text = `${overstepNum}`;
    txt_old.text = percent(oldAddition);
    txt_more.text = percent((floor?.building_add ?? 0) - oldAddition);
    txt_jump.text = Util.format(CN.JUMP_LV_DESC, [overstepNum]);
    list_reward.visible = reward.length > 0;
    bagInitRewardData(list_reward, reward);
  }

  override onDispose(): void {
    this.sendNotification("CLOSE_SUSSVIEW");
  }

  private toHarbour(): void {
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.FU_NEI);
    App.ViewMgr.openPanel("MoveHouseMain");
  }
}
