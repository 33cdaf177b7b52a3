import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import type { Button } from "../../platform/kit/Button";
import type { Component } from "../../platform/kit/Component";
import type { ScrollPane } from "../../platform/kit/list/ScrollPane";
import { hangBadge } from "../../ui/badge/news";
import { SenateUtils } from "./SenateUtils";

/** Height of a usual screen, and how much the painted hall reaches above it. */
const [SCREEN, ABOVE] = [1334, 131];
/** Height of the floor before the nearest seats. Low screens leave it out, to show the head of the farthest founder. */
const FLOOR = 38;
/** The share of a tall screen's extra height that comes above the seats. */
const RAISED = 0.45;

type Scrolling = Component<Screens["Senate/Scene_Senate"]> & { readonly scrollPane: ScrollPane };

interface Seat {
  readonly id: number;
  readonly button: Button;
}

/** The hall: a founder in bronze for each row of `CSenate` leads to the seat. */
export class SenateScene {
  private readonly seats: readonly Seat[];
  private gleamed = 0;

  constructor(private readonly hall: Scrolling) {
    this.seats = SenateUtils.getYuanlaoList().flatMap(({ id, senate_name }, i) => {
      const button = hall.parts.comp_hall.getChild<Button>(`btn_${i}`);
      if (!button) return [];
      button.title = senate_name;
      button.on("tap", () => App.ViewMgr.openPanel("SenateHouseView", [id]), this);
      hangBadge(button, () => this.isWaiting(id));
      return [{ id, button }];
    });
  }

  /** Low screens show the lower part of the hall, tall ones more of its dome. */
  fit(height: number): void {
    const { comp_hall } = this.hall.parts;
    comp_hall.y = Math.max(0, height - SCREEN) * RAISED - ABOVE;
    comp_hall.height = Math.max(height, SCREEN - FLOOR) - comp_hall.y;
    this.hall.scrollPane.scrollToEnd();
  }

  /** Light runs over the founders whose seats have news, one at a time. */
  gleam(): void {
    const waiting = this.seats.filter(({ id }) => this.isWaiting(id));
    waiting[this.gleamed++ % waiting.length]?.button.playTransition("t_gleam");
  }

  private isWaiting(seatId: number): boolean {
    return SenateUtils.Model.redPointTilles.includes(seatId);
  }
}
