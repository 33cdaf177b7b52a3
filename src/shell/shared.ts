import { callShell } from "./callShell";
import { check } from "./identityForm";
import { popup } from "./popup";

/** For the shell's own forms, which load this script as well. */
Object.assign(globalThis, { getContentData, closeH5, finished, check, popup, price, getAge });
globalThis.startDebugConsole?.();

function getContentData(use?: (data: unknown) => void): void {
  callShell(
    "getSDKInfo",
    (answer) => {
      const reply = JSON.parse(answer);
      console.log("获取基本参数", reply);
      use?.(reply.contentData);
    },
    "2",
  );
}

function closeH5(): void {
  console.log("关闭h5", callShell("closeWebView"));
}

function finished(): void {
  callShell("realNameAuthComplete", (answer) => console.log("完成实名制", answer));
}

/** Cents as 1,234.56. */
export function price(cents: number): string {
  if (!Number(cents)) return `${cents}.00`;
  return (cents / 100).toLocaleString("en-US", { minimumFractionDigits: 2, maximumFractionDigits: 2 });
}

/** In whole years, from a date such as 1990-3-5; -1 for a year to come. */
export function getAge(birthday: string, today = new Date()): number {
  const [year = 0, month = 0, day = 0] = birthday.split("-").map(Number);
  const years = today.getFullYear() - year;
  if (years <= 0) return Math.max(years, -1);
  const monthsPast = today.getMonth() + 1 - month;
  const hadBirthday = monthsPast > 0 || (monthsPast === 0 && today.getDate() >= day);
  return hadBirthday ? years : years - 1;
}
