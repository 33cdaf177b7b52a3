import { App } from "../core/App";
import { MovieClipBase } from "../core/clips/MovieClipBase";
import { PoolMgr } from "../core/collections/PoolMgr";
import { CTextId } from "../core/text/CTextId";
import { PathConfig } from "../core/text/PathConfig";
import { ItemModeData } from "../engine/map/ItemModeData";
import { BuildConts } from "../game/buildings/BuildConts";
import { checkIsInProduct } from "../game/buildings/ownBuildings";
import { TextField } from "../platform/text/TextField";
import { after } from "../platform/time/Timers";
import { tween } from "../platform/time/Tween";
import { EsystemType } from "../ui/open/EsystemType";
import { Build } from "./Build";
import type { MapView } from "./MapView";

/** How far two buildings part before they meet, by the width of the footprint. */
const apart: Readonly<Record<number, number>> = { 2: 80, 4: 120 };
const APART = 100;
/** Where the glow lies, from the building's position. Its height depends on the width of the footprint. */
const GLOW_X = -128;
const glowY: Readonly<Record<number, number>> = { 2: -200 };
const GLOW_Y = -250;
const LEVEL_MS = 800;
const LEVEL_FADE_MS = 100;
const LEVEL_STAYS_MS = 500;
const SMALL = 0.3;
const GROWTH_MS = 200;

/** The building under another one with which that would merge: of the same kind and level. */
export function findTwin(map: MapView, building: Build): Build | null {
  const { data, model } = building;
  const level = data?.getBuildLv();
  if (!level || data?.checkIsFullLv()) return null;
  const isTwin = (one: unknown): one is Build =>
    one instanceof Build &&
    one !== building &&
    one.model.modeId === model.modeId &&
    one.model.interType === ItemModeData.INTER_CLICK_MOVE &&
    one.data?.getBuildLv() === level &&
    building.hitBuild(one);
  return map.buildLayer.children.find(isTwin) ?? null;
}

const goodsTexts = { 1: CTextId.cId_407071, 2: CTextId.cId_407070 };

/** Whether buildings can merge now. If not, a tip tells what stands in the way. */
export function canMerge(...buildings: readonly Build[]): boolean {
  if (buildings.some(({ building }) => building)) {
    App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_407027));
    return false;
  }
  if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_UPLVL, true).val) return false;
  for (const { data } of buildings) {
    const state = data && checkIsInProduct(data.objId);
    if (!state) continue;
    App.TipsMgr.ScaleTips(App.LangMgr.format(goodsTexts[state]));
    return false;
  }
  return true;
}

/** Lets two buildings meet at the place of the one that stays. */
export function playMeeting(stays: Build, goes: Build, then: () => void): void {
  const { x, y } = stays;
  const distance = apart[stays.model.gridW] ?? APART;
  goes.setXY(x - distance, y);
  stays.setXY(x + distance, y);
  tween<Build>(goes).to({ x }, BuildConts.MERGE_TIME, "backInOut");
  tween<Build>(stays).to({ x }, BuildConts.MERGE_TIME, "backInOut").call(then);
}

/** The merged building rises out of light, under its new level. */
export function playGrowth(building: Build): void {
  const { owner, x, y, model } = building;
  if (!owner) return;
  building.scaleX = building.scaleY = SMALL;
  tween<Build>(building).to({ scaleX: 1, scaleY: 1 }, GROWTH_MS, "elasticInOut");
  const glow = owner.effLayer2.addChild(PoolMgr.create(MovieClipBase, "buildUpLvl"));
  glow.setXY(x + GLOW_X, y + (glowY[model.gridW] ?? GLOW_Y));
  glow.playMC(PathConfig.getEffectUrl("buildUpLvl"), 1, true, () => PoolMgr.recover(glow));
  const level = building.data?.getBuildLv();
  after(LEVEL_MS, () => showLevel(owner, x, glow.y, `Lv ${level}`));
}

function showLevel({ effLayer2 }: MapView, x: number, y: number, text: string): void {
  const field = effLayer2.addChild(new TextField({ text, font: "ui://UILibNew/LDFont" }));
  field.setXY(x - field.width / 2, y + 60);
  field.alpha = 0;
  tween<TextField>(field)
    .to({ alpha: 1 }, LEVEL_FADE_MS)
    .wait(LEVEL_STAYS_MS)
    .to({ alpha: 0 }, LEVEL_FADE_MS)
    .call(field.dispose, field);
}
