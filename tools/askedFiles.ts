// Every file that the client asks for by its path, beside what the build packs and compiles.
import { clips } from "../content/art/effects/clips";
import { bodyPart } from "../content/art/figures/bodies";
import { passersBy } from "../content/art/figures/cast";
import type { DrawnPart } from "../content/art/figures/DrawnPart";
import { effect, effectNames } from "../content/art/figures/effects";
import { castNames } from "../content/art/pictures/cast";
import { healthBars } from "../content/art/pictures/healthBars";
import { raceTypes } from "../content/art/pictures/raceCards";
import { rows, rowWith, text } from "../content/art/pictures/rows";
import { placeNames } from "../content/art/places";
import { houseLooks, sites } from "../content/art/places/inspectedTown";
import { GIANT_NAME } from "../content/art/skeletons";
import { pieces } from "../content/art/town/pieces";
import { roadNames } from "../content/art/town/roads";
import { trees } from "../content/map/ground";
import { boats, estate, scenery } from "../content/map/things";
import { soundNames } from "../content/sound/effects";
import { musicNames } from "../content/sound/music";
import { actDataPath, sheetPath } from "../src/engine/avatar/EGlobal";
import { MapConst } from "../src/engine/map/MapConst";
import { lights } from "../src/game/chapters/road/lights";
import { picturesOf } from "../src/game/chapters/road/pictures";
import { allWearers } from "../src/ui/figures/wearers";
import { site } from "./build";
import { readAll } from "./readAll";

/** What stands in columns such as "CItem.Icon": one name in a cell, or several. */
const named = (...columns: string[]): string[] =>
  columns.flatMap((column) => {
    const [table = "", field = ""] = column.split(".");
    return rows(table).flatMap((row) => text(row, field).match(/[\w-]+/g) ?? []);
  });

const upTo = (count: number, first = 1) => Array.from({ length: count }, (_, i) => i + first);

/** The names of all people with a portrait; some also go by a number. */
const people = () => castNames().filter((name) => /\D/.test(name));
const modules = Object.keys(sites);
/** Players in every dress that they can wear. */
const players = () =>
  rows("CIdentitySkin").flatMap((row) =>
    allWearers(text(row, "painting"), row.sex === 1 ? ["man"] : row.sex === 2 ? ["woman"] : undefined),
  );
/** Without the blue and the red dresses, which people only wear on a stage. */
const inOwnColours = (name: string) => /\d$/.test(name);
/** The portraits with which players begin. */
const firstHeads = () =>
  named("CIdentity.head_id").map((id) => text(rowWith("CAdorning", "id", id), "painting"));
const captives = () => named("CPrisonerType.full1", "CPrisonerType.full2");
const qualities = () => named("CGuest.quality");

/** The views behind what players build. */
const businesses = () =>
  rows("CBuildingBasic").flatMap((row) => (row.built === 1 && text(row, "background")) || []);

