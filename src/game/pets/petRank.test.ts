import { beforeAll, expect, it } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { settings } from "../../data/settings";
import { CRobot } from "../../data/tables";
import { proto } from "../../net/proto";
import { createObject } from "../../platform/kit/Packages";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { TitleCom } from "../../ui/widgets/TitleCom";
import { useScreens } from "../../ui/widgets/trial";
import { PetRankItem } from "./PetRankItem";

beforeAll(async () => {
  await useScreens("Pet");
  addClasses({ PersonHeadItem, TitleCom, PetRankItem });
  bindComponents();
  setApp({ roleData: { id: "7" } });
  CRobot.hash.put(4, { id: 4, robot_name: "周扒皮", vip_lv: 3, head: "2", head_frame: "0" } as never);
  Object.defineProperty(settings, "robotHeads", { value: ["even", "odd"] });
});

it.each([
  ["-4", /even\.png$/],
  ["-7", /odd\.png$/],
])("the robot %s bears its own name on a pets' board", (roleId, head) => {
  const row = createObject("Pet/PetRankItem") as PetRankItem;
  const simpleRoleData = Object.assign(new proto.SimpleRoleData(), { roleId, name: "阿七", vipLevel: 6 });
  row.setData(0, Object.assign(new proto.BeastKing(), { simpleRoleData }));
  const { txt_name, txt_vip, btn_head } = row.parts;
  expect([txt_name.text, txt_vip.text]).toEqual(["阿七", "vip6"]);
  expect(btn_head.icon).toMatch(head);
});
