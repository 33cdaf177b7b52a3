import {
  ExtensionType,
  extensions,
  type GlTexture,
  glUploadImageResource,
  type Texture,
  TextureSource,
} from "pixi.js";
import { noteChange } from "../display/changes";
import type { Pixels } from "./decodePicture";

const BYTES_A_PIXEL = 4;
/** A picture that came or was drawn within this time is about to be drawn again. */
const FRESH_MS = 2000;
/** A picture that came in advance and isn't seen within this time is dropped; it can come again. */
const UNSEEN_MS = 20_000;
/** How long to wait before a visible picture that couldn't be loaded is asked for again. */
const RETRY_MS = 10_000;
const UPLOAD = "picture";
/** The renderer's types know of no texture without pixels. */
const NONE = undefined as unknown as Pixels;

/**
 * The pixels of a picture. Once they have come, only the graphics memory has them. When all pictures together get too
 * large, those that nobody has seen for longest lose theirs, and ask for them again when they are drawn. Code that
 * holds a texture needn't know.
 */
export class PictureSource extends TextureSource<Pixels> {
  /** The limit for all pictures together, but for covered ones. What one screen shows stays, even if it is more. */
  static mostBytes = 80e6;
  private static readonly here = new Set<PictureSource>();
  private static bytes = 0;
  private static nextLook: ReturnType<typeof setTimeout>;
  private static covered: ReadonlySet<PictureSource> = new Set();
  private static coveredScene: object;
  private static uncovering: ReturnType<typeof setTimeout>;
  /** Nobody asks for the picture by name any more: its pixels go as soon as nobody draws it either. */
  isReleased = false;
  /** One pixel, which is shown in place of the others until they are back. */
  blank = new Uint8Array(4);
  private cameAt = 0;

  constructor(
    width: number,
    height: number,
    /** Loads the pixels and gives them to `take`. */
    private readonly fetch: () => Promise<unknown>,
  ) {
    super({ width, height });
    this.uploadMethodId = UPLOAD;
  }

  get isHere(): boolean {
    return PictureSource.here.has(this);
  }

  take(pixels: Pixels, isReleased = false): void {
    this.forget();
    this.resource = pixels;
    this.isReleased = isReleased;
    this.cameAt = performance.now();
    this.update();
    noteChange();
    PictureSource.here.add(this);
    PictureSource.bytes += this.size;
    PictureSource.makeRoom();
    clearTimeout(PictureSource.nextLook);
    PictureSource.nextLook = setTimeout(PictureSource.makeRoom, UNSEEN_MS + 1);
  }

  /** Keeps the pictures that show now while something covers the scene, so that none is missing afterwards. */
  static cover(scene: object): void {
    clearTimeout(PictureSource.uncovering);
    // The scene came into view for a moment only, if at all.
    if (PictureSource.covered.size && PictureSource.coveredScene === scene) return;
    PictureSource.coveredScene = scene;
    const all = [...PictureSource.here];
    const lastFrame = Math.max(...all.map(({ _gcLastUsed }) => _gcLastUsed));
    PictureSource.covered = new Set(
      all.filter(({ isSeen, _gcLastUsed }) => isSeen && lastFrame - _gcLastUsed < FRESH_MS),
    );
  }

  static uncover(): void {
    clearTimeout(PictureSource.uncovering);
    PictureSource.uncovering = setTimeout(() => {
      PictureSource.covered = new Set();
    }, FRESH_MS);
  }

  /** Puts the pixels into the graphics memory, once each time that they have come; without them, a blank one. */
  static upload(
    source: PictureSource,
    texture: GlTexture,
    gl: WebGL2RenderingContext,
    version: number,
  ): void {
    if (source.resource) {
      glUploadImageResource.upload(source, texture, gl, version);
      source.resource.close();
      source.resource = NONE;
      return;
    }
    const { target, internalFormat, format, type } = texture;
    gl.texImage2D(target, 0, internalFormat, 1, 1, 0, format, type, source.blank);
    texture.width = texture.height = 1;
    source.forget();
    source.bring();
  }

  /** Asks for the pixels. */
  bring(): void {
    // After a failure the texture leaves the graphics memory, so that drawing it asks again.
    this.fetch().catch(() => setTimeout(() => this.isHere || this.unload(), RETRY_MS));
  }

  private static makeRoom(): void {
    const now = performance.now();
    const all = [...PictureSource.here];
    // What the last frame shows stays, however long that was ago.
    const lastFrame = Math.max(...all.map(({ _gcLastUsed }) => _gcLastUsed));
    const idle = all.filter(
      (source) =>
        source._gcLastUsed < lastFrame &&
        now - source.seenAt > FRESH_MS &&
        !PictureSource.covered.has(source),
    );
    const covered = all.filter((source) => PictureSource.covered.has(source));
    const most = covered.reduce((sum, { size }) => sum + size, PictureSource.mostBytes);
    for (const source of idle.sort((a, b) => a.seenAt - b.seenAt)) {
      const isUnseen = !source.isSeen && now - source.cameAt > UNSEEN_MS;
      if (PictureSource.bytes <= most && !source.isReleased && !isUnseen) continue;
      source.forget();
      source.unload();
    }
  }

  /** Whether the picture was drawn since its pixels came; bringing them into the graphics memory doesn't count. */
  private get isSeen(): boolean {
    return this._gcLastUsed >= this.cameAt;
  }

  /** When the picture came or was last drawn, which the renderer notes. */
  private get seenAt(): number {
    return this.isReleased ? this._gcLastUsed : Math.max(this.cameAt, this._gcLastUsed);
  }

  private get size(): number {
    return this.pixelWidth * this.pixelHeight * BYTES_A_PIXEL;
  }

  private forget(): void {
    if (PictureSource.here.delete(this)) PictureSource.bytes -= this.size;
    this.resource?.close();
    this.resource = NONE;
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD },
  id: UPLOAD,
  upload: PictureSource.upload,
});

/** Sets the colour that a texture shows whenever its pixels aren't there. */
export function fillBlank({ source }: Texture, color: number): void {
  if (source instanceof PictureSource) source.blank = new Uint8Array([color >> 16, color >> 8, color, 255]);
}

/** Whether a texture can be drawn at once. */
export const isHere = ({ source }: Texture) => !(source instanceof PictureSource) || source.isHere;
