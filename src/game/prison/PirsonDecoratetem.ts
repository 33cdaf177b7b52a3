import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import type { CPrisonBuild } from "../../data/tables";
import { hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonUtils } from "./PrisonUtils";

type Decoration = Readonly<CPrisonBuild>;

/** A decoration is built, still out of reach, in line to replace an earlier one, or something new. */
export type DecorationState = "built" | "locked" | "upgrade" | "open";

export function stateOf({ id, lv, type }: Decoration): DecorationState {
  if (PrisonUtils.hasBuilded(id)) return "built";
  if (lv > PrisonUtils.Model.prisonLevel) return "locked";
  return type !== PrisonConsts.BELL && PrisonUtils.hasSameType(id) ? "upgrade" : "open";
}

/** Whether a decoration can be built now: nothing is in the way, and the player has what it costs. */
export function canBuild(row: Decoration): boolean {
  const state = stateOf(row);
  const [item, count] = pairIn(row.cost);
  return (state === "open" || state === "upgrade") && BagUtils.getCountById(item) >= count;
}

/** Something that can be built in the yard. */
export class PirsonDecoratetem extends BaseItemView.of("Prison/decoratetem") {
  private row: Decoration | undefined;

  override initSkin(): void {
    hangBadge(
      this,
      () => RedPointUtil.getPoinFlagBySysId(EsystemType.PRISON) && !!this.row && canBuild(this.row),
    );
  }

  setData(row: Decoration): void {
    this.row = row;
    this.title = row.build_name;
    this.icon = PathConfig.getBuildIconUrl(row.model);
    this.pages.c1.selectedPage = stateOf(row);
  }
}
