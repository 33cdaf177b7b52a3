import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { createObject } from "../../platform/kit/Packages";
import { BagUtils } from "../../ui/items/BagUtils";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { BusinessWarData } from "./BusinessWarData";
import { BusinessWarWantedAppoint } from "./BusinessWarWantedAppoint";
import { BusinessWarWantedDetails } from "./BusinessWarWantedDetails";
import { BusinessWarWantedDetailsItem } from "./BusinessWarWantedDetailsItem";
import { BusinessWarWantedRankItem } from "./BusinessWarWantedRankItem";
import { ChallengeSelectItemView } from "./ChallengeSelectItemView";
import { LetterChoice } from "./LetterChoice";
import { WarTeam } from "./WarTeam";

const [OWN, RIVAL, OTHER] = ["1", "7", "8"];
const [NOW, LIFE] = [1_000_000, 21_600];
const model = { wantedDetailData: null as proto.SCGetWantedDetail | null };
const owned = new Map<number, number>();
let happened: string[];

const player = (roleId = "") => Object.assign(new proto.SimpleRoleData(), { roleId, name: roleId });
const chaser = (roleId = "", defeatNum = 0) =>
  Object.assign(new proto.ChaserStruct(), { simpleRole: player(roleId), defeatNum });
const notice = (roleId = "", beatBackTimes = 0) =>
  Object.assign(new proto.WantedSimpleRoleData(), {
    wantedId: "n",
    simpleRole: player(roleId),
    beatBackTimes,
  });

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("BusinessWar");
  addClasses({ BusinessWarWantedDetailsItem, BusinessWarWantedRankItem, PersonHeadItem });
  bindComponents();
  CPublic.hash.put(118, { id: 118, value: `${LIFE}` } as never, true);
  vi.spyOn(RoleUtils, "getHeadUrl").mockReturnValue("");
  vi.spyOn(App.TimerMgr, "serverUnixtime", "get").mockReturnValue(NOW * 1000);
  vi.spyOn(App.ControllerMgr, "getCtr").mockReturnValue({ model } as never);
  vi.spyOn(BagUtils, "getCountById").mockImplementation((id) => owned.get(id) ?? 0);
  happened = surround({
    roleData: { id: OWN },
    LangMgr: { format: (id: number) => `${id}` },
  });
});
beforeEach(() => {
  happened.length = 0;
  owned.clear();
});

it.each<[what: string, canChase: boolean, told: Partial<proto.SCGetWantedDetail>]>([
  ["has room for one more", true, { curNum: 4 }],
  ["is about to end", true, { publishTime: (NOW - LIFE) * 1000 }],
  ["is full", false, { curNum: 5 }],
  ["is over", false, { publishTime: (NOW - LIFE) * 1000 - 1 }],
  ["was followed already", false, { chaserRoleList: [chaser(OTHER), chaser(OWN)] }],
  ["is about the player", false, { wantedRoleData: notice(OWN) }],
])("whether one can chase: the notice %s", (_, canChase, told) => {
  const view = BusinessWarWantedDetails.make();
  view.extraParams = ["n"];
  const detail = { wantedRoleData: notice(RIVAL), maxNum: 5, publishTime: NOW * 1000, ...told };
  model.wantedDetailData = Object.assign(new proto.SCGetWantedDetail(), detail);
  view.draw();
  expect([view.pages.state.selectedPage, view.parts.btn_chase.visible]).toEqual(["known", canChase]);
  expect(view.parts.txt_des.text).toBe(told.wantedRoleData ? "416043" : "");
  // The server has told of another notice than the one that shows.
  view.extraParams = ["m"];
  view.draw();
  expect(view.pages.state.selectedPage).toBe("asked");
});

it.each([
  ["the player, who can beat them back", notice(OWN, 1), 2, "416008", true],
  ["the player, who has done so often enough", notice(OWN), 0, "416035", false],
  ["somebody else", notice(RIVAL, 1), 0, "416035", false],
])("those who chase %s", (_, wanted, defeatNum, told, canBeatBack) => {
  const row = createObject("ui://BusinessWar/WantedDetailsItem") as BusinessWarWantedDetailsItem;
  row.setData(chaser(OTHER, defeatNum), wanted);
  const { txt_des, btn_beatBack } = row.parts;
  expect([txt_des.text, btn_beatBack.visible]).toEqual([told, canBeatBack]);
  row.addEvent();
  btn_beatBack.emit("tap", {} as never);
  expect([happened, BusinessWarData.wantedId]).toEqual([[`CSChase ${OTHER},0`], OTHER]);
});

it("somebody of the board becomes wanted by either letter, but nobody without one, and never the player", () => {
  const row = createObject("ui://BusinessWar/WantedRankItem") as BusinessWarWantedRankItem;
  const { btn_publish, txt_rank, img_rank3, txt_vip } = row.parts;
  const place = (roleId = "") =>
    Object.assign(new proto.RankStruct(), { rank: 3, simpleRoleDate: { ...player(roleId), vipLevel: 5 } });
  row.addEvent();
  row.setData(place(RIVAL), 3);
  expect([txt_rank.text, img_rank3.visible, txt_vip.text]).toEqual(["3", false, "vip5"]);
  btn_publish.emit("tap", {} as never);
  owned.set(3010, 1);
  btn_publish.emit("tap", {} as never);
  expect(happened).toEqual(["道具不足", `CSWant ${RIVAL}`]);
  row.setData(place(OWN), 0);
  expect(btn_publish.visible).toBe(false);
});

it("a rival who is chased or challenged may not be in the last list of matches, so that is forgotten", () => {
  vi.spyOn(WarTeam.prototype, "muster").mockReturnValue([{ guestId: 2001, pos: 0 }]);
  vi.spyOn(LetterChoice.prototype, "isAtHand").mockReturnValue(true);
  const [chase, challenge] = [BusinessWarWantedAppoint.make(), ChallengeSelectItemView.make()];
  challenge.extraParams = [2, [], [], RIVAL];
  for (const [view, button] of [
    [chase, chase.parts.btn_fight],
    [challenge, challenge.parts.btn_ok],
  ] as const) {
    BusinessWarData.serverData = new proto.SCComMatch();
    view.addEvent();
    // A request that can't be sent leaves everything as it is, the window, too.
    vi.spyOn(App.NetManager, "sendOnce").mockReturnValueOnce(false);
    for (const isSent of [false, true]) {
      button.emit("tap", {} as never);
      expect(BusinessWarData.serverData === null).toBe(isSent);
    }
  }
});
