import { beforeAll, expect, it } from "vitest";
import { type Family, familiesOf } from "../standin/game/families";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const FAMILIES_FROM = 8;
const LETTER = 3003;
const MAIN = "FamilyFriendMainView";
const LETTERS = "FamilyFriendWriteMailView";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: FAMILIES_FROM - role.level });
  await client.enter();
});

const seen = () =>
  client.page.evaluate(() => {
    const { list, txt_count } = viewOf("FamilyFriendMainView").parts;
    const first = list.rowAt(0);
    return { families: txt_count.text, mail: first?.parts.btn_mail.pages.mail.selectedPage };
  });
const paper = () =>
  client.page.evaluate(() => {
    const { parts, pages } = viewOf("FamilyFriendWriteMailView");
    const { txt_count, comp_msg, input_msg } = parts;
    const mode = pages.mode.selectedPage;
    return { mode, at: txt_count.text, text: (mode === "write" ? input_msg : comp_msg.parts.txt_msg).text };
  });

it("shows nothing about families before their list is there, and everything once a lost connection is restored", async () => {
  /** Whether the player can see the list, or the page for those without families. */
  const tells = () =>
    client.page.evaluate(() => {
      const { list, txt_count } = viewOf("FamilyFriendMainView").parts;
      return list.isSeen || txt_count.isSeen;
    });
  client.cutsAt = "SCGetFriendList";
  await client.standins.game.holdWhile(async () => {
    await client.open(MAIN);
    await client.frames(5);
    expect(await tells()).toBe(false);
  });
  await expect.poll(tells).toBe(true);
  expect((await seen()).families).toBe(`${familiesOf(role).length}/20`);
});

it("reads the letters of a family, the newest first, and the server knows of it", async () => {
  const [{ letters }] = familiesOf(role) as [Family];
  await expect.poll(seen).toEqual({ families: `${familiesOf(role).length}/20`, mail: "new" });
  await client.tap(MAIN, "list/0/btn_mail");
  await client.shows(LETTERS);
  await expect.poll(paper).toEqual({ mode: "read", at: "2/2", text: letters[1]?.msg });
  await client.tap(LETTERS, "btn_left");
  await expect.poll(paper).toEqual({ mode: "read", at: "1/2", text: letters[0]?.msg });
  await expect.poll(seen).toMatchObject({ mail: "read" });
});

it("keeps what is being written when the connection is cut, sends it once, and gets an answer", async () => {
  const owned = role.bag.count(LETTER);
  const text = "    孩子們的親事可以定了";
  await client.tap(LETTERS, "btn_reply");
  await expect.poll(paper).toMatchObject({ mode: "write", text: "    " });
  // The ribbon of a finished task doesn't take the keyboard from the player.
  await client.open("TaskCompleteView");
  await client.page.keyboard.type(text.trim());
  client.asked.length = 0;
  client.standins.game.dropAll();
  await expect.poll(() => client.asked).toContain("CSGetFriendList");
  expect(await paper()).toMatchObject({ mode: "write", text });
  await client.doubleTap(LETTERS, "btn_send");
  await client.gone(LETTERS);
  await expect.poll(() => role.bag.count(LETTER)).toBe(owned - 1);
  expect(client.times("CSSendLetter")).toBe(1);
  await expect.poll(seen).toMatchObject({ mail: "new" });
});

it("when a family ends the link, its letters close, even while the player writes one", async () => {
  const [{ head }, ...others] = familiesOf(role) as [Family];
  await client.tap(MAIN, "list/0/btn_mail");
  await client.tap(LETTERS, "btn_reply");
  await expect.poll(paper).toMatchObject({ mode: "write", text: "    " });
  client.standins.game.command(role, `part ${head.id}`);
  await client.gone(LETTERS);
  await expect.poll(seen).toMatchObject({ families: `${others.length}/20` });
});

it("the player ends the link with another family, after a question", async () => {
  const { length } = familiesOf(role);
  await client.tap(MAIN, "btn_manager");
  await client.tap("FamilyFriendManagerView", "list/0/btn_dissolve");
  await client.doubleTap("AlertView", "btn_confirm");
  await expect.poll(() => familiesOf(role).length).toBe(length - 1);
  await client.close("FamilyFriendManagerView");
  await expect.poll(seen).toMatchObject({ families: `${length - 1}/20` });
});
