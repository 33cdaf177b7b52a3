import { PoolMgr } from "../../core/collections/PoolMgr";
import type { Component } from "../../platform/kit/Component";
import { Loader } from "../../platform/kit/Loader";
import { stage } from "../../platform/stage/Stage";
import { SpineAvatar } from "../spine/SpineAvatar";
import { SpineEvent } from "../spine/SpineEvent";
import type { Look } from "./looks";

/** The size of most people, with what they wear and hold. */
const [WIDE, TALL] = [600, 860];

/**
 * Somebody who stands at the middle of a holder's lower edge:
 *
 *     this.hero = new PersonFigure(this.parts.comp_model, 0.8);
 *     this.hero.show(heroLook(heroId));
 *
 * "fit" in place of a scale makes a person as large as the holder allows. Where that would be smaller than `least`, the
 * legs go on below the holder. The model goes back to its pool whenever the holder leaves the stage, and comes again
 * with it.
 */
export class PersonFigure {
  /** The living model, for other actions than standing; null while there is none, or the holder is off the stage. */
  avatar: SpineAvatar | null = null;
  /** Called each time a model has been loaded. */
  onCome: (() => void) | null = null;
  private look: Look | null = null;
  private still: Loader | null = null;

  constructor(
    private readonly holder: Component,
    private readonly scale: number | "fit" = 1,
    private readonly least = 0,
  ) {
    holder.on("added", this.draw, this);
    holder.on("removed", this.rest, this);
  }

  /** Shows somebody. A person who is there already goes on undisturbed, and fits the holder as it is now. */
  show(look: Look | null): void {
    const isSame = look?.model === this.look?.model && look?.picture === this.look?.picture;
    this.look = look;
    if (isSame && (this.avatar || this.still?.url)) {
      this.place();
      return;
    }
    this.rest();
    if (this.holder.onStage) this.draw();
  }

  /** Does something once, then stands again. */
  act(name: string): void {
    const { avatar } = this;
    avatar?.play(name, 1);
    avatar?.addOnceEvent(SpineEvent.PlayEnd, () => avatar.play("idle"), this);
  }

  /** Does something once and stays as that ends. */
  end(name: string): void {
    this.avatar?.removeAllEvent();
    this.avatar?.play(name, 1);
  }

  private draw(): void {
    const { holder, look } = this;
    // The screens hear of a new size first, so the holder has its own by then.
    stage.on("resize", this.place, this);
    if (look?.model) {
      this.avatar = PoolMgr.create(SpineAvatar, "PersonFigure");
      this.avatar.setSpine(look.model);
      this.avatar.setLoadResFunc(() => this.onCome?.());
      holder.addChild(this.avatar);
    } else if (look?.picture) {
      this.still ??= holder.addChild(new Loader());
      this.still.apply({ valign: "bottom" });
      this.still.url = look.picture;
    }
    this.place();
  }

  private place(): void {
    const { width, height } = this.holder;
    const fitting = this.scale === "fit" ? Math.min(width / WIDE, height / TALL) : this.scale;
    const scale = Math.max(fitting, this.least);
    this.avatar?.setXY(width / 2, height + (scale - fitting) * TALL);
    this.avatar?.scaleXY(this.look?.isMirrored ? -scale : scale, scale);
    this.still?.setSize(width, height);
  }

  private rest(): void {
    stage.off("resize", this.place, this);
    if (this.avatar) PoolMgr.recover(this.avatar);
    this.avatar = null;
    if (this.still) this.still.url = "";
  }
}
