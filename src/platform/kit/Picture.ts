import { groupD8, Mesh, MeshGeometry, Texture } from "pixi.js";
import { Bitmap } from "../display/Bitmap";
import { parseColor } from "../text/color";
import type { NodeOptions } from "./format";
import { kitted } from "./kitted";
import { atlasOf, findItem, textureOf } from "./Packages";
import { type Fill, fillPatches, type Slice, slicePatches } from "./pictureMesh";

const mirrored = new WeakMap<Texture, Texture>();

function mirror(texture: Texture): Texture {
  let other = mirrored.get(texture);
  if (!other) {
    const { source, frame, orig } = texture;
    other = new Texture({ source, frame, orig, rotate: groupD8.MIRROR_HORIZONTAL });
    mirrored.set(texture, other);
  }
  return other;
}

/**
 * An image of a screen. It may keep its borders when it is stretched, be mirrored, or show only a part of itself:
 *
 *     tween(picture).to({ fillAmount: 1 }, 300);
 */
export class Picture extends kitted(Bitmap) {
  private _url = "";
  private image: Texture | null = null;
  private ownWidth: number | undefined;
  private ownHeight: number | undefined;
  private _slice: Slice | undefined;
  private _fill: Fill | undefined;
  private _flipX = false;
  /** Draws what one rectangle can't: kept borders, and parts of a picture. */
  private mesh: Mesh<MeshGeometry> | undefined;

  constructor(texture: Texture | null = null, slice?: Slice) {
    super();
    if (texture) this.show(texture, slice);
  }

  /** "ui://" address of the picture that it shows. */
  get url(): string {
    return this._url;
  }
  set url(value: string) {
    this._url = value;
    const item = findItem(value);
    if (item?.data.kind === "picture") this.show(textureOf(item.data, atlasOf(item)), item.data.slice);
    else this.show(null);
  }

  /** Shows another image; `slice` tells the borders that it keeps when it is stretched. */
  show(texture: Texture | null, slice?: Slice): void {
    if (texture === this.image && slice === this._slice) return;
    this.image = texture;
    this._slice = slice;
    this.draw();
  }

  apply({ tint, flipX, fill }: NodeOptions): void {
    if (tint !== undefined) this.tint = parseColor(tint) ?? 0xffffff;
    if (flipX !== undefined) this.flipX = flipX;
    if (fill) this.fill = fill;
  }

  override get texture(): Texture | null {
    return this.image;
  }
  override set texture(value: Texture | null) {
    this.show(value, this._slice);
  }

  override get width(): number {
    return this.ownWidth ?? this.image?.orig.width ?? 0;
  }
  override set width(value: number) {
    this.ownWidth = value;
    this.draw();
  }

  override get height(): number {
    return this.ownHeight ?? this.image?.orig.height ?? 0;
  }
  override set height(value: number) {
    this.ownHeight = value;
    this.draw();
  }

  override setSize(width: number, height: number): void {
    if (width === this.ownWidth && height === this.ownHeight) return;
    this.ownWidth = width;
    this.ownHeight = height;
    this.draw();
  }

  get flipX(): boolean {
    return this._flipX;
  }
  set flipX(value: boolean) {
    this._flipX = value;
    this.draw();
  }

  get fill(): Fill | undefined {
    return this._fill;
  }
  set fill(value: Fill | undefined) {
    this._fill = value;
    this.draw();
  }

  /** How much of the picture shows, from 0 to 1; from the left on, unless `fill` tells otherwise. */
  get fillAmount(): number {
    return this._fill?.amount ?? 1;
  }
  set fillAmount(value: number) {
    if (value !== this._fill?.amount) this.fill = { method: "horizontal", ...this._fill, amount: value };
  }

  override shed(): void {
    this.dropMesh();
  }

  protected override enterStage(): void {
    super.enterStage();
    if (!this.mesh && (this._fill || this._slice)) this.draw();
  }

  override dispose(): void {
    this.dropMesh();
    super.dispose();
  }

  private draw(): void {
    const { image, width, height, _fill: fill, _slice: slice } = this;
    this.placePivot();
    const texture = image && this._flipX ? mirror(image) : image;
    if (!texture || !(fill || slice)) {
      this.dropMesh();
      super.texture = texture;
      this.node.draw(width, height);
      return;
    }
    if (!this.mesh && !this.onStage) return;
    const { positions, uvs, indices } = fill
      ? fillPatches(width, height, fill)
      : slicePatches(width, height, texture.orig.width, texture.orig.height, this.borders);
    if (!this.mesh) {
      super.texture = null;
      this.node.draw(0, 0);
      this.mesh = new Mesh({ geometry: new MeshGeometry({ positions, uvs, indices }), texture });
      this.node.addChildAt(this.mesh, 0);
      return;
    }
    const { geometry } = this.mesh;
    this.mesh.texture = texture;
    geometry.positions = positions;
    geometry.uvs = uvs;
    if (geometry.indices !== indices) geometry.indices = indices;
  }

  private get borders(): Slice {
    const [left, top, right, bottom] = this._slice ?? [0, 0, 0, 0];
    return this._flipX ? [right, top, left, bottom] : [left, top, right, bottom];
  }

  private dropMesh(): void {
    this.mesh?.geometry.destroy();
    this.mesh?.destroy();
    this.mesh = undefined;
  }
}
