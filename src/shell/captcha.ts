import type { CaptchaReady, CaptchaResult } from "./outside";

/** The shell puts the real id in its place. */
const APP_ID = "$appid$";
const sdkOpts = { width: 265, height: 265 };

function SDKVCaptchaVerifyCallback(result: CaptchaResult | null): void {
  if (!result) return;
  console.log(result.appid);
  globalThis.JsToAndroidUtil?.jsSuccessCallBack(JSON.stringify(result));
}

/** The service also reports before its widget has a size. */
function SDKVCaptchaReadyCallback(result: CaptchaReady): void {
  const { width = 0, height = 0 } = result.sdkView ?? {};
  if (!(Number.parseInt(String(width), 10) > 0 && Number.parseInt(String(height), 10) > 0)) return;
  console.log(result);
  globalThis.JsToAndroidUtil?.jsLoadingSuccessCallBack(JSON.stringify(result));
}

Object.assign(globalThis, { SDKVCaptchaVerifyCallback, SDKVCaptchaReadyCallback });

addEventListener("load", () => {
  const { MarvoCaptcha, JsToAndroidUtil } = globalThis;
  if (!MarvoCaptcha) JsToAndroidUtil?.jsFailureCallBack("the captcha service can't be reached");
  else
    new MarvoCaptcha(APP_ID, SDKVCaptchaVerifyCallback, { sdkOpts, ready: SDKVCaptchaReadyCallback }).show();
});
