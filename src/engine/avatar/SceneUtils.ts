import { AvatarUnitDisplay } from "./AvatarUnitDisplay";
import { EGlobal } from "./EGlobal";

/**
 * Figures for panels and plays:
 *
 *     const enemy = holder.addChild(SceneUtils.createUnitDisplay("enemy"));
 *     SceneUtils.updateAvatarDisplay(enemy, "ms003");
 */
export const SceneUtils = {
  createUnitDisplay(name: string): AvatarUnitDisplay {
    const display = new AvatarUnitDisplay();
    display.name = name;
    return display;
  },

  updateAvatarDisplay(display: AvatarUnitDisplay, model: string): void {
    display.loadAvatarParts(EGlobal.mid, model, true);
  },
};
