/** Share of its speed that flung content loses per millisecond. */
const FRICTION = 0.002;
/** How hard a spring pulls, per millisecond; it never swings. */
const STIFFNESS = 0.014;
/** How readily the content follows a finger beyond its end. */
const GIVE = 0.55;
/** The limits of the content's speed, in design pixels per millisecond. */
const FASTEST = 12;
const SLOWEST = 0.02;
/** The speed of a finger that turns a page, however short the way. */
const FLICK = 0.25;
const CLOSE_ENOUGH = 0.5;

/**
 * How content moves along one direction: it follows the finger, flies on when let go, gives way beyond its ends and
 * springs back. `position` is how far it has scrolled, in design pixels; times are in milliseconds.
 */
export class ScrollAxis {
  position = 0;
  viewSize = 0;
  contentSize = 0;
  bounces = true;
  /** The content stops only at multiples of this; 0 for content without pages. */
  pageSize = 0;
  /** Gives the place to stop at that is nearest to a position; when absent, the content stops anywhere. */
  snapTo: ((position: number) => number) | undefined;

  private motion: "rest" | "held" | "fling" | "spring" = "rest";
  private speed = 0;
  private target = 0;
  /** Where the content would be if it followed the finger beyond its ends too. */
  private pulled = 0;
  private heldPage = 0;

  /** The last position; 0 when everything fits. */
  get end(): number {
    return Math.max(0, this.contentSize - this.viewSize);
  }

  get isMoving(): boolean {
    return this.motion === "fling" || this.motion === "spring";
  }

  /** Where the content is going, or stands. */
  get destination(): number {
    return this.motion === "spring" ? this.target : this.cut(this.position);
  }

  get isFlying(): boolean {
    return this.isMoving && Math.abs(this.speed) > FLICK;
  }

  get pageCount(): number {
    return this.pageSize ? Math.max(1, Math.ceil((this.contentSize - CLOSE_ENOUGH) / this.pageSize)) : 1;
  }

  /** The page that shows or is on its way; a finger turns it when it lets go. */
  get page(): number {
    if (!this.pageSize) return 0;
    if (this.motion === "held") return this.heldPage;
    const { destination } = this;
    if (destination > 0 && destination >= this.end - CLOSE_ENOUGH) return this.pageCount - 1;
    return Math.round(destination / this.pageSize);
  }

  /** Whether a finger that moves by this much brings more content into view. */
  canFollow(distance: number): boolean {
    return distance > 0 ? this.position > CLOSE_ENOUGH : this.position < this.end - CLOSE_ENOUGH;
  }

  /** The position that brings a stretch of the content into view by the shortest way, or to the view's beginning. */
  positionFor(start: number, size: number, asFirst: boolean): number {
    if (this.pageSize) return Math.floor((start + CLOSE_ENOUGH) / this.pageSize) * this.pageSize;
    const from = this.destination;
    if (asFirst || start < from || size > this.viewSize) return start;
    return Math.max(from, start + size - this.viewSize);
  }

  /** Content on its way to the end still goes there. */
  resize(viewSize: number, contentSize: number, paged: boolean): void {
    const { page } = this;
    const toEnd = this.motion === "spring" && this.target > 0 && this.target === this.end;
    const turned = this.pageSize !== (paged ? viewSize : 0);
    this.viewSize = viewSize;
    this.contentSize = contentSize;
    this.pageSize = paged ? viewSize : 0;
    this.target = toEnd ? this.end : this.cut(this.target);
    if (this.motion === "rest") this.jumpTo(turned ? page * this.pageSize : this.position);
  }

  cut(position: number): number {
    return Math.min(Math.max(position, 0), this.end);
  }

  hold(): void {
    this.heldPage = this.page;
    this.motion = "held";
    this.pulled = this.unstretch(this.position);
  }

  /** The finger has moved on by this distance. */
  drag(distance: number): void {
    if (this.motion !== "held") this.hold();
    this.pulled -= distance;
    if (!this.bounces) this.pulled = this.cut(this.pulled);
    this.position = this.stretch(this.pulled);
  }

