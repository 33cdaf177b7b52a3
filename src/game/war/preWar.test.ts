import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { messagesTo, surround } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import { CInspire, CItem } from "../../data/tables";
import { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { BagUtils } from "../../ui/items/BagUtils";
import { ResCostComp } from "../../ui/widgets/ResCostComp";
import { useScreens } from "../../ui/widgets/trial";
import { BusinessCastleItem } from "./BusinessCastleItem";
import { BusinessMatchPlayerItem } from "./BusinessMatchPlayerItem";
import { BusinessWarCtrl } from "./BusinessWarCtrl";
import { BusinessWarData } from "./BusinessWarData";
import { BusinessWarPreWar } from "./BusinessWarPreWar";
import { RivalMap } from "./RivalMap";

let ctrl: BusinessWarCtrl;
let view: BusinessWarPreWar;
let sent: string[];
const freed = vi.fn();

const bring = messagesTo(() => ctrl);

async function open(rivals: number, perCost = 100): Promise<void> {
  const comMatch = Array.from({ length: rivals }, (_, i) =>
    Object.assign(new proto.ComMatch(), {
      simRole: Object.assign(new proto.SimpleRoleData(), { roleId: `${i + 1}`, name: `${i}` }),
    }),
  );
  bring("SCComMatch", { comMatch, seach: 1, addition: 750, perCost });
  await pass();
  view = App.ViewMgr.getView("BusinessWarPreWar") as BusinessWarPreWar;
  sent.length = 0;
}

beforeAll(async () => {
  await startTrial({ BusinessWarPreWar }, ["BusinessWar"]);
  await useScreens("BusinessWar", "UILib");
  addClasses({ BusinessCastleItem, BusinessMatchPlayerItem, RivalMap, ResCostComp });
  bindComponents();
  NotificationMgr.listen({ Business_BattleView_Clsoe: freed }, {});
  vi.spyOn(RoleUtils, "getHeadUrl").mockReturnValue("");
  vi.spyOn(App.SoundMgr, "playBg").mockImplementation(() => {});
  vi.spyOn(App.SoundMgr, "playEffect").mockImplementation(() => {});
  vi.spyOn(App.ControllerMgr, "getCtr").mockImplementation(() => ctrl as never);
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => 1000);
  sent = surround({
    LangMgr: { format: (id, values) => `${id} ${values}` },
  });
  CInspire.hash.put(3, { id: 3, inspire_effect: 500 } as never);
  for (const id of [1001, 1002]) CItem.hash.put(id, { id, type: 5, subType: 1 } as never);
});

beforeEach(() => {
  vi.clearAllMocks();
  App.ViewMgr.closePanel("BusinessWarPreWar");
  ctrl = new BusinessWarCtrl();
});

it.each([
  [1, 0],
  [2, 1],
  [6, 1],
])("of %i rivals, each in a castle, number %i is chosen", async (rivals, chosen) => {
  await open(rivals);
  const { comp_desk, frame } = view.parts;
  const map = frame.parts.comp_scene.parts.comp_map.parts;
  const castles = Object.values(map).filter((part) => part instanceof BusinessCastleItem);
  expect(comp_desk.parts.list_player.selectedIndex).toBe(chosen);
  expect(castles.filter(({ pages }) => pages.c1.selectedPage === "found")).toHaveLength(rivals);
  expect([comp_desk.parts.txt_count.text, comp_desk.parts.txt_addition.text]).toEqual(["x1.5", "416004 7"]);
});

it("nobody pays a price that doesn't show yet; one that the server hasn't told is asked for anew", async () => {
  await open(2);
  const { btn_jl10, btn_inspire } = view.parts.comp_desk.parts;
  bring("SCNextInspireCost", { totalCost: 100 }, { count: 1 });
  btn_inspire.emit("tap", {} as never);
  btn_jl10.emit("tap", {} as never);
  btn_inspire.emit("tap", {} as never);
  expect(sent).toEqual(["CSBattleInspire 1", "CSNextInspireCost 10", "CSNextInspireCost 10"]);
  bring("SCNextInspireCost", { totalCost: 900 }, { count: 10 });
  btn_inspire.emit("tap", {} as never);
  expect([sent.at(-1), BusinessWarData.serverData?.perCost]).toEqual(["CSBattleInspire 10", 900]);
});

it("a fight begins once the search is over; popups show again for a player who leaves before it comes", async () => {
  await open(2);
  const { btn_fight, btn_back } = view.parts.comp_desk.parts;
  btn_fight.emit("tap", {} as never);
  expect(sent).toEqual([]);
  await pass(2500);
  btn_fight.emit("tap", {} as never);
  expect([sent, ctrl.model.isStartBattle]).toEqual([["CSComFight 1"], true]);
  btn_back.emit("tap", {} as never);
  expect([ctrl.model.isStartBattle, freed.mock.calls.length]).toEqual([false, 1]);
});
