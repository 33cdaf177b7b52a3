import {
  CanvasSource,
  ExtensionType,
  extensions,
  type GlTexture,
  glUploadImageResource,
  Rectangle,
  Texture,
} from "pixi.js";
import { aroundBoth, type Rect } from "../display/geometry";
import { callLater } from "../time/later";
import { newTextContext, setUp } from "./metrics";
import { Shelves } from "./Shelves";

const SIDE = 512;
const MOST_EMPTY = 1;

const UPLOAD = "textPage";

const shared: TextPage[] = [];

/** Sends only what has changed to the graphics memory: a countdown mustn't cost a page each second. */
class PageSource extends CanvasSource {
  private changed: Rect | null = null;

  constructor(canvas: HTMLCanvasElement) {
    super({ resource: canvas, resolution: 1 });
    this.uploadMethodId = UPLOAD;
  }

  change(room: Rect): void {
    this.changed = aroundBoth(this.changed ?? room, room);
  }

  static upload(source: PageSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number): void {
    const { context2D, changed, pixelWidth, pixelHeight } = source;
    source.changed = null;
    if (version === 1 || !changed || texture.width !== pixelWidth || texture.height !== pixelHeight) {
      glUploadImageResource.upload(source, texture, gl, version);
      return;
    }
    const { x, y, width, height } = changed;
    gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, x);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
    gl.texSubImage2D(texture.target, 0, x, y, width, height, texture.format, texture.type, context2D.canvas);
    gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  }
}
extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD },
  id: UPLOAD,
  upload: PageSource.upload,
});

/** A canvas that texts share: a screen with a hundred of them costs a few uploads, not a hundred. */
export class TextPage {
  readonly context = newTextContext();
  private readonly shelves: Shelves;
  private readonly source: PageSource;

  private constructor(width: number, height: number) {
    const { canvas } = this.context;
    canvas.width = width;
    canvas.height = height;
    setUp(this.context);
    this.shelves = new Shelves(width, height);
    this.source = new PageSource(canvas);
  }

  /** Finds cleared room for a picture; a large one gets a page of its own. */
  static take(width: number, height: number): { page: TextPage; room: Rect } {
    const large = width > SIDE || height > SIDE / 2;
    for (const page of large ? [] : shared) {
      const room = page.take(width, height);
      if (room) return { page, room };
    }
    const page = large ? new TextPage(width, height) : new TextPage(SIDE, SIDE);
    if (!large) shared.push(page);
    const room = page.take(width, height);
    if (!room) throw new Error(`expected room for ${width} × ${height} pixels on an empty page`);
    return { page, room };
  }

  /** Makes a picture of this room; `scale` tells how many of its pixels a design pixel has. */
  makeTexture({ x, y, width, height }: Rect, scale: number): Texture {
    return new Texture({
      source: this.source,
      frame: new Rectangle(x, y, width, height),
      orig: new Rectangle(0, 0, width / scale, height / scale),
    });
  }

  give(room: Rect): void {
    this.shelves.give(room);
    if (!this.shelves.isEmpty) return;
    const at = shared.indexOf(this);
    if (at >= 0 && shared.filter((page) => page.shelves.isEmpty).length <= MOST_EMPTY) return;
    if (at >= 0) shared.splice(at, 1);
    // A draw call may still name this page among its pictures, so it mustn't be destroyed.
    this.source.resize(1, 1);
    this.source.unload();
  }

  private take(width: number, height: number): Rect | null {
    const room = this.shelves.take(width, height);
    if (!room) return null;
    this.context.clearRect(room.x, room.y, width, height);
    this.source.change(room);
    callLater(this.upload, this);
    return room;
  }

  /** Runs after all texts of the frame are drawn. */
  private upload(): void {
    this.source.update();
  }
}
