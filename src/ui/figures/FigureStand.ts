import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { fitFigure } from "./fitFigure";
import type { Look } from "./looks";
import { PersonFigure } from "./PersonFigure";

/** How large a person is drawn on a screen of the usual height. */
const SCALE = 0.72;
/** Effects are drawn for the small people of the map, so they are enlarged here. */
const EFFECT_SCALE = 2.4;
/** How long an effect keeps out the next one; else a held button would heap them up. */
const EFFECT_MS = 300;

type Frame = Component<{
  comp_scene: Component;
  comp_stand: Component<{ comp_hero: Component; comp_effect: Component }>;
}>;

/** The person whom a full screen is about, between scene and desk. The screen's drawing has a `Stand`. */
export class FigureStand {
  readonly holder: Component;
  private readonly figure: PersonFigure;
  private readonly effect = new Effect();
  private effectAt = Number.NEGATIVE_INFINITY;

  /** `room` is the height between eaves and desk on a screen of the usual height. */
  constructor(
    private readonly frame: Frame,
    private readonly room: number,
  ) {
    const { comp_hero, comp_effect } = frame.parts.comp_stand.parts;
    this.holder = comp_hero;
    this.figure = new PersonFigure(comp_hero, SCALE);
    comp_effect.addChild(this.effect);
    this.effect.scaleX = this.effect.scaleY = EFFECT_SCALE;
  }

  fit(): void {
    fitFigure(this.frame, this.room);
  }

  show(look: Look | null): void {
    this.figure.show(look);
  }

  rejoice(): void {
    this.figure.act("joy");
  }

  /** Light runs around the figure. */
  shine(): void {
    const now = performance.now();
    if (now - this.effectAt <= EFFECT_MS) return;
    this.effectAt = now;
    this.effect.loadEffect("ui002");
  }
}
