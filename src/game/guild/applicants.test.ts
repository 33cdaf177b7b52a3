import { expect, it } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { restForOthers } from "../../ui/targets/showTarget";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { GuildAgreeItem } from "./GuildAgreeItem";

it("tapping again while a slow connection hasn't answered doesn't accept the next applicant as well", async () => {
  await useScreens("Guild");
  addClasses({ PersonHeadItem, GuildAgreeItem });
  bindComponents();
  const sent = [true, false];
  surround({ NetManager: { sendOnce: () => sent.shift() } });
  const list = stage.root.addChild(new Component());
  const row = list.addChild(createObject("Guild/agreeItem") as GuildAgreeItem);
  restForOthers(list, ["5", "7"]);
  for (const ms of [400, 300]) {
    row.parts.btn_agree.emit("tap", {} as never);
    stage.showFrame(ms);
  }
  restForOthers(list, ["7"]);
  stage.showFrame(500);
  expect(root.isDeaf(list)).toBe(true);
});
