/** What the native shell brings to its pages; a page works on without whatever is missing. */
declare global {
  var scriptBridge:
    | {
        /**
         * Gets "webCallNativeSyn" and, as JSON, what is wanted: its `method` is "refreshWebView" or "closeWebView", and
         * "getSDKInfo" or "realNameAuthComplete" from forms of the shell's own. With `reply` it returns at once, else
         * with the shell's answer.
         */
        call(method: string, request: string, reply?: (answer: string) => void): string;
      }
    | undefined;
  var startDebugConsole: (() => void) | undefined;

  /** From the shell's script "config". */
  var reportClick: ((event: string) => void) | undefined;
  /** Times in seconds. */
  var reportPage: ((page: string, start: number, end: number) => void) | undefined;

  /** The bridge of the Android shell. */
  var JsToAndroidUtil:
    | {
        jsSuccessCallBack(text: string): void;
        jsLoadingSuccessCallBack(text: string): void;
        jsFailureCallBack(text: string): void;
      }
    | undefined;
  /** The script of the captcha service. */
  var MarvoCaptcha:
    | (new (
        appId: string,
        verified: (result: CaptchaResult | null) => void,
        options: { sdkOpts: { width: number; height: number }; ready: (result: CaptchaReady) => void },
      ) => { show(): void })
    | undefined;
}

export interface CaptchaResult {
  appid: string;
}

export interface CaptchaReady {
  sdkView?: { width: number | string; height: number | string };
}
