// What the guide points at on the estate.
import { App } from "../../core/App";
import type { Build } from "../../estate/Build";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { BuildUtils } from "../buildings/BuildUtils";
import type { Step } from "./GuideEngine";
import { getBestBusiness } from "./income";
import type { Target } from "./Target";

/** A field takes touches on more than its picture. */
const FIELD = { width: 218, height: 167 };
/** The `CTaskGuideStep.buildLvl` of steps that mean the first of two buildings that are alike. */
const OF_A_PAIR = -1;

const scene = () => App.LayerMgr.mainScene;

/** Buildings that are found by their state, not by their kind. */
const searches: Readonly<Record<string, (step: Step) => Build | null>> = {
  findHideLvlBuildById: ({ buildId }) => BuildUtils.findHideLvlBuildById(buildId),
  findBestBusiness() {
    const kind = getBestBusiness();
    if (!kind) return null;
    // The first building of the kind may still be under construction.
    return BuildUtils.findFinished(kind) ?? scene()?.findBuildById(kind) ?? null;
  },
  findCanAppointBuild: () => BuildUtils.findCanAppointBuild(),
  farmland: () => BuildUtils.findFaramlandBuild(),
};

/** What floats over the map, by `CTaskGuideStep.viewName2`. */
const bars: Readonly<Record<string, () => Component | null | undefined>> = {
  operationView: () => scene()?.operationView,
  OperationView2: () => scene()?.operationView2,
};

/** Buttons of the bank. */
const bankButtons: Readonly<Record<string, () => KitPart | undefined>> = {
  kuojianBtn: () => scene()?.bankTaps.kuojianBtn,
  miningBtn: () => scene()?.bankTaps.miningBtn,
};

const isBankButton = ({ comName }: Step): boolean => comName in bankButtons;

function findBuilding({ buildId, buildLvl }: Step): Build | null {
  const level = buildLvl > 0 ? buildLvl : undefined;
  return (buildId > 0 && scene()?.findBuildById(buildId, buildLvl === OF_A_PAIR, level)) || null;
}

export function findOnMap(step: Step): Target | null {
  const { viewName2, comName } = step;
  const bar = bars[viewName2]?.();
  const button = bar ? bar.isSeen && bar.getChild<KitPart>(comName) : bankButtons[comName]?.();
  if (viewName2 in bars || isBankButton(step)) return button ? { com: button } : null;
  const build = searches[comName]?.(step) ?? findBuilding(step);
  const com = build && touchArea(build, comName === "farmland" ? FIELD : undefined);
  return com ? { com, build } : null;
}

/** The touch area of a building. Without a picture, or before it has come, one is made where that would be. */
function touchArea(build: Build, size?: typeof FIELD): Component | undefined {
  const { selfCom, tilesGroup } = build;
  if (!selfCom || selfCom.width) return selfCom;
  if (size) {
    selfCom.setSize(size.width, size.height);
    selfCom.setXY(-size.width / 2, -size.height / 2);
  } else {
    const { y, height } = tilesGroup.getBounds();
    selfCom.setSize(2 * Math.abs(selfCom.x), y + height - selfCom.y);
  }
  return selfCom;
}
