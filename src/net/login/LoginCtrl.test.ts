import { expect, it } from "vitest";
import { messagesTo, surround } from "../../core/trial";
import { LoginCtrl } from "./LoginCtrl";

it("shows a refusal at once, but a greeting only when the player sees the game", () => {
  const later: (() => void)[] = [];
  let isThere = false;
  const seen = surround({
    LangMgr: { format: String },
    MainUtils: { onceLifted: (then: () => void) => later.push(then) },
    NetManager: {
      get roleInited() {
        return isThere;
      },
    },
  });
  const ctrl = new LoginCtrl();
  const bring = messagesTo(() => ctrl);
  bring("SCTip", { resultCode: 1 });
  isThere = true;
  bring("SCTip", { resultCode: 2 });
  expect(seen).toEqual(["1"]);
  for (const then of later) then();
  expect(seen).toEqual(["1", "2"]);
});
