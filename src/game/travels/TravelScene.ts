import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { rowsOf } from "../../data/rows";
import { CTravel } from "../../data/tables";
import type { Button } from "../../platform/kit/Button";
import type { Component } from "../../platform/kit/Component";
import type { ScrollPane } from "../../platform/kit/list/ScrollPane";

/** Height of the map's picture, and of the part that a usual screen shows. */
const [PICTURE, SCREEN] = [1624, 1334];
/** What lies over the map at its upper and lower edge. */
const [EAVE, FOOT] = [110, 140];

type Scrolling = Component<Screens["Travel/Scene_Travel"]> & { readonly scrollPane: ScrollPane };

/** The map: a place for each row of `CTravel`. */
export class TravelScene {
  private readonly spots: Component[] = [];

  constructor(private readonly map: Scrolling) {
    for (const [i, row] of rowsOf(CTravel).entries()) {
      const spot = map.parts.comp_map.getChild<Component>(`build_${i}`);
      if (!spot) continue;
      this.spots[i] = spot;
      const board = spot.getChild<Button>("btn_anniu");
      if (board) board.title = row.spot_name;
      spot.on("tap", () => App.ViewMgr.openPanel("TravelGirlsView", [row]), this);
    }
  }

  /** Low screens show a piece of the map, tall ones more sky. */
  fit(height: number): void {
    this.map.parts.comp_map.y = Math.min(0, Math.max(height, SCREEN) - PICTURE);
    this.map.scrollPane.scrollToEnd();
  }

  getCurrObj(spotId: number): Component | null {
    return this.spots[spotId - 1] ?? null;
  }

  glideTo({ y, height }: Component): void {
    const top = this.map.parts.comp_map.y + y - EAVE;
    this.map.scrollPane.scrollToView({ x: 0, y: top, width: 0, height: EAVE + height + FOOT }, true);
  }

  setButStatus(isOn: boolean): void {
    for (const spot of this.spots) spot.touchable = isOn;
  }

  playShake(spot: Component, onEnd: () => void): void {
    spot.playTransition("t_shake", { onEnd, owner: this });
  }
}
