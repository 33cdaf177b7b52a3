// Every picture the client asks for by path, drawn after its folder and name.
import { background, behindBuilding, roadside } from "../scenes/backgrounds";
import { building } from "../town/building";
import { landCell } from "../town/land";
import { pieces } from "../town/pieces";
import { road } from "../town/roads";
import { standing } from "../town/standing";
import { graded } from "./frames";
import { itemIcon } from "./items";
import type { Picture } from "./Picture";
import { head, person } from "./portraits";
import { banner, entryIcon, jumpIcon, skillIcon } from "./systems";

export type { Picture } from "./Picture";

type Draw = (name: string) => Picture | undefined;

const cellOf = (name: string) => {
  const [column, row] = name.split("_").map(Number);
  return column !== undefined && row !== undefined && column >= 0 && row >= 0
    ? landCell(column, row)
    : undefined;
};

/** Roads and marks lie on the estate's ground; everything else stands on it. */
const onTheMap = (name: string) =>
  name.startsWith("road_") ? road(name.slice(5)) : (pieces[name]?.() ?? standing(name));

/** By folder. */
const folders: Record<string, Draw> = {
  "image/itemIcon/": itemIcon,
  "image/head/": head,
  "image/headIcon/": person("head", 140),
  "image/headIcon/servant/": person("head", 140),
  "image/headIcon/wife/": person("head", 140),
  "image/half/": person("half", 340),
  "image/full/": person("full", 560),
  "image/npc/": person("full", 420),
  "image/servant/cell/": person("half", 200),
  "image/servant/kuang/": graded("cardFrame"),
  "image/bosom/kuang/": graded("cardFrame"),
  "image/bosom/smallIcon/": person("head", 90),
  "image/rank/kuang/": graded("cardFrame"),
  "image/title/": graded("quality"),
  "image/build/": building,
  "image/build/product/": itemIcon,
  "image/build/bg/": behindBuilding,
  "image/passCity/bigIcon/": building,
  "image/passCity/twoBuild/": roadside,
  "image/SystemOpen/": entryIcon("icon", 160),
  "image/funcIcon/": entryIcon("entrance"),
  "image/jumpIcon/": jumpIcon,
  "image/skillIcon/": skillIcon,
  "image/guild/": banner,
  "image/bg/LD_qizhi/": banner,
  "image/bg/": roadside,
  "image/bigBg/": background,
  "image/bigBg/map/": cellOf,
  "image/loader/": background,
  "map/": onTheMap,
};

/** The picture for a path such as "resource/assets/image/head/101.png". */
export function picture(path: string): Picture | undefined {
  const [, folder = "", name = ""] = /^resource\/assets\/(.+\/)([^/]+)\.(?:png|jpg)$/.exec(path) ?? [];
  return name ? folders[folder]?.(name) : undefined;
}
