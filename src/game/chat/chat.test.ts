import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { LangMgr } from "../../core/text/LangMgr";
import { messagesTo, setApp } from "../../core/trial";
import { CAdorning, CChatNotice, CEmojis, CGuest } from "../../data/tables";
import { proto } from "../../net/proto";
import { withoutMarkup } from "../../platform/text/markup";
import { previewOf } from "../main/MainChatView";
import { ChatCtrl } from "./ChatCtrl";
import { ChatChannel, ChatConst } from "./chatConsts";
import { readEmoji } from "./emojiToken";
import { besideNotice } from "./notices";

const { CHANNEL_SYS, CHANNEL_WORLD, CHANNEL_GUILD } = ChatChannel;

let ctrl: ChatCtrl;
const marquee = vi.fn();
const bring = messagesTo(() => ctrl);
const said = (msg: string, roleId = "7", robot = 0) =>
  Object.assign(new proto.ChatStruct(), { msg, robot, simpleRoleData: { roleId, name: "甲" } });
const texts = (channel: ChatChannel) => ctrl.model.getMsgsByChannel(channel).map(({ msg }) => msg);

beforeEach(() => {
  ctrl = new ChatCtrl();
  marquee.mockClear();
  setApp({
    roleData: { id: "me" },
    NetManager: { sendMsg: vi.fn() },
    LangMgr: new LangMgr(),
    MarqueeMgr: { addNotice: marquee },
  });
  CChatNotice.hash.put(
    1,
    { id: 1, type: 1, notice: "[color=#ff0000][0][/color]升至[1]", push: 1, weight: 5 } as never,
    true,
  );
  CChatNotice.hash.put(10, { id: 10, type: 10, notice: "[0]降臨", push: 0 } as never, true);
  CAdorning.hash.put(4, { id: 4, adorning_name: "金冠" } as never, true);
  CEmojis.hash.put(1, { id: 1, tap: 1, picture: "smile" } as never, true);
});

it("keeps the last hundred messages of each channel, and who wrote them", () => {
  for (let i = 0; i <= 100; i++)
    bring("SCChat", { channl: CHANNEL_GUILD, chatStruct: said(`${i}`, "me", i % 2) });
  const list = ctrl.model.getMsgsByChannel(CHANNEL_GUILD);
  expect([list.length, list[0]?.msg, list[0]?.fromMe, list[1]?.fromMe]).toEqual([100, "1", false, true]);
});

it("doesn't repeat old messages after a lost connection; notices stay", () => {
  const login = () => Reflect.get(ctrl, "onLogin").call(ctrl);
  const tellOld = () => bring("SCChatOldMsg", { channel: CHANNEL_WORLD, chatList: [said("a"), said("b")] });
  login();
  tellOld();
  bring("SCnoticeInfo", { noticeId: 10, keValue: "4", textList: ["4"] } as never);
  login();
  tellOld();
  expect([texts(CHANNEL_WORLD), texts(CHANNEL_SYS)]).toEqual([["金冠降臨", "a", "b"], ["金冠降臨"]]);
});

it("forgets what members of a guild have said once the player has left them", () => {
  const guild = { myGuildId: "1" };
  setApp({ ControllerMgr: { getCtr: () => ({ model: guild }) } });
  bring("SCChat", { channl: CHANNEL_GUILD, chatStruct: said("a") });
  bring("SCChat", { channl: CHANNEL_WORLD, chatStruct: said("b") });
  const heard = ["1", ""].map((id) => {
    guild.myGuildId = id;
    NotificationMgr.sendNotification("UPDATE_GUILD_INFO");
    return [...texts(CHANNEL_GUILD), ...texts(CHANNEL_WORLD)];
  });
  expect(heard).toEqual([["a", "b"], ["b"]]);
});

it("escapes the names in notices, and lets some notices run across the screen", () => {
  bring("SCnoticeInfo", { noticeId: 1, textList: ["[size=99]甲", "縣侯"] });
  bring("SCnoticeInfo", { noticeId: 99 });
  const [[text, weight] = []] = marquee.mock.calls;
  expect([withoutMarkup(text), weight, marquee.mock.calls.length]).toEqual(["[size=99]甲升至縣侯", 5, 1]);
});

it.each([
  [ChatConst.CHATTYPE0, "a".repeat(21), `${"a".repeat(17)}...`],
  [ChatConst.CHATTYPE0, "九個漢字佔了十八格", "九個漢字佔了十八..."],
  [ChatConst.CHATTYPE0, "[b]a[/b]", "[b]a[/b]"],
  [ChatConst.CHATTYPE0, "a\n\nb", "a b"],
  [ChatConst.CHATTYPE1, "[靐../x]_1", "[靐../x]_1"],
  [ChatConst.CHATTYPE2, "[color=#ff0000]a[/color]", "a查看詳情"],
  [ChatConst.CHATTYPE2, "a".repeat(15), `${"a".repeat(15)}...查看詳情`],
  [ChatConst.CHATTYPE2, "", "查看詳情"],
])("previews a message of type %i, %s, as %s", (type, msg, text) => {
  expect(withoutMarkup(previewOf({ type, msg }))).toBe(text);
});

it("writes out a notice of which the server sends only the id and the names", () => {
  bring("SCSysMessage", { channel: CHANNEL_GUILD, baseId: 1, text_list: ["甲", "縣侯"] });
  expect(texts(CHANNEL_GUILD).map(withoutMarkup)).toEqual(["甲升至縣侯"]);
});

const player = { roleId: "7" } as proto.SimpleRoleData;
it.each([
  ["text alone", { type: 4, icon: "0" }, {}],
  ["the sign of a feature", { type: 8, icon: "38" }, { picture: expect.stringContaining("/38.png") }],
  ["the player it tells of", { type: 4, icon: "-1" }, { player }],
  ["the hero it tells of", { type: 2, icon: "-1" }, { picture: expect.stringContaining("/hero.png") }],
  ["text alone if it is about nobody", { type: 6, icon: "-1" }, {}],
])("a notice shows %s", (_, row, beside) => {
  CGuest.hash.put(5, { id: 5, head: "hero" } as never, true);
  expect(besideNotice(row as never, { otherSimp: player, otherVal: 5 } as never)).toEqual(beside);
});

it("only takes pictures of the table for emojis", () => {
  expect(readEmoji("[靐smile]_1")).toEqual({ picture: "smile", set: 1 });
  expect(readEmoji("[靐button_gold]_1")).toBeNull();
});
