import { App } from "../../core/App";
import { Effect } from "../../engine/avatar/Effect";
import { RoleUtils } from "../../net/role/RoleUtils";
import type { Component } from "../../platform/kit/Component";
import { after } from "../../platform/time/Timers";
import { drawBadges, hangBadge } from "../../ui/badge/news";

const FLASH_MS = 720;
/** The middle of the button's picture, from its top. */
const MIDDLE = 46;

const isReady = () => App.roleData.castleMissionArr.length > 0 && RoleUtils.isLingdDiEnabledLevel();

/** The button that raises the player's rank. It shines when the next rank can be had. */
export class CastleButton {
  private light: Effect | null = null;

  constructor(private readonly button: Component) {
    hangBadge(button, isReady);
  }

  draw(): void {
    this.light?.dispose();
    this.light = this.play(isReady() ? "Dl005" : "Dl004", this.button, 0);
    drawBadges();
  }

  /** Flashes where the button will be. */
  arrive(then: () => void): void {
    const { parent, x, y } = this.button;
    if (!parent) return;
    const flash = this.play("Dl003", parent, parent.children.length);
    flash.setXY(flash.x + x, flash.y + y);
    after(FLASH_MS, () => {
      flash.dispose();
      then();
    });
  }

  private play(effect: string, host: Pick<Component, "addChildAt">, index: number): Effect {
    const light = host.addChildAt(new Effect(), index);
    light.setXY(this.button.width / 2, MIDDLE);
    light.loadEffect(effect);
    return light;
  }
}
