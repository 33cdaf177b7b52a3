import type { Texture } from "pixi.js";
import { resources } from "../resources/Resources";
import { Component } from "./Component";
import type { NodeOptions } from "./format";
import { KitObject, type KitPart } from "./KitObject";
import { atlasOf, createObject, findItem, isPackageUrl, textureOf } from "./Packages";
import { Picture } from "./Picture";
import type { Slice } from "./pictureMesh";

declare module "../events/Emitter" {
  interface EventMap {
    /** A loader now shows what it was told to. */
    loaded: undefined;
  }
}

type Fit = NonNullable<NodeOptions["loaderFit"]>;

const before = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/** Shows what an address names: "ui://Package/Item", or the path of an image that may still have to come. */
export class Loader extends KitObject {
  private _url = "";
  private _fit: Fit = "contain";
  private align: NonNullable<NodeOptions["align"]> = "center";
  private valign: NonNullable<NodeOptions["valign"]> = "middle";
  /** Shows images and pictures of packages; other items take its place. */
  private readonly picture = new Picture();
  private content: KitPart | null = null;
  private waiting = false;

  constructor() {
    super();
    this.picture.touchable = false;
  }

  apply(options: NodeOptions): void {
    const { icon, loaderFit, align, valign } = options;
    if (align) this.align = align;
    if (valign) this.valign = valign;
    if (loaderFit) this.fit = loaderFit;
    this.picture.apply(options);
    if (icon !== undefined) this.url = icon;
  }

  get url(): string {
    return this._url;
  }
  set url(value: string) {
    const url = value || "";
    // An address that failed, or wasn't in memory yet, gets another try.
    if (url && url === this._url && (this.content || this.waiting)) return;
    this._url = url;
    this.waiting = false;
    this.showTexture(null);
    if (isPackageUrl(url)) this.showItem(url);
    else if (url) this.showImage(url);
  }

  /** The image that shows. Setting one drops the address. */
  get texture(): Texture | null {
    return this.content === this.picture ? this.picture.texture : null;
  }
  set texture(value: Texture | null) {
    this._url = "";
    this.showTexture(value);
  }

  /** With "none" the image keeps its size, with "grow" the loader takes it over, "cover" fills the box or more. */
  get fit(): Fit {
    return this._fit;
  }
  set fit(value: Fit) {
    this._fit = value;
    this.arrange();
  }

  get fillAmount(): number {
    return this.picture.fillAmount;
  }
  set fillAmount(value: number) {
    this.picture.fillAmount = value;
  }

  get flipX(): boolean {
    return this.picture.flipX;
  }
  set flipX(value: boolean) {
    this.picture.flipX = value;
  }

  /** The component that the loader shows, if it is one. */
  get component(): Component | null {
    return this.content instanceof Component ? this.content : null;
  }

  override dispose(): void {
    this._url = "";
    this.picture.dispose();
    super.dispose();
  }

  protected override resized(): void {
    this.arrange();
  }

  /** An image that couldn't be loaded, or was given up while the loader was off the stage, is asked for again. */
  protected override enterStage(): void {
    super.enterStage();
    if (this._url && !this.content && !this.waiting) this.url = this._url;
  }

  private showItem(url: string): void {
    const item = findItem(url);
    if (!item) return;
    if (item.data.kind === "picture") this.showTexture(textureOf(item.data, atlasOf(item)), item.data.slice);
    else this.hold(createObject(url));
    this.emit("loaded");
  }

  private showImage(url: string): void {
    const known = resources.get<"image">(url);
    if (known) {
      this.showTexture(known);
      this.emit("loaded");
      return;
    }
    this.waiting = true;
    const isWanted = () => this._url === url && this.onStage;
    resources.loadWhile(isWanted, url, "image").then(
      (texture) => {
        if (this._url !== url) return;
        this.waiting = false;
        this.showTexture(texture);
        this.emit("loaded");
      },
      (error) => {
        if (this._url === url) this.waiting = false;
        console.warn(String(error));
      },
    );
  }

  private showTexture(texture: Texture | null, slice?: Slice): void {
    this.picture.show(texture, slice);
    this.hold(texture && this.picture);
  }

  private hold(content: KitPart | null): void {
    const old = this.content;
    if (old !== content) {
      this.content = content;
      if (old === this.picture) this.removeChild(old);
      else old?.dispose();
      if (content) this.addChild(content);
    }
    this.arrange();
  }

  private arrange(): void {
    const { content, picture, fit } = this;
    if (!content) return;
    const isPicture = content === picture;
    const width = isPicture ? (picture.texture?.orig.width ?? 0) : content.width;
    const height = isPicture ? (picture.texture?.orig.height ?? 0) : content.height;
    if (!width || !height) return;
    // Setting the size calls this method again.
    if (fit === "grow" && (this.width !== width || this.height !== height)) {
      this.setSize(width, height);
      return;
    }
    const [scaleX, scaleY] = scales(fit, this.width / width, this.height / height);
    if (isPicture) {
      content.setSize(width * scaleX, height * scaleY);
    } else {
      content.scaleX = scaleX;
      content.scaleY = scaleY;
    }
    content.setXY(
      (this.width - width * scaleX) * before[this.align],
      (this.height - height * scaleY) * before[this.valign],
    );
  }
}

function scales(fit: Fit, x: number, y: number): [number, number] {
  if (fit === "stretch") return [x, y];
  const scale = fit === "contain" ? Math.min(x, y) : fit === "cover" ? Math.max(x, y) : 1;
  return [scale, scale];
}
