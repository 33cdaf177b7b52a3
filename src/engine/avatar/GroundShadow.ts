import { Bitmap } from "../../platform/display/Bitmap";
import type { Display } from "../../platform/display/Display";
import { resources } from "../../platform/resources/Resources";
import type { Stage } from "../../platform/stage/Stage";

const PICTURE = "resource/assets/map/shadow.png";

interface ShadowOwner extends Display {
  /** Whether the body shows: without its pictures there is nothing that could have a shadow. */
  readonly isDrawn: boolean;
}

/**
 * The shadow of a figure, there while the figure is on the stage. In the scene it lies in a layer of its own, below
 * everybody's feet, and follows its figure from frame to frame; elsewhere it lies in the figure.
 */
export class GroundShadow extends Bitmap {
  static layer: Display | null = null;
  private static readonly placed = new Set<GroundShadow>();

  /** Call this after everything that moves figures, so that shadows follow within the same frame. */
  static setup(stage: Stage): void {
    stage.on("frame", () => {
      for (const shadow of GroundShadow.placed) shadow.follow();
    });
  }

  constructor(private readonly owner: ShadowOwner) {
    super();
    this.touchSelf = false;
    owner.on("added", this.place, this);
    owner.on("removed", this.leave, this);
    void this.load();
    this.place();
  }

  override dispose(): void {
    this.owner.off("added", this.place, this);
    this.owner.off("removed", this.leave, this);
    this.leave();
    super.dispose();
  }

  private async load(): Promise<void> {
    const texture = await resources.load(PICTURE, "image").catch(() => null);
    if (this.disposed) return;
    this.texture = texture;
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
  }

  private place(): void {
    const { owner } = this;
    if (!owner.onStage) return;
    const { layer } = GroundShadow;
    if (layer?.parent?.contains(owner)) layer.addChild(this);
    else owner.addChildAt(this, 0);
    GroundShadow.placed.add(this);
    this.follow();
  }

  private leave(): void {
    GroundShadow.placed.delete(this);
    this.removeFromParent();
  }

  private follow(): void {
    const { owner } = this;
    const [x, y] = this.parent === owner ? [0, 0] : [owner.x, owner.y];
    const visible = owner.visible && owner.isDrawn;
    if (x !== this.x) this.x = x;
    if (y !== this.y) this.y = y;
    if (visible !== this.visible) this.visible = visible;
  }
}
