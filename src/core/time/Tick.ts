import { Log } from "../Log";

/** A call that waits for its frame, and the handle to cancel it with. */
export class Tick {
  constructor(
    readonly endFrame: number,
    private readonly callBack: (param: never) => void,
    private readonly thisObj: object,
    private readonly params: unknown,
  ) {}

  call(): void {
    const { callBack, thisObj } = this;
    if (callBack.length > 1) {
      Log.error(
        `tick的回調參數只能為0個或者一個，當前為：${callBack.length}類：${thisObj.constructor.name}函數：${callBack}`,
      );
      return;
    }
    try {
      if (callBack.length) callBack.call(thisObj, this.params as never);
      else (callBack as () => void).call(thisObj);
    } catch (error) {
      Log.failure(error, `TickCallBack:${error instanceof Error ? error.stack : error}`);
    }
  }
}
