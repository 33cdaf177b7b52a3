/** The bridge to one operator: what the client needs from the operator's shell and services. */
export abstract class SDKMgr {
  abstract regFunc(): void;
  abstract showUseCenter(): void;
  abstract onChangeAccount(): void;
  abstract reqNoticeInfo(): void;
  abstract reqAreaTypeList(): void;
  abstract reqMyAreaList(): void;
  abstract reqAllAreaList(type: number): void;
  abstract reqAreaServiceConfirm(): void;
  abstract reqOrderPay(goodsId: number, extra: string | number): void;
  abstract sendErrorLog(info: string, type: number): void;
  abstract customizeReport(event: string, values: Readonly<Record<string, unknown>>): void;
}
