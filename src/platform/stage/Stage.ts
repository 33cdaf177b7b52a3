import {
  type Container,
  GlGeometrySystem,
  GlLimitsSystem,
  Sprite,
  type Texture,
  WebGLRenderer,
} from "pixi.js";
// The renderer works without scripts made from text, which a site may forbid.
import "pixi.js/unsafe-eval";
import { forgetChanges, hasChanged } from "../display/changes";
import { Display } from "../display/Display";
import { Emitter } from "../events/Emitter";
import { frames } from "../time/Frames";
import { runLater } from "../time/later";
import { timers } from "../time/Timers";
import { TouchInput } from "../touch/TouchInput";

declare module "../events/Emitter" {
  interface EventMap {
    /** Once per displayed frame, with the milliseconds since the last one. */
    frame: number;
    /** The height has changed; the width is always the same. */
    resize: undefined;
    /** More pixels are drawn from now on: whatever was made for fewer looks blurred. */
    sharpen: undefined;
    /** The app went to the background, or came back. */
    pause: undefined;
    resume: undefined;
  }
}

/** Design pixels; the height follows the screen. */
const WIDTH = 750;
const FRAME_MS = 1000 / 60;
/** The longest time that animations catch up on: a computer may sleep for days without telling the page. */
const MOST_MS = 60_000;
/** How often the screen is drawn while nothing changes. Drawing also asks again for files that couldn't be loaded. */
const STILL_MS = 1000;
const LEAST_RESOLUTION = 0.25;
const MOST_RESOLUTION = 2;
/**
 * How long the graphics are lost before the page is told. Phones take their memory away, mostly briefly and while
 * nobody looks.
 */
const LOST_MS = 10_000;
const STILL_LOST_MS = 1000;
/**
 * How many pictures one draw call may use. Each pixel looks for its own among all of them: with the 32 that the
 * renderer would choose, a full screen takes three times as long.
 */
const PICTURES_A_DRAW = 8;
Object.defineProperty(GlLimitsSystem.prototype, "maxBatchableTextures", {
  get: () => PICTURES_A_DRAW,
  set() {},
});

/**
 * The renderer numbers the corners of filters and of some meshes with 32 bits, and then the chips of some cheap phones
 * draw nothing. Here short ones get 16 bits, as the renderer's own batches do.
 */
const { bind } = GlGeometrySystem.prototype;
GlGeometrySystem.prototype.bind = function (geometry, program) {
  const numbers = geometry?.indexBuffer;
  if (numbers?.data instanceof Uint32Array && numbers.data.length < 2 ** 16)
    numbers.data = new Uint16Array(numbers.data);
  bind.call(this, geometry, program);
};

class Root extends Display {
  constructor() {
    super();
    this.name = "stage";
    this.enterStage();
  }
}

/** The one stage: what shows, its size, its frames, its touches, and the life of the app. */
export class Stage extends Emitter {
  readonly root: Display = new Root();
  readonly touches = new TouchInput(this.root);
  readonly width = WIDTH;
  height = 1334;
  /** Device pixels per design pixel that are drawn. */
  resolution = 1;
  /** Frames shown during the last second. */
  frameRate = 0;
  paused = false;

  private host: HTMLElement | undefined;
  private renderer: WebGLRenderer | undefined;
  private lastFrame = 0;
  private drawnAt = Number.NEGATIVE_INFINITY;
  private due = 0;
  private counted = 0;
  private countedFrom = 0;

  /**
   * Milliseconds since the start; runs on while the stage is paused. On some phones it stands still while they sleep:
   * how long that was only the server can tell, for the phone's own time may have been set meanwhile.
   */
  get now(): number {
    return performance.now();
  }

  get canvas(): HTMLCanvasElement | undefined {
    return this.renderer?.canvas as HTMLCanvasElement | undefined;
  }

  /** Draws into an element of the page from now on and fills it. */
  async open(host: HTMLElement): Promise<void> {
    this.host = host;
    this.measure();
    this.renderer = new WebGLRenderer();
    await this.renderer.init({
      width: this.width,
      height: this.height,
      resolution: this.resolution,
      backgroundAlpha: 0,
      antialias: false,
      eventMode: "none",
    });
    const { canvas } = this.renderer;
    canvas.style.cssText = "position:absolute;inset:0;width:100%;height:100%;touch-action:none;outline:none";
    host.append(canvas);
    this.listen(canvas);
    this.lastFrame = this.due = this.countedFrom = this.now;
    frames.measure = () => (this.paused ? 0 : Math.min(this.now - this.lastFrame, MOST_MS));
    requestAnimationFrame(this.onAnimationFrame);
  }

