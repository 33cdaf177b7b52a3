import { expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, setApp, surround } from "../../core/trial";
import { CPupilQuality, CPupilShow, CTeach } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { frames } from "../../platform/time/Frames";
import { MINUTE_MS } from "../../platform/time/units";
import { EPupilStatus } from "./PupilConst";
import { PupilCtrl } from "./PupilCtrl";
import { PupilModel } from "./PupilModel";
import { PupilUtils } from "./PupilUtils";
import { PupilVo } from "./PupilVo";
import { parentBonus } from "./parentBonus";

const [BOY, GIRL] = [1, 2];
const NOW = 1_000_000;

const child = (noName = 1, sex = BOY) => Object.assign(new proto.pupil(), { noName, sex, single: 1 });
const seat = (fields: Partial<proto.pupilSolt>) =>
  Object.assign(new proto.pupilSolt(), { open: 1, ...fields });

it("a seat waits for a name before anything else", () => {
  const cases = [{ open: 0 }, {}, { pupils: [child(0)], progruess: 10_000 }, { pupils: [child()] }];
  const full = { pupils: [child()], progruess: 10_000 };
  const { NO_OPEN, NO_PUPIL, NO_NAME, NO_FULL, NO_GUANJI } = EPupilStatus;
  expect([...cases, full].map((one) => new PupilVo(seat(one)).getSoleStatus())).toEqual([
    ...[NO_OPEN, NO_PUPIL, NO_NAME, NO_FULL, NO_GUANJI],
  ]);
});

it("has a badge: in the first days for a little spirit, later for much, and always for a child who has learned everything", () => {
  const news = (fields: Partial<proto.pupilSolt>, day: number) => new PupilVo(seat(fields)).hasNews(day);
  expect([news({ curSpirit: 30 }, 3), news({ curSpirit: 30 }, 4), news({ curSpirit: 50 }, 4)]).toEqual([
    true,
    false,
    true,
  ]);
  expect([news({ pupils: [child()], progruess: 10_000 }, 4), news({ open: 0, curSpirit: 90 }, 1)]).toEqual([
    true,
    false,
  ]);
});

it("spirit comes back by the clock, however long the client slept", () => {
  const model = new PupilModel();
  const seats = [
    seat({ index: 1, nextRecoveryTime: 2500 }),
    seat({ index: 2, nextRecoveryTime: 2500, open: 0 }),
    seat({ index: 3, nextRecoveryTime: 2500, curSpirit: 70 }),
  ];
  model.fill(seats, NOW);
  const spiritAt = (ms: number) => {
    model.recover(NOW + ms, 60);
    return [...model.pupilSoltData.values()].map(({ pupilData }) => pupilData.curSpirit);
  };
  expect([2000, 3000, 3000 + MINUTE_MS, 10 * MINUTE_MS, 1000 * MINUTE_MS].map(spiritAt)).toEqual([
    [0, 0, 70],
    [1, 0, 70],
    [2, 0, 70],
    [10, 0, 70],
    [60, 0, 70],
  ]);
});

it("shows heads by age, sex and job; a brother and a sister have a picture of their own", () => {
  const row = { changePoint: "[3000,6000]", job: 1, sex: BOY, twins: 0 };
  const pictures = { head: "baby", juvenileHead: "boy", youthhead: "youth", graduateHead: "man" };
  const twins = { twins: 1, head: "a,b", juvenileHead: "c,d", youthhead: "e,f", graduateHead: "g,h" };
  const rows = [
    { ...row, ...pictures },
    { ...row, sex: GIRL, head: "girl" },
    { ...row, ...twins },
  ];
  for (const [i, one] of rows.entries()) CPupilShow.hash.put(i + 1, { id: i + 1, ...one } as never);
  const name = (url: string) => url.replace(/.*\/|\.png/g, "");
  const { getPupilHead, getTwinsHead } = PupilUtils;
  expect([0, 3000, 6000].map((at) => name(getPupilHead(1, at, BOY, 1)))).toEqual(["baby", "boy", "youth"]);
  const grown = [BOY, GIRL].map((sex) => getPupilHead(3, 10_000, sex, 1));
  expect([getPupilHead(1, 0, GIRL, 1), ...grown].map(name)).toEqual(["girl", "g", "h"]);
  const pairs = [
    getTwinsHead(3, BOY, GIRL),
    getTwinsHead(3, GIRL, BOY, 4000),
    getTwinsHead(3, GIRL, GIRL, 9000),
  ];
  expect(pairs.map(name)).toEqual(["b", "d", "e"]);
});

it("a parent's influence adds nothing below the threshold of the child's talent, but takes nothing away, either", () => {
  CPupilQuality.hash.put(3, { id: 3, friendship: 200, earnFriend: 300, ratio: 1500 } as never);
  expect([undefined, 60, 200, 1200].map((one) => parentBonus(3, one))).toEqual([0, 0.15, 0.15, 30.15]);
});

it("names the grade that opens a school", () => {
  for (const [i, lower] of [-1, 0, 1].entries()) CTeach.hash.put(i + 1, { id: i + 1, lower } as never);
  expect([1, 2, 9].map(PupilUtils.getOpenMinLv)).toEqual([-1, 3, -1]);
});

it("lessons go on by themselves until one is refused; grown children are shown one by one", () => {
  const [told, opened]: [string[], unknown[]] = [[], []];
  setApp({
    TimerMgr: { serverUnixtime: NOW },
    ViewMgr: {
      bringPanel: (_: string, [adult]: [proto.pupil]) => opened.push(adult.pupilName),
      isComing: () => false,
      isShow: () => opened.length > 0,
    },
  });
  const ctrl = new PupilCtrl();
  const spy = vi
    .spyOn(NotificationMgr, "sendNotification")
    .mockImplementation((name) => void told.push(name));
  const bring = (id: number, message: object) => ctrl.handleMsg(id, message);
  const taught = Object.assign(new proto.SCEducation(), { resultCode: 1, solt: seat({ index: 1 }) });
  ctrl.model.isCheckOneKey = ctrl.model.isLoop = true;
  bring(NetMsg.SCEducation, taught);
  frames.advance(100);
  expect(told).toEqual(["PUPIL_DATA_UPDATE", "PUPIL_ONEKEY"]);
  bring(NetMsg.SCEducation, Object.assign(new proto.SCEducation(), { resultCode: 2 }));
  frames.advance(100);
  // A run that has ended doesn't begin again after a lost connection.
  expect([told.length, ctrl.model.isLoop]).toEqual([2, false]);

  const release = (...names: string[]) => {
    const p1 = names.map((pupilName) => Object.assign(child(), { pupilName }));
    bring(
      NetMsg.SCAdult,
      Object.assign(new proto.SCAdult(), { resultCode: 1, solt: seat({ index: 1 }), p1 }),
    );
  };
  release("elder", "younger");
  expect([opened, ctrl.model.hasAdultPupil]).toEqual([["elder"], false]);
  // The first announcement still shows.
  release("first", "second");
  expect(opened).toEqual(["elder", "younger", "first"]);
  spy.mockRestore();
  NotificationMgr.sendNotification("PUPIL_ADULT_NEXT");
  expect(opened.slice(3)).toEqual(["second"]);
});

it("asks for the seats anew when a birth or a new grade has changed them", () => {
  const asked = surround();
  const ctrl = new PupilCtrl();
  const bring = messagesTo(() => ctrl);
  bring("SCCreatePupil");
  for (const resultCode of [1, 2]) bring("SCUpgradeLevel", { resultCode });
  expect(asked).toEqual(["CSPupilSoltList", "CSPupilSoltList"]);
});
