import { beforeAll, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CRobot } from "../../data/tables";
import { proto } from "../../net/proto";
import { createObject } from "../../platform/kit/Packages";
import { PersonHeadItem } from "../widgets/PersonHeadItem";
import { TitleCom } from "../widgets/TitleCom";
import { useScreens } from "../widgets/trial";
import { showPlayer } from "./showPlayer";

class RankdetailItem extends BaseItemView.of("UILibNew/RankInfoItem0") {}

const openRoleHead = vi.fn();
let row: RankdetailItem;

beforeAll(async () => {
  await useScreens("Guild");
  addClasses({ PersonHeadItem, TitleCom, RankdetailItem });
  bindComponents();
  setApp({ roleData: { id: "7" }, RoleHeadInfo: { openRoleHead } });
  CRobot.hash.put(3, { id: 3, robot_name: "周扒皮", vip_lv: 3, head: "2", head_frame: "0" } as never);
  row = createObject("UILibNew/RankInfoItem0") as RankdetailItem;
});

it.each([
  ["another player", "8", { name: "[b]甲[/b]", vipLevel: 0 }, "[b]甲[/b]", false, "other", 1],
  ["the player", "7", { name: "乙", vipLevel: 12 }, "乙", true, "mine", 1],
  ["a robot, who has no card", "-3", {}, "周扒皮", true, "other", 0],
])("a reused row shows %s", (_, roleId, fields, name, hasVip, whose, cards) => {
  openRoleHead.mockClear();
  showPlayer(row, Object.assign(new proto.SimpleRoleData(), { roleId, effectTitle: -1 }, fields));
  const { txt_name, group_vip, btn_head } = row.parts;
  expect([txt_name.text, group_vip.visible, row.pages.whose.selectedPage]).toEqual([name, hasVip, whose]);
  btn_head.emit("tap", {} as never);
  expect(openRoleHead).toHaveBeenCalledTimes(cards);
});

it.each(["UILibNew/RankInfoItem0", "Guild/agreeItem"])("the longest name stays legible in %s", (address) => {
  const [characters, smallest] = [8, 16];
  const name = createObject(address)?.getChildByName("txt_name");
  expect(name?.width).toBeGreaterThanOrEqual(characters * smallest);
});
