import { beforeAll, beforeEach, expect, it } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { CAdorning } from "../../data/tables";
import { proto } from "../../net/proto";
import { createObject } from "../../platform/kit/Packages";
import { frames } from "../../platform/time/Frames";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { AttackingPlayers } from "./AttackingPlayers";

const FLIGHT_MS = 1000;
const HEAD = 5;
let heads: PersonHeadItem[];
let players: AttackingPlayers;

const called = (...ids: string[]) =>
  ids.map((roleId) => Object.assign(new proto.SimpleRoleData(), { roleId, name: roleId, headId: HEAD }));
const change = (delRole: string[], ...coming: string[]) =>
  players.change(
    Object.assign(new proto.SCReplaceRoleWhenWorldBoss(), { delRole, simRole: called(...coming) }),
  );
const seen = () => heads.map((head) => (head.visible ? head.getHeadInfo()?.roleId : "")).join();

beforeAll(async () => {
  await useScreens();
  addClasses({ PersonHeadItem });
  bindComponents();
  setApp({ roleData: { id: "7" } });
  CAdorning.hash.put(HEAD, { id: HEAD } as never);
});
beforeEach(() => {
  heads = Array.from({ length: 3 }, () => createObject("UILibNew/HeadItem_round") as PersonHeadItem);
  players = new AttackingPlayers(heads);
});

it("shows each player once, and newcomers only at a place that is free", () => {
  players.place(called("1", "2"));
  change([], "2", "3");
  expect(seen()).toBe("1,2,3");
  change(["1"], "4");
  frames.advance(FLIGHT_MS);
  expect(seen()).toBe(",2,3");
  change([], "4");
  expect(seen()).toBe("4,2,3");
  players.update(new Map(called("2", "5").map((player) => [player.roleId, player])));
  frames.advance(FLIGHT_MS);
  expect(seen()).toBe(",2,");
});

it("forgets who was on the way out when it is filled anew", () => {
  players.place(called("1"));
  change(["1"]);
  players.place(called("1", "2"));
  frames.advance(FLIGHT_MS);
  expect(seen()).toBe("1,2,");
});
