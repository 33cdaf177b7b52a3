import { AlphaMask, type Container, ExtensionType, extensions, Sprite, Texture } from "pixi.js";
import { Display } from "./Display";
import type { Rect } from "./geometry";

/** A sprite whose size is free of its texture's and leaves the scale alone. */
class SizedSprite extends Sprite {
  drawnWidth: number | undefined;
  drawnHeight: number | undefined;

  draw(width: number | undefined, height: number | undefined): void {
    this.drawnWidth = width;
    this.drawnHeight = height;
    this.onViewUpdate();
  }

  override get visualBounds() {
    const bounds = super.visualBounds;
    const { width, height } = this.texture.orig;
    if (this.drawnWidth !== undefined && width) {
      bounds.minX *= this.drawnWidth / width;
      bounds.maxX *= this.drawnWidth / width;
    }
    if (this.drawnHeight !== undefined && height) {
      bounds.minY *= this.drawnHeight / height;
      bounds.maxY *= this.drawnHeight / height;
    }
    return bounds;
  }

  override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = 0;
    bounds.minY = 0;
    bounds.maxX = this.drawnWidth ?? this.texture.orig.width;
    bounds.maxY = this.drawnHeight ?? this.texture.orig.height;
  }
}

/** The renderer masks with the bare texture of a sprite; here it is drawn first, with its size and all it holds. */
class DrawnMask extends AlphaMask {
  static override extension = { type: ExtensionType.MaskEffect, priority: 1 };

  static override test(mask: unknown): boolean {
    return mask instanceof SizedSprite;
  }

  override init(mask: Container): void {
    super.init(mask);
    this.renderMaskToTexture = true;
    mask.renderable = true;
    mask.includeInBuild = false;
  }

  override reset(): void {
    if (this.mask) this.mask.includeInBuild = true;
    super.reset();
  }
}
extensions.add(DrawnMask);

/** A picture. Without a texture it keeps its place and shows nothing. Disposing of it leaves the texture alone. */
export class Bitmap extends Display {
  declare readonly node: SizedSprite;
  private readonly bounds: Rect = { x: 0, y: 0, width: 0, height: 0 };

  constructor(texture?: Texture | null) {
    super(new SizedSprite(texture ?? Texture.EMPTY));
    this.node.allowChildren = true;
  }

  get texture(): Texture | null {
    return this.node.texture === Texture.EMPTY ? null : this.node.texture;
  }
  set texture(value: Texture | null) {
    this.node.texture = value ?? Texture.EMPTY;
  }

  override get width(): number {
    return this.node.drawnWidth ?? (this.texture ? this.node.texture.orig.width : 0);
  }
  override set width(value: number) {
    this.node.draw(value, this.node.drawnHeight);
  }

  override get height(): number {
    return this.node.drawnHeight ?? (this.texture ? this.node.texture.orig.height : 0);
  }
  override set height(value: number) {
    this.node.draw(this.node.drawnWidth, value);
  }

  protected override ownBounds(): Rect {
    this.bounds.width = this.width;
    this.bounds.height = this.height;
    return this.bounds;
  }
}