  /** The finger let go at this speed. */
  release(fingerSpeed: number): void {
    const speed = Math.min(Math.max(-fingerSpeed, -FASTEST), FASTEST);
    const inside = this.cut(this.position);
    if (this.position !== inside) this.springTo(inside, speed);
    else if (this.pageSize) this.springTo(this.pageAfter(speed) * this.pageSize, speed);
    else if (this.snapTo) this.springTo(this.snapAfter(speed), speed);
    else {
      this.speed = speed;
      this.motion = "fling";
    }
  }

  /** Lets the content move to a position, at most to its ends. */
  glideTo(position: number): void {
    this.springTo(position, this.isMoving ? this.speed : 0);
  }

  jumpTo(position: number): void {
    this.position = this.cut(position);
    this.motion = "rest";
  }

  arrive(): void {
    this.jumpTo(this.destination);
  }

  /** Runs when rows before the view have changed their size: what is seen stays where it is and moves on as it did. */
  shift(distance: number): void {
    this.position += distance;
    this.target = this.cut(this.target + distance);
    this.pulled += distance;
    if (this.motion === "rest") this.jumpTo(this.position);
  }

  step(ms: number): void {
    if (this.motion === "fling") this.fly(ms);
    else if (this.motion === "spring") this.swing(ms);
  }

  private fly(ms: number): void {
    const left = Math.exp(-FRICTION * ms);
    const position = this.position + (this.speed * (1 - left)) / FRICTION;
    const inside = this.cut(position);
    if (position !== inside) {
      const speedAtEnd = this.speed - FRICTION * (inside - this.position);
      this.position = inside;
      this.springTo(inside, speedAtEnd);
      return;
    }
    this.position = position;
    this.speed *= left;
    if (Math.abs(this.speed) < SLOWEST) this.jumpTo(Math.round(position));
  }

  private swing(ms: number): void {
    const away = this.position - this.target;
    const pull = this.speed + STIFFNESS * away;
    const left = Math.exp(-STIFFNESS * ms);
    this.position = this.target + (away + pull * ms) * left;
    this.speed = (this.speed - STIFFNESS * pull * ms) * left;
    if (Math.abs(this.position - this.target) < CLOSE_ENOUGH && Math.abs(this.speed) < SLOWEST) {
      this.jumpTo(this.target);
    }
  }

  /** Speed carries the content past the target only where that is an end that gives way. */
  private springTo(position: number, speed: number): void {
    const target = this.cut(position);
    const outwards = (target === 0 && speed < 0) || (target === this.end && speed > 0);
    const fastest = STIFFNESS * Math.abs(this.position - target);
    this.target = target;
    this.speed = outwards && this.bounces ? speed : Math.min(Math.max(speed, -fastest), fastest);
    this.motion = "spring";
  }

  /** Where flung content stops: far enough that the spring needn't pull faster than the finger threw, or at the end. */
  private snapAfter(speed: number): number {
    const position = this.cut(this.position + (2 * speed) / STIFFNESS);
    return position < this.end && this.snapTo ? this.snapTo(position) : position;
  }

  private pageAfter(speed: number): number {
    const at = this.position / this.pageSize;
    const next = speed > FLICK ? Math.floor(at) + 1 : speed < -FLICK ? Math.ceil(at) - 1 : Math.round(at);
    return Math.min(Math.max(next, this.heldPage - 1), this.heldPage + 1);
  }

  private stretch(pulled: number): number {
    const end = this.cut(pulled);
    const over = Math.abs(pulled - end);
    if (!over || !this.viewSize) return end;
    const way = this.viewSize * (1 - 1 / ((over * GIVE) / this.viewSize + 1));
    return end + Math.sign(pulled - end) * way;
  }

  private unstretch(position: number): number {
    const end = this.cut(position);
    const way = Math.min(Math.abs(position - end), this.viewSize * 0.99);
    if (!way) return end;
    return end + Math.sign(position - end) * (this.viewSize / GIVE) * (1 / (1 - way / this.viewSize) - 1);
  }
}
