import { beforeAll, beforeEach, expect, it } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import { CBeautyGet, CNpc, CStory, CTravelEvent } from "../../data/tables";
import { Component } from "../../platform/kit/Component";
import { withoutMarkup } from "../../platform/text/markup";
import { useScreens } from "../../ui/widgets/trial";
import { TravelCtrl } from "../travels/TravelCtrl";
import { StoryCtrl } from "./StoryCtrl";
import { StoryMainView } from "./StoryMainView";
import { StoryUtils } from "./StoryUtils";

const LETTER = 100;
const READING = 4000;
const SLIDE = 300;
const [HOST, GUEST] = [7, 8];

const log: string[] = [];
const view = () => App.ViewMgr.getView("StoryMainView");
const said = () => view()?.parts.txt_desc.text;

async function tap(): Promise<void> {
  view()?.onClickPanel();
  // The speaker leaves, the next dialogue is asked for, and it loads.
  await pass(SLIDE);
  await pass(1);
  await pass();
}

beforeAll(async () => {
  await startTrial({ StoryMainView }, ["Story"]);
  await useScreens("Story");
  setApp({
    roleData: { name: "[b]阿福[/b]", sex: 1, getPlayerSkinUrl: () => "" },
    NetManager: { isBehind: false },
  });
  CNpc.hash.put(HOST, { id: HOST, npc_name: "掌櫃", icon_2: "host" } as never);
  CNpc.hash.put(GUEST, { id: GUEST, npc_name: "客人", icon_2: "guest" } as never);
  const lines: Partial<CStory>[] = [
    { id: 11, group: 1, talk: "一二三" },
    { id: 12, group: 1, talk: "[0]！", parameter: 1 },
    { id: 21, group: 2, talk: "四", place: 1 },
    { id: 31, group: 3, talk: "", relation: 99 },
    { id: 32, group: 3, talk: "五" },
  ];
  for (const line of lines)
    CStory.hash.put(line.id, { type: 4, relation: HOST, place: 2, sound: "[]", ...line } as never);
  App.ControllerMgr.register(new StoryCtrl());
  NotificationMgr.listen(
    {
      STORY_PLAYING: ([group]) => log.push(`begins ${group}`),
      Story_Dialog_Finish: () => log.push("said"),
      STORY_PLAYOVER: ([group, tag]) => log.push(`over ${group} ${tag}`),
    },
    {},
  );
});

beforeEach(() => {
  log.length = 0;
});

it("types a line; a tap shows it whole, the next one goes on, and a name is never markup", async () => {
  StoryUtils.openStory(1, "a");
  await pass();
  for (let i = 0; i < 2; i++) await pass(LETTER);
  expect([said(), view()?.parts.txt_name.text]).toEqual(["一二", "掌櫃"]);
  await tap();
  expect(said()).toBe("一二三");
  await tap();
  for (let i = 0; i < 4; i++) await pass(LETTER);
  expect(withoutMarkup(said() ?? "")).toBe("[b]阿福[");
  await tap();
  expect(log).toEqual(["begins 1", "said"]);
  await tap();
  expect([log.at(-1), view()]).toEqual(["over 1 a", null]);
});

it("tells one dialogue after the other, each from its first line, even one that is opened when another ends", async () => {
  const next = {
    STORY_PLAYOVER: ([group]: readonly unknown[]) => group === 1 && StoryUtils.openStory(3, "c"),
  };
  const listener = {};
  NotificationMgr.listen(next as never, listener);
  StoryUtils.openStory(1, "a");
  await pass();
  StoryUtils.openStory(2, "b");
  for (let i = 0; i < 4; i++) await tap();
  expect(log.at(-1)).toBe("begins 2");
  for (let i = 0; i < 2; i++) await tap();
  expect(view()?.parts.txt_name.text).toBe("请配形象啊");
  for (let i = 0; i < 3; i++) await tap();
  NotificationMgr.removeNotification("STORY_PLAYOVER", next.STORY_PLAYOVER as never, listener);
  expect(log.filter((one) => one !== "said")).toEqual([
    "begins 1",
    "over 1 a",
    "begins 2",
    "over 2 b",
    "begins 3",
    "over 3 c",
  ]);
});

it("goes on by itself, past a line without words, to its end, but not under the notice of a lost connection", async () => {
  StoryUtils.openStory(3, "a");
  await pass();
  setApp({ NetManager: { isBehind: true } });
  await pass(READING);
  await pass(LETTER);
  expect(said()).toBe("");
  setApp({ NetManager: { isBehind: false } });
  NotificationMgr.sendNotification("LINE_RESTORED");
  await pass(READING);
  for (let i = 0; i < 2; i++) await pass(LETTER);
  expect([said(), log.at(-1)]).toEqual(["五", "said"]);
  await pass(READING);
  await pass(SLIDE);
  expect(log.at(-1)).toBe("over 3 a");
});

it("ends once when the player goes elsewhere, and leaves nothing running", async () => {
  StoryUtils.openStory(1, "a");
  await pass();
  App.ViewMgr.cleanAndShowScene();
  await pass(READING);
  await pass(READING);
  expect(log).toEqual(["begins 1", "over 1 a"]);
});

it("lets other people say the lines once, with a display over them, after the present dialogue", async () => {
  const over = new Component();
  StoryUtils.openStory(2, "a");
  await pass();
  NotificationMgr.sendNotification("OPEN_STORY", [2, null, over, [GUEST]]);
  StoryUtils.openStory(2, "later");
  const heard: unknown[] = [];
  for (; view(); await tap(), await tap()) heard.push([view()?.parts.txt_name.text, over.isSeen]);
  expect(heard).toEqual([
    ["掌櫃", false],
    ["客人", true],
    ["掌櫃", false],
  ]);
});

it("tells of a stranger's favour only while the player looks at it", async () => {
  const told: string[] = [];
  setApp({
    LangMgr: { format: () => "" },
    NetManager: { isAwaited: () => false },
    TipsMgr: { ribbonImgAndDes: (_icon: string, gain: string) => told.push(gain) },
  });
  const travels = new TravelCtrl();
  App.ControllerMgr.register(travels);
  travels.model.currentEventId = 11;
  CTravelEvent.hash.put(11, { id: 11, type: 2, confidant: GUEST } as never);
  CBeautyGet.hash.put(GUEST, { id: GUEST, condition: 121, param: "3" } as never);
  for (const lookMs of [READING / 2, 0]) {
    StoryUtils.openStory(2, "travel");
    await pass();
    await tap();
    await pass(lookMs);
    await tap();
    await pass(READING);
    expect([told, view()]).toEqual([["+1"], null]);
  }
});