/** The names that the client's code writes itself, if only in part: `G_XB_BG${scene}`. */
function inCode(names: readonly string[]): string[] {
  const stem = (name: string) => name.replace(/[_\d]+$/, "");
  const written = readAll("src", /\.ts$/).flatMap((code) => code.match(/(?<=["`/])\w+(?=["`$])/g) ?? []);
  const stems = new Set(written.map(stem));
  return names.filter((name) => stems.has(stem(name)));
}

/** The names of the files at each address, where "*" stands for the name. */
const addresses: Readonly<Record<string, () => readonly (string | number)[]>> = {
  "assets/image/itemIcon/*.png": () => named("CItem.Icon", "CBeauty.skinIcon"),
  "assets/image/head/*.png": () => [
    ...castNames(),
    ...named("CAdorning.painting", "CAdorning.painting2", "CMansion.painting"),
    ...firstHeads()
      .flatMap((head) => allWearers(head))
      .filter(inOwnColours),
  ],
  "assets/image/diner/*.png": () => [
    ...rows("CAdorning")
      .filter(({ type }) => type === 1)
      .map((row) => text(row, "painting")),
    ...firstHeads()
      .flatMap((head) => allWearers(head))
      .filter(inOwnColours),
  ],
  "assets/image/half/*.png": () => [
    ...captives(),
    ...named("CGuest.half", "CBeauty.half", "CAnimal.half", "CSkin.half", "CIdentitySkin.painting"),
    ...players().filter(inOwnColours),
    ...named("CChapterCarriage.painting", "CPrisonEvent.picture1", "CPrisonEvent.picture2"),
  ],
  "assets/image/full/*.png": () => named("CGuest.usePng", "CChapterCarriage.painting2"),
  "assets/image/servant/cell/*.png": () => named("CGuest.head"),
  "assets/image/servant/kuang/MK_pinzhiK_*.png": qualities,
  "assets/image/servant/kuang/YX_PZ_Up_*.png": qualities,
  "assets/image/rank/kuang/P_paihangbang_k_*.png": () => upTo(4),
  "assets/image/build/*.png": () =>
    named(
      "CBuildingBasic.initial_build",
      "CPartyBuild.background",
      "CFactory.model",
      "CPrisonBuild.model",
      "CPrisonBuild.photo",
    ),
  "assets/image/build/bg/*.png": () => [...named("CMansion.icon"), ...businesses()],
  "assets/image/build/product/*.png": () => named("CBuildingBasic.res_icon"),
  "assets/image/passCity/twoBuild/pass_half_*.png": () => upTo(lights.length),
  "assets/image/SystemOpen/*.png": () => named("CSystemOpen.icon"),
  "assets/image/funcIcon/*.png": () =>
    named("CSystemOpen.entrance", "CActivity.icon", "CActivityLimit.icon", "CChatNotice.icon", "CVip.icon"),
  "assets/image/jumpIcon/*.png": () => named("CSystemOpen.jump_icon"),
  "assets/image/skillIcon/*.png": () =>
    named("CSkillGift.icon", "CBeautyEarnSkill.icon", "CSkillBeauty.icon"),
  "assets/image/guild/*.png": () => named("CPartyflag.exp", "CPartyJob.background"),
  "assets/image/bg/LD_qizhi/*.png": () => named("CIdentityGrade.picture"),
  "assets/image/bg/*.png": () => named("CChapterCarriage.scene"),
  "assets/image/loader/*.png": () => ["login"],
  "assets/image/place/*.png": () => inCode(placeNames),
  "assets/image/place/townHouse_*.png": () =>
    modules.flatMap((module) => houseLooks.map((look) => `${module}${look}`)),
  "assets/image/bigBg/*.png": () => [...inCode(placeNames), ...named("CBanquet.background")],
  "assets/image/bigBg/*.jpg": () => inCode(placeNames),
  "assets/image/bigBg/shi_cha_module_*.png": () => modules,
  "assets/image/bigBg/CB_MB_ditu*.png": () => raceTypes,
  "assets/image/bigBg/map/*.jpg": () =>
    upTo(Math.ceil(MapConst.mapMaxWidth / MapConst.mapScreenW), 0).flatMap((column) =>
      upTo(Math.ceil(MapConst.mapMaxHeight / MapConst.mapScreenH), 0).map((row) => `${column}_${row}`),
    ),
  "assets/image/world/*.png": () => Object.keys(healthBars),
  "assets/map/*.png": () => [
    ...Object.keys(pieces),
    ...roadNames.map((name) => `road_${name}`),
    ...Object.values(trees),
    ...[...estate, ...scenery, ...boats].map(([model]) => model),
    ...named("CBuildingBasic.initial_build", "CBuildingGrade.build_model", "CBuildingGrade.goods_model"),
    ...named("CCrops.model"),
  ],
  "assets/image/emoji.*": () => ["json", "png"],
  "assets/effect/*.json": () => Object.keys(clips),
  "assets/effect/*.png": () => Object.keys(clips),
  "assets/audio/sound/*.mp3": () => soundNames,
  "assets/audio/bgm/*.mp3": () => musicNames,
  "assets/audio/dialogue/*.mp3": () => [
    ...named(
      "CGuest.getVoice",
      "CGuest.showVoice",
      "CBeauty.getVoice",
      "CBeauty.showVoice",
      "CAnimal.getVoice",
    ),
    ...named("CPupilShow.getVoive", "CPupilShow.childVoice", "CPupilShow.youthVoice"),
    ...named("CStory.sound", "CTaskGuideStep.voice"),
  ],
};

/** The files of a body or an effect: its acts, and a sheet for each act from each side. */
function sheetsOf(partName: string, { acts }: DrawnPart): string[] {
  const sheets = Object.entries(acts).flatMap(([act, { dirs }]) =>
    upTo(dirs, 0).map((dir) => sheetPath(partName, act, dir)),
  );
  return [actDataPath(partName), ...sheets];
}

const bodies = () => [
  ...passersBy,
  ...["MC001", "ldjk001", "sc10000", "sc10001"],
  ...captives(),
  ...named("CChapterCarriage.model"),
  ...named("CCrops.model").map((name) => `sc${name}`),
  ...named("CChapterEnemy.model", "CChapterEvent.npc_1").map((name) => `road_${name}`),
];

/** Pictures that the compiled screens name. */
const inScreens = () =>
  readAll(`${site}/resource/ui`, /\.json$/).flatMap(
    (screen) => screen.match(/resource\/assets\/[\w/-]+\.\w+/g) ?? [],
  );

export const askedFiles = (): ReadonlySet<string> =>
  new Set([
    ...Object.entries(addresses).flatMap(([address, names]) =>
      names().map((name) => `resource/${address.replace("*", String(name))}`),
    ),
    ...[...people(), ...players(), GIANT_NAME].flatMap((name) =>
      ["png", "atlas", "json"].map((kind) => `resource/assets/spine/${name}.${kind}`),
    ),
    ...bodies().flatMap((name) => sheetsOf(`mid_${name}`, bodyPart(name))),
    ...effectNames.flatMap((name) => sheetsOf(`eid_${name}`, effect(name))),
    ...upTo(lights.length).flatMap(picturesOf),
    ...inScreens(),
  ]);
