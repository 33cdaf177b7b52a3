import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { escapeMarkup } from "../../platform/text/markup";
import { PetVo } from "../pets/PetVo";
import { MainConst } from "./MainConst";
import { MainSpeedDetailData } from "./MainSpeedDetailData";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    SYNC_VISIT_DATA: proto.SCVisiting;
    SYNC_VISIT_DIANZAN_UPDATE: VisitAct;
    SYNC_VISIT_LIST: proto.SCVisitedPeople;
    SYNC_MY_VISIT_PLUS: number;
    /** The pet of another player's hero. */
    SYNC_HERO_PET_DATA: PetVo | null;
    SYNC_SCRELATIONCONFIDANT: readonly proto.ConfidantSimpleStruct[];
  }
}

/** The answer to a like or a mischief, and whose estate it was for: the server doesn't tell that. */
export type VisitAct = proto.SCThumbUpOrMischief & { hostId: string };

/**
 * Messages about the sources of the income, about visits, and about the pet and confidants of another player's hero.
 */
export class MainCtrl extends BaseController {
  override readonly messages: Messages = {
    SCMonSpeedDetail: {
      done: (detail) => Object.assign(MainSpeedDetailData, detail),
      tells: "SYNC_SPEED_DETAIL",
    },

    SCVisiting: (estate) => this.sendNotification("SYNC_VISIT_DATA", estate),
    SCThumbUpOrMischief: (result, { theRoleId: hostId = "" }) =>
      this.sendNotification("SYNC_VISIT_DIANZAN_UPDATE", Object.assign(result, { hostId })),
    SCVisitedPeople: (visitors) => this.sendNotification("SYNC_VISIT_LIST", visitors),
    SCVisitPlus: ({ plus }) => this.sendNotification("SYNC_MY_VISIT_PLUS", plus),
    SCThumbUpOrMischiefMessage: ({ operationType, simpleRoleData }) => {
      if (simpleRoleData) tellOfVisit(operationType, simpleRoleData.name);
      send("CSVisitPlus", {});
    },

    SCRareAnimalObj: {
      done: ({ rareAnimal }) =>
        this.sendNotification("SYNC_HERO_PET_DATA", rareAnimal ? new PetVo(rareAnimal) : null),
      refused: () => this.sendNotification("SYNC_HERO_PET_DATA", null),
    },
    SCRelationConfidant: ({ objList }) => this.sendNotification("SYNC_SCRELATIONCONFIDANT", objList),
  };
}

const { cId_10022: DISTURBED, cId_10023: INCOME, cId_10025: PRAISED } = CTextId;

function tellOfVisit(operation: number, visitor: string): void {
  const isLike = operation === MainConst.VISIT_TYPE1;
  const name = HtmlUtil.createColor2(escapeMarkup(visitor), ColorUtil.C_40AD66_STR);
  const gain = isLike
    ? HtmlUtil.createColor2(" +1%", ColorUtil.C_40AD66_STR)
    : HtmlUtil.createColor2(" -1%", ColorUtil.C_dd6b31_STR);
  App.TipsMgr.showVisitPlus(
    App.LangMgr.format(isLike ? PRAISED : DISTURBED, [name]),
    App.LangMgr.format(INCOME, [gain]),
    true,
  );
}
