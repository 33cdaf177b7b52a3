import { callShell } from "./callShell";

const seconds = () => Date.now() / 1000;
const start = seconds();

/** What each button reports and asks of the shell. */
const buttons = [
  { id: "refresh", event: "EV-CK-OTCE-01", method: "refreshWebView" },
  { id: "close", event: "EV-CK-OTCE-02", method: "closeWebView" },
];

for (const { id, event, method } of buttons) {
  document.getElementById(id)?.addEventListener("click", () => {
    globalThis.reportClick?.(event);
    globalThis.reportPage?.("UI-OTCE", start, seconds());
    callShell(method, () => console.log("获取基本参数"));
  });
}
