import type { proto } from "../../net/proto";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { type Look, playerLook } from "../../ui/figures/looks";
import type { TitleCom } from "../../ui/widgets/TitleCom";

const GAP = 10;

interface Parts {
  readonly comp_name: {
    readonly parts: {
      readonly txt_name: TextField;
      readonly group_vip: KitPart;
      readonly txt_vip: TextField;
    };
  };
  readonly titleCom?: TitleCom;
}

/** Fills a `SenatorName` and a `SenatorTitle`, and returns how the senator looks. */
export function showSenator({ comp_name, titleCom }: Parts, player: proto.SimpleRoleData): Look {
  const { txt_name, group_vip, txt_vip } = comp_name.parts;
  txt_name.text = player.name;
  txt_vip.text = `vip${player.vipLevel}`;
  group_vip.visible = player.vipLevel > 0;
  const length = Math.min(txt_name.textWidth, txt_name.width);
  group_vip.x = txt_name.x + (txt_name.width + length) / 2 + GAP;
  titleCom?.setTitle(player);
  return playerLook(player);
}
