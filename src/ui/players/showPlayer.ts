import { App } from "../../core/App";
import { CRobot } from "../../data/tables";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { playerHead } from "../figures/looks";
import type { PersonHeadItem } from "../widgets/PersonHeadItem";
import type { TitleCom } from "../widgets/TitleCom";

/** Children by the names that `PlayerRow` of the screens gives them; a row may lack all but the first two. */
export interface PlayerLine {
  readonly parts: {
    readonly btn_head: PersonHeadItem;
    readonly txt_name: TextField;
    readonly group_vip?: KitPart;
    readonly txt_vip?: TextField;
    readonly titleCom?: TitleCom;
    readonly txt_server?: TextField;
  };
  readonly pages?: { readonly whose?: Controller<"other" | "mine"> };
}

type PlaceParts = Readonly<Record<(typeof seals)[number], KitPart>> & { readonly txt_rank: TextField };

/** What a row shows of a player. */
interface Face {
  readonly name: string;
  readonly vip: number;
  /** The address of the head's picture. */
  readonly head: string;
  readonly frame: number;
}

const GAP = 10;
const seals = ["img_rank1", "img_rank2", "img_rank3"] as const;

/** Robots have negative ids and look as their table row says. */
export function faceOf(player: proto.SimpleRoleData): Face {
  const { roleId, name, vipLevel, headBox } = player;
  const robot = Number(roleId) < 0 ? CRobot.take(-Number(roleId)) : null;
  return robot
    ? {
        name: robot.robot_name,
        vip: robot.vip_lv,
        head: RoleUtils.getHeadUrl(Number(robot.head)) ?? "",
        frame: Number(robot.head_frame),
      }
    : { name, vip: vipLevel, head: playerHead(player), frame: headBox };
}

/** The player as others see him, for the row that tells his own place. */
export function ownFace(): proto.SimpleRoleData {
  const { roleData } = App;
  return {
    ...(roleData.simpleRoleData as proto.SimpleRoleData),
    roleId: roleData.id,
    sex: roleData.sex,
    name: roleData.name,
    vipLevel: roleData.vip,
    roleLevel: roleData.lvl,
    curIdSkin: roleData.curSkinId,
    headId: roleData.currHeadId,
    headBox: roleData.headKuangId,
    title: roleData.chengHao,
    effectTitle: roleData.selectAdorning[2] || -1,
  };
}

/**
 * Shows a player's head with its frame, name, VIP, title and server. A tap on the head opens the player's card, except
 * for robots. Without a player, the head is empty and has no name.
 *
 *     setData(member: proto.GangMemberStruct): void {
 *       showPlayer(this, member.simpleRole);
 *       this.parts.txt_income.text = …
 */
export function showPlayer({ parts, pages }: PlayerLine, player: proto.SimpleRoleData | null): void {
  const { btn_head, txt_name, group_vip, txt_vip, titleCom, txt_server } = parts;
  if (!player) {
    btn_head.setItemData("", "");
    btn_head.cleanIcon();
    txt_name.text = "";
    return;
  }
  const { name, vip, head, frame } = faceOf(player);
  btn_head.setItemData(head, "");
  btn_head.setHeadBox(frame);
  btn_head.isShowName(false);
  btn_head.setClickHeadInfo(Number(player.roleId) > 0 ? player : null);
  txt_name.text = name;
  if (txt_vip) txt_vip.text = `vip${vip}`;
  if (group_vip) {
    group_vip.visible = vip > 0;
    group_vip.x = txt_name.x + Math.min(txt_name.textWidth, txt_name.width) + GAP;
  }
  titleCom?.setTitle(player);
  if (txt_server) {
    txt_server.text = RoleUtils.getServerName(player.serverNumber);
    if (titleCom) txt_server.x = titleCom.x + titleCom.lineWidth + GAP;
  }
  if (pages?.whose) pages.whose.selectedPage = player.roleId === App.roleData.id ? "mine" : "other";
}

/** The place on a board: a seal for the first three. */
export function showPlace(parts: PlaceParts, place: number): void {
  seals.forEach((name, i) => {
    parts[name].visible = place === i + 1;
  });
  parts.txt_rank.text = place > seals.length ? `${place}` : "";
}
