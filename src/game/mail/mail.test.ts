import { beforeEach, expect, it } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { proto } from "../../net/proto";
import { DAY_MS } from "../../platform/time/units";
import { MailCtrl } from "./MailCtrl";
import { inMailOrder, lifeText, type Mail, MailTypeEnum } from "./mails";

const { all, daily, sys } = MailTypeEnum;
const NOW = 100 * DAY_MS;

let ctrl: MailCtrl;
let seen: string[];

const mail = (id: string, fields: Partial<Mail> = {}): Mail =>
  Object.assign(new proto.Mail(), { id, mail_type: daily, time: NOW, item_list: [] }, fields);
const gift = { item_list: [{ base_id: 1002, count: 5 }] };
const bring = messagesTo(() => ctrl);
const fill = (op: MailTypeEnum, ...mail_list: Mail[]) => bring("SCGetMailList", { op, mail_list });
const badges = () => [daily, sys, all].map((kind) => ctrl.model.getRedPoint(kind));
const ids = (kind = daily) => ctrl.model.getMaiAry(kind).map(({ id }) => id);

beforeEach(() => {
  ctrl = new MailCtrl();
  seen = surround({ TimerMgr: { serverUnixtime: NOW }, LangMgr: { format: String } });
});

it.each([
  ["from the future", -1, "剩余30天"],
  ["a day and a half old", 1.5 * DAY_MS, "剩余29天"],
  ["29 days and an hour old", 29 * DAY_MS + DAY_MS / 24, "剩余23小時"],
  ["in its last hour", 30 * DAY_MS - 119_999, "剩余1分鐘"],
  ["in its last moment", 30 * DAY_MS - 1, "剩余0分鐘"],
])("tells how long mail stays that is %s", (_, age, text) => {
  expect(lifeText(NOW - age, NOW)).toBe(text);
});

it("lists unfinished letters first, in each part the newest first", () => {
  const mails = [
    mail("read", { readed: 1 }),
    mail("old", { time: 1 }),
    mail("taken", { ...gift, received: 1, time: 2 }),
    mail("gift", { ...gift, readed: 1 }),
  ];
  expect(inMailOrder(mails).map(({ id }) => id)).toEqual(["gift", "old", "read", "taken"]);
});

it("trusts the server's badge until the list has come, and asks for lists anew after each login", () => {
  bring("SCMailRedDot", { SysMailBoxRedDot: 1 });
  fill(daily, mail("1", gift));
  ctrl.model.getMaiAry(sys, true);
  expect(badges()).toEqual([true, true, true]);
  bring("SCNewMail", { mail: mail("2", { mail_type: sys }) });
  expect([ids(sys), ctrl.CS_GetMailList(daily)]).toEqual([[], true]);

  NotificationMgr.sendNotification("ROLE_INIT_FINISH");
  expect([ctrl.CS_GetMailList(daily), seen]).toEqual([false, ["CSGetMailList 1"]]);
  fill(daily, mail("1", { ...gift, received: 1 }));
  expect(badges()).toEqual([false, true, true]);
});

it("takes all gifts of the kind that was asked for, and none if the answer comes twice", () => {
  fill(daily, mail("1", gift));
  fill(sys, mail("2", { mail_type: sys }));
  bring("SCAllRece", { resultCode: 2 }, { mail_type: daily });
  bring("SCAllRece", { resultCode: 1 }, { mail_type: sys });
  bring("SCAllRece", { resultCode: 1 });
  expect(badges()).toEqual([true, false, true]);
});

it("deletes a single letter, or all finished ones", () => {
  fill(daily, mail("1", { readed: 1 }), mail("2", { ...gift, readed: 1 }), mail("3"), mail("4"));
  bring("SCDelMail", { resultCode: 1, id: "4", mail_type: daily });
  bring("SCDelMail", { resultCode: 2, id: "3", mail_type: daily });
  bring("SCAllDelMail", { resultCode: 1, mail_type: daily });
  expect(ids()).toEqual(["2", "3"]);
});

it("tells the player that a letter has expired, instead of asking the server for it", () => {
  fill(daily, mail("1", { ...gift, time: NOW - 30 * DAY_MS + 1 }), mail("2", gift));
  Object.assign(App.TimerMgr, { serverUnixtime: NOW + 1 });
  ctrl.CS_Rece("1", daily);
  ctrl.CS_Rece("2", daily);
  expect([seen, ids()]).toEqual([["410008", "CSRece 2,1"], ["2"]]);
});
