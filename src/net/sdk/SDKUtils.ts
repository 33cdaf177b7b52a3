import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { KELUSdkMgr } from "./KELUSdkMgr";
import { OperatorType } from "./OperatorType";
import type { SDKMgr } from "./SDKMgr";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Whether the account service has confirmed the chosen server. */
    UPDATE_LOGIN_DATA_STATUS: boolean;
  }
}

/** What features need from the operator. Without a bridge to one, these calls do nothing. */
export class SDKUtils {
  private static bridge: SDKMgr | undefined;

  static get getSdkMgr(): SDKMgr | undefined {
    if (App.operator === OperatorType.KELU) SDKUtils.bridge ??= KELUSdkMgr.instance;
    return SDKUtils.bridge;
  }

  /** Runs once the shell has named the operator, which may be after the login screen has opened. */
  static regFunc(): void {
    SDKUtils.getSdkMgr?.regFunc();
    NotificationMgr.sendNotification("UPDATE_LOGIN_SERVER");
  }

  static showUseCenter(): void {
    SDKUtils.getSdkMgr?.showUseCenter();
  }

  static onChangeAccount(): void {
    SDKUtils.getSdkMgr?.onChangeAccount();
  }

  static reqNoticeInfo(): void {
    SDKUtils.getSdkMgr?.reqNoticeInfo();
  }

  static reqAreaTypeList(): void {
    SDKUtils.getSdkMgr?.reqAreaTypeList();
  }

  static reqMyAreaList(): void {
    SDKUtils.getSdkMgr?.reqMyAreaList();
  }

  static reqAllAreaList(type: number): void {
    SDKUtils.getSdkMgr?.reqAllAreaList(type);
  }

  static reqAreaServiceConfirm(): void {
    SDKUtils.getSdkMgr?.reqAreaServiceConfirm();
  }

  /** Orders goods and lets the shell take the payment. The game server grants them. */
  static reqPay(goodsId: number, extra: string | number = ""): void {
    SDKUtils.getSdkMgr?.reqOrderPay(goodsId, extra);
  }

  static sendErrorLog(info: string, type = 1): void {
    SDKUtils.getSdkMgr?.sendErrorLog(info, type);
  }

  static customizeReport(event: string, values: Readonly<Record<string, unknown>>): void {
    SDKUtils.getSdkMgr?.customizeReport(event, values);
  }
}
