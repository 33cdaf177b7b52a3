// Every picture the client asks for by path, drawn after its folder and name.
import { vehiclePicture } from "../figures/vehicles";
import { place } from "../places";
import { yardPiece } from "../places/jailThings";
import { roadPicture } from "../road";
import { houseView, title } from "../scenes/backgrounds";
import { building } from "../town/building";
import { factory } from "../town/goldWashers";
import { landCell } from "../town/land";
import { pieces } from "../town/pieces";
import { road } from "../town/roads";
import { standing } from "../town/standing";
import { featureIcon } from "./features";
import { graded } from "./frames";
import { giftPicture } from "./gifts";
import { gradeFlag } from "./gradeFlags";
import { contribution, job } from "./guildWorks";
import { healthBars } from "./healthBars";
import { itemIcon } from "./items";
import { medal } from "./medals";
import type { Picture } from "./Picture";
import { diner, head, person } from "./portraits";
import { raceCard } from "./raceCards";
import { rankCard } from "./rankCards";
import { banner, skillIcon } from "./systems";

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

/** The road behind a vehicle, by `CChapterCarriage.scene`. */
const behindVehicle: Record<string, string> = { carriage_land: "pass_bg_1", carriage_water: "pass_bg_4" };

/** What draws the pictures of each folder. */
const folders: Record<string, Draw> = {
  "image/itemIcon/": itemIcon,
  "image/head/": head,
  "image/headIcon/": person("head", 140),
  "image/headIcon/servant/": person("head", 140),
  "image/headIcon/wife/": person("head", 140),
  "image/diner/": diner,
  "image/half/": (name) => vehiclePicture(name) ?? giftPicture(name) ?? person("half", 340)(name),
  "image/full/": (name) => vehiclePicture(name) ?? person("full", 560)(name),
  "image/npc/": person("full", 420),
  "image/servant/cell/": person("card", 220),
  "image/servant/kuang/": (name) => graded(name.startsWith("YX_PZ_Up") ? "cardCrest" : "cardFrame")(name),
  "image/bosom/kuang/": graded("cardFrame"),
  "image/bosom/smallIcon/": (name) => person("head", 90)(name.replace("bosom", "noble")),
  "image/rank/kuang/": rankCard,
  "image/title/": graded("quality"),
  "image/build/": (name) => contribution(name) ?? yardPiece(name) ?? factory(name) ?? building(name),
  "image/build/product/": itemIcon,
  "image/build/bg/": houseView,
  "image/passCity/bigIcon/": building,
  "image/passCity/twoBuild/": roadPicture,
  "image/SystemOpen/": featureIcon("icon", 160),
  "image/funcIcon/": (name) => medal(name) ?? featureIcon("entrance", 110)(name),
  "image/jumpIcon/": featureIcon("jump_icon", 96),
  "image/skillIcon/": skillIcon,
  "image/guild/": (name) => job(name) ?? banner(name),
  "image/bg/LD_qizhi/": gradeFlag,
  "image/bg/": (name) => roadPicture(behindVehicle[name] ?? ""),
  "image/bigBg/": (name) => raceCard(name) ?? place(name),
  "image/bigBg/map/": cellOf,
  "image/loader/": title,
  "image/place/": place,
  "image/world/": (name) => healthBars[name]?.(),
  "map/": onTheMap,
};

/** The picture for a path such as "resource/assets/image/head/101.png". */
export function picture(path: string): Picture | undefined {
  const [, folder = "", name = ""] = /^resource\/assets\/(.+\/)([^/]+)\.(?:png|jpg)$/.exec(path) ?? [];
  return name ? folders[folder]?.(name) : undefined;
}
