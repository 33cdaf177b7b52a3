import { App } from "../App";
import { Log } from "../Log";
import { SingtonCls } from "../SingtonCls";
import { PathConfig } from "../text/PathConfig";
import { OneSound } from "./OneSound";
import { SoundEffect } from "./SoundEffect";

declare module "../App" {
  interface Managers {
    SoundMgr: SoundMgr;
  }
}

/** How loud the music is while somebody speaks. */
const BESIDE_VOICE = 0.1;
/** Another screen may open within this time, so the music of the one below waits. */
const COMES_BACK_MS = 300;

/**
 * Music, voices and effects, by the names of their files. Music follows the screens: the one in front is heard,
 * and when it closes the music of the one below comes back.
 */
export class SoundMgr extends SingtonCls {
  private bgVolume = 0.1;
  /** Music by screen, the lowest screen first. */
  private readonly screens = new Map<string, string>();
  private comingBack: ReturnType<typeof setTimeout> | undefined;

  private readonly soundBg = new OneSound(this.bgVolume, 0);
  private readonly soundDialogue = new OneSound(1, 1, () => this.restoreMusic());
  private readonly effect = new SoundEffect();
  /** Whether something was heard since the finger came down. */
  private isTouchHeard = false;

  // --- music ---

  playBg(name: string, clsName: string): void {
    clearTimeout(this.comingBack);
    this.screens.set(clsName, name);
    this.soundBg.play(PathConfig.getAudionBGRes(name));
  }

  /** A screen has left: the music of the one below it comes back. The last screen's music goes on. */
  replayLastBg(clsName: string): void {
    if (this.screens.size >= 2 && this.screens.delete(clsName)) this.comeBack();
  }

  /** Waits for a screen that is still loading, because that may have music of its own. */
  private comeBack(): void {
    clearTimeout(this.comingBack);
    this.comingBack = setTimeout(() => {
      const below = [...this.screens].at(-1);
      if (App.ViewMgr.isComing()) this.comeBack();
      else if (below) this.playBg(below[1], below[0]);
    }, COMES_BACK_MS);
  }

  /** Forgets which screens have music. */
  restBgSoundResRecord(): void {
    this.screens.clear();
  }

  pauseBg(): void {
    this.soundBg.pause();
  }

  resumeBg(): void {
    this.soundBg.resume();
  }

  setBgVolume(volume: number): void {
    this.bgVolume = volume;
    this.soundBg.volume = volume;
  }

  // --- voices ---

  playDialogue(name: string | null | undefined): void {
    if (!name || name === "0") {
      Log.warn("====声音资源为空===");
      return;
    }
    if (this.soundBg.isPlaying) this.soundBg.volume = BESIDE_VOICE;
    this.soundDialogue.play(PathConfig.getAudionDialogueRes(name));
  }

  stopDialogue(): void {
    this.soundDialogue.stop();
    this.restoreMusic();
  }

  private restoreMusic(): void {
    this.soundBg.volume = this.bgVolume;
  }

  // --- effects ---

  playEffect(name = ""): void {
    this.isTouchHeard = true;
    this.effect.play(PathConfig.getAudionRes(name || "click"));
  }

  stopSoundEffct(name: string): void {
    if (name) this.effect.stopSound(PathConfig.getAudionRes(name));
  }

  onTouch(): void {
    this.isTouchHeard = false;
  }

  /** A button clicks, unless its tap makes another sound. Where both are to be heard, the handler plays the click, too. */
  onButton(): void {
    setTimeout(() => this.isTouchHeard || this.playEffect());
  }
}
