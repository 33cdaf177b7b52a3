import { settings } from "../../data/settings";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { timers } from "../../platform/time/Timers";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";

type SkipButton = KitPart & { readonly parts: { readonly img_gray: KitPart; readonly txt_cd: TextField } };

/** Locks the skip button for a fight's first seconds, unless the player has unlocked skipping. */
export class SkipLock {
  private seconds = 0;

  constructor(private readonly button: SkipButton) {}

  begin(): void {
    this.show(SystemUtils.checkIsOpenBySysId(EsystemType.battle_jump) ? 0 : settings.skipSeconds);
  }

  stop(): void {
    timers.stop(this.countDown, this);
  }

  private countDown(): void {
    this.show(this.seconds - 1);
  }

  private show(seconds: number): void {
    this.seconds = seconds;
    const { button } = this;
    const isLocked = seconds > 0;
    button.touchable = !isLocked;
    button.parts.img_gray.visible = button.parts.txt_cd.visible = isLocked;
    button.parts.txt_cd.text = `${seconds}s`;
    if (isLocked) timers.start(1000, 1, this.countDown, this);
    else this.stop();
  }
}