  /** No frame event, tween, transition, clip, timer or deferred call runs until `resume`. */
  pause(): void {
    this.paused = true;
  }

  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.lastFrame = this.due = this.now;
  }

  /** Shows one frame by hand, for tests and screenshots: time passes, listeners run, what has changed is drawn. */
  showFrame(ms: number): void {
    frames.advance(ms);
    this.emit("frame", ms);
    runLater();
    const { node } = this.root;
    if (hasChanged(node) || this.now - this.drawnAt >= STILL_MS) this.draw(node);
  }

  /** Nothing is drawn while the graphics context is lost. */
  draw(node: Container): void {
    if (!this.renderer || this.renderer.context.isLost) return;
    this.renderer.render(node);
    if (node !== this.root.node) return;
    this.drawnAt = this.now;
    forgetChanges();
  }

  /** Puts a texture's pixels into the graphics memory now, so that the first frame with it needn't wait for them. */
  prepare({ source }: Texture): void {
    if (this.renderer && !this.renderer.context.isLost) this.renderer.texture.initSource(source);
  }

  /** Copies a texture for the page's own canvases. */
  copy(texture: Texture): HTMLCanvasElement {
    const { frame, orig } = texture;
    const sprite = new Sprite(texture);
    const copy = this.renderer?.extract.canvas({ target: sprite, resolution: frame.width / orig.width });
    sprite.destroy();
    return (copy ?? document.createElement("canvas")) as HTMLCanvasElement;
  }

  private readonly onAnimationFrame = (): void => {
    requestAnimationFrame(this.onAnimationFrame);
    const { now } = this;
    // Faster displays skip frames; the slack lets a 60 Hz display never miss its own.
    if (this.paused || now < this.due - 2) return;
    this.due = Math.max(this.due + FRAME_MS, now);
    const ms = Math.min(now - this.lastFrame, MOST_MS);
    this.lastFrame = now;
    this.counted++;
    if (now - this.countedFrom >= 1000) {
      this.frameRate = Math.round((this.counted * 1000) / (now - this.countedFrom));
      this.counted = 0;
      this.countedFrom = now;
    }
    this.showFrame(ms);
  };

  private measure(): void {
    const width = this.host?.clientWidth || WIDTH;
    const height = this.host?.clientHeight || this.height;
    this.height = Math.round((WIDTH * height) / width);
    this.resolution = Math.min(
      MOST_RESOLUTION,
      Math.max(LEAST_RESOLUTION, (width * devicePixelRatio) / WIDTH),
    );
  }

  private listen(canvas: HTMLCanvasElement): void {
    /** Draws at once, since the canvas is empty and would show so until the next frame. */
    const drawAnew = () => this.draw(this.root.node);
    /** Tells the page that nothing can be drawn; repeated, as what it then shows may be taken away meanwhile. */
    const tellLoss = () => {
      dispatchEvent(new Event("picturelost"));
      timers.start(STILL_LOST_MS, 1, tellLoss);
    };
    canvas.addEventListener("webglcontextlost", () => timers.start(LOST_MS, 1, tellLoss));
    canvas.addEventListener("webglcontextrestored", () => {
      timers.stop(tellLoss);
      drawAnew();
    });
    new ResizeObserver(() => {
      const { height, resolution } = this;
      this.measure();
      if (this.height === height && this.resolution === resolution) return;
      this.renderer?.resize(this.width, this.height, this.resolution);
      if (this.height !== height) this.emit("resize");
      if (this.resolution > resolution) this.emit("sharpen");
      drawAnew();
    }).observe(canvas);

    const { touches } = this;
    const send = (event: PointerEvent, to: "begin" | "move" | "end") => {
      const box = canvas.getBoundingClientRect();
      const scale = this.width / box.width;
      const [x, y] = [(event.clientX - box.left) * scale, (event.clientY - box.top) * scale];
      touches[to](event.pointerId, x, y, event.timeStamp);
    };
    canvas.addEventListener("pointerdown", (event) => {
      // Nobody taps on purpose what he can't see.
      if (event.button !== 0 || this.renderer?.context.isLost) return;
      canvas.setPointerCapture(event.pointerId);
      send(event, "begin");
    });
    canvas.addEventListener("pointermove", (event) => send(event, "move"));
    canvas.addEventListener("pointerup", (event) => send(event, "end"));
    const cancel = ({ pointerId, timeStamp }: PointerEvent) => touches.cancel(pointerId, timeStamp);
    canvas.addEventListener("pointercancel", cancel);
    canvas.addEventListener("lostpointercapture", cancel);
    // After a touch this event comes late, and would take the focus from the input that the tap has opened.
    canvas.addEventListener("mousedown", (event) => event.preventDefault());
    canvas.addEventListener("contextmenu", (event) => event.preventDefault());

    document.addEventListener("visibilitychange", ({ timeStamp }) => {
      if (document.hidden) touches.cancelAll(timeStamp);
      this.emit(document.hidden ? "pause" : "resume");
    });
  }
}

export const stage = new Stage();
