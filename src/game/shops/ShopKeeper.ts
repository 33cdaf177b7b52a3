import type { BaseView } from "../../core/view/BaseView";
import type { Component } from "../../platform/kit/Component";
import { PersonFigure } from "../../ui/figures/PersonFigure";

const SCALE = 0.72;
const GREET_MS = 6000;

interface Hall {
  readonly frame: Component<{ comp_scene: Component<{ comp_keeper: Component }> }>;
}

/** The keeper behind the counter of a `ShopHall`, who greets players who stay. */
export class ShopKeeper {
  private readonly figure: PersonFigure;

  constructor(private readonly view: BaseView & { readonly parts: Hall }) {
    this.figure = new PersonFigure(view.parts.frame.parts.comp_scene.parts.comp_keeper, SCALE);
  }

  /** To be called each time the view shows, and when another keeper takes over. */
  show(model: string): void {
    this.figure.show({ model });
    this.view.removeTimer(this.greet, this);
    this.view.addTimer(GREET_MS, -1, this.greet, this);
  }

  private greet(): void {
    this.figure.act("wave");
  }
}
