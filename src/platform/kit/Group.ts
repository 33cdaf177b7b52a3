import { base } from "../display/Display";
import { KitObject, type KitPart } from "./KitObject";

/**
 * Holds siblings together without containing them: what hides, moves, fades or greys the group does the same to its
 * members, and they follow it into another component.
 */
export class Group extends KitObject {
  private readonly _members: KitPart[] = [];
  private carries = true;

  get members(): readonly KitPart[] {
    return this._members;
  }

  take(member: KitPart): void {
    this._members.push(member);
    if (this.alpha !== 1) member.alpha = this.alpha;
  }

  forget(member: KitPart): void {
    this._members.splice(this._members.indexOf(member), 1);
  }

  override get present(): boolean {
    return super.present;
  }
  protected override set present(value: boolean) {
    super.present = value;
  }

  override followGroup(): void {
    super.followGroup();
    for (const member of this._members) member.followGroup();
  }

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    const moved = value - super.x;
    base.x.set?.call(this, value);
    if (moved && this.carries) for (const member of this._members) member.x += moved;
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    const moved = value - super.y;
    base.y.set?.call(this, value);
    if (moved && this.carries) for (const member of this._members) member.y += moved;
  }

  /** The group doesn't move its members here: they follow the parent's size by themselves. */
  override parentGrew(width: number, height: number): void {
    this.carries = false;
    super.parentGrew(width, height);
    this.carries = true;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    base.alpha.set?.call(this, value);
    for (const member of this._members) member.alpha = value;
  }

  override get grayed(): boolean {
    return super.grayed;
  }
  override set grayed(value: boolean) {
    super.grayed = value;
    for (const member of this._members) member.grayed = value;
  }

  protected override hitsSelf(): boolean {
    return false;
  }
}
