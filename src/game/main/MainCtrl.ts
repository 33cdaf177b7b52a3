import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { type Handlers, handleBy } from "../../net/handlers";
import type { proto } from "../../net/proto";
import { escapeMarkup } from "../../platform/text/markup";
import { MainConst } from "./MainConst";
import { MainSpeedDetailData } from "./MainSpeedDetailData";

const SUCCESS = 1;

const handlers: Handlers<MainCtrl> = {
  SCMonSpeedDetail(ctrl, detail) {
    Object.assign(MainSpeedDetailData, detail);
    ctrl.sendNotification(AppConst.SYNC_SPEED_DETAIL);
  },

  SCVisiting(ctrl, estate) {
    ctrl.sendNotification(AppConst.SYNC_VISIT_DATA, estate);
  },

  SCThumbUpOrMischief(ctrl, result) {
    if (result.resultCode === SUCCESS) ctrl.sendNotification(AppConst.SYNC_VISIT_DIANZAN_UPDATE, result);
  },

  SCVisitedPeople(ctrl, visitors) {
    ctrl.sendNotification(AppConst.SYNC_VISIT_LIST, visitors);
  },

  SCVisitPlus(ctrl, { plus }) {
    ctrl.sendNotification(AppConst.SYNC_MY_VISIT_PLUS, plus);
  },

  SCRareAnimalObj(ctrl, { resultCode, rareAnimal }) {
    const pet = resultCode === SUCCESS && rareAnimal ? petOf(rareAnimal) : null;
    ctrl.sendNotification(AppConst.SYNC_HERO_PET_DATA, pet);
  },

  SCRelationConfidant(ctrl, { objList }) {
    ctrl.sendNotification(AppConst.SYNC_SCRELATIONCONFIDANT, objList);
  },

  SCThumbUpOrMischiefMessage(_, { operationType, simpleRoleData }) {
    if (simpleRoleData) tellOfVisit(operationType, simpleRoleData.name);
  },
};

/** The server's side of the income's sources, of visits, and of two looks into another player's heroes. */
export class MainCtrl extends BaseController {
  protected regNotification(): void {}

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }
}

function petOf(record: proto.RareAnimal): unknown {
  const pets = App.ControllerMgr.getCtr(CtrlConst.PetCtrl as CtrlConst)?.model as
    | { createPetVo(record: proto.RareAnimal): unknown }
    | undefined;
  return pets?.createPetVo(record) ?? null;
}

const { cId_10022, cId_10023, cId_10025 } = CTextId;

function tellOfVisit(operation: number, visitor: string): void {
  const isLike = operation === MainConst.VISIT_TYPE1;
  const name = HtmlUtil.createColor2(escapeMarkup(visitor), ColorUtil.C_40AD66_STR);
  const gain = isLike
    ? HtmlUtil.createColor2(" +1%", ColorUtil.C_40AD66_STR)
    : HtmlUtil.createColor2(" -1%", ColorUtil.C_dd6b31_STR);
  App.TipsMgr.showVisitPlus(
    App.LangMgr.format(isLike ? cId_10025 : cId_10022, [name]),
    App.LangMgr.format(cId_10023, [gain]),
    true,
  );
}
