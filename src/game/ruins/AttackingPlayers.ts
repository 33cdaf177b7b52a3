import { Util } from "../../core/util/Util";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";
import { faceOf } from "../../ui/players/showPlayer";
import type { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";

const LEG_MS = 1500;
const LONGER_MS = 100;
const FLIGHT_MS = 1000;
/** Nearer than this, a head would seem to stand still. */
const NEAR = 2;
/** How far outside the screen the heads begin and end their way. */
const ASIDE = { x: 200, y: 160 };

/** On screens that have grown by less than `LOW`, there is room only for the outer heads, the first `OUTER` ones. */
const [LOW, OUTER] = [1.05, 6];

interface Place {
  readonly head: PersonHeadItem;
  homeX: number;
  homeY: number;
  /** Whether the head is on its way out; the place is free once it has left. */
  isLeaving: boolean;
}

/** The heads of other players who attack: they drift about at the sides of the battle. */
export class AttackingPlayers {
  private readonly places: readonly Place[];
  private room: number;

  constructor(heads: readonly PersonHeadItem[]) {
    this.places = heads.map((head) => ({
      head,
      homeX: head.designX,
      homeY: head.designY,
      isLeaving: false,
    }));
    this.room = heads.length;
  }

  /** Moves the places for a screen that has `grown` by this factor from the height `top` on. */
  fit(top: number, grown: number): void {
    this.room = grown < LOW ? OUTER : this.places.length;
    for (const place of this.places) place.homeY = top + (place.head.designY - top) * grown;
  }

  place(players: Iterable<proto.SimpleRoleData>): void {
    const coming = [...players].slice(0, this.room);
    this.places.forEach((place, i) => {
      const player = coming[i];
      stopTweens(place.head);
      place.isLeaving = false;
      place.head.visible = !!player;
      place.head.setXY(place.homeX, place.homeY);
      if (!player) return;
      this.fill(place.head, player);
      this.wander(place);
    });
  }

  change({ delRole, simRole }: proto.SCReplaceRoleWhenWorldBoss): void {
    for (const roleId of delRole) {
      const place = this.placeOf(roleId);
      if (place) this.leave(place);
    }
    this.arriveAll(simRole);
  }

  private arriveAll(players: Iterable<proto.SimpleRoleData>): void {
    for (const player of players) {
      if (this.placeOf(player.roleId)) continue;
      const free = this.places.slice(0, this.room).find(({ head }) => !head.visible);
      if (free) this.arrive(free, player);
    }
  }

  /** Lets heads leave and arrive until they match the players whom the server has told. */
  update(players: ReadonlyMap<string, proto.SimpleRoleData>): void {
    for (const place of this.places) {
      const { head, isLeaving } = place;
      if (head.visible && !isLeaving && !players.has(head.getHeadInfo()?.roleId ?? "")) this.leave(place);
    }
    this.arriveAll(players.values());
  }

  /** Another player has struck: one of the heads darts towards the opponent and back. */
  strike(x: number): void {
    const shown = this.places.filter(({ head, isLeaving }) => head.visible && !isLeaving);
    const place = shown[Util.getRandomInt(0, shown.length - 1)];
    if (!place) return;
    const { head, homeX, homeY } = place;
    stopTweens(head);
    tween<PersonHeadItem>(head)
      .to({ x: homeX + Math.sign(x - homeX) * head.width }, 130, "quadIn")
      .to({ x: homeX, y: homeY }, 420, "backOut")
      .call(() => this.wander(place));
  }

  stop(): void {
    for (const { head } of this.places) stopTweens(head);
  }

  private placeOf(roleId: string): Place | undefined {
    return this.places.find(
      ({ head, isLeaving }) => head.visible && !isLeaving && head.getHeadInfo()?.roleId === roleId,
    );
  }

  private fill(head: PersonHeadItem, player: proto.SimpleRoleData): void {
    const face = faceOf(player);
    head.setItemData(face.head, face.name);
    head.setHeadBox(face.frame);
    head.isShowName(true);
    head.setClickHeadInfo(player);
  }

  private wander(place: Place): void {
    const { head, homeX, homeY } = place;
    const [halfWidth, halfHeight] = [(head.width * head.scaleX) / 2, (head.height * head.scaleY) / 2];
    const aside = Util.getRandomInt(-1, 1);
    let x = homeX + aside * halfWidth;
    const y = homeY + Util.getRandomInt(-1, 1) * halfHeight;
    if (Math.abs(x - head.x) <= NEAR && Math.abs(y - head.y) <= NEAR)
      x = aside ? homeX - aside * halfWidth : homeX + halfWidth;
    tween<PersonHeadItem>(head)
      .to({ x, y }, LEG_MS + LONGER_MS * Util.getRandomInt(0, 5))
      .call(() => this.wander(place));
  }

  private corner({ head }: Place) {
    const width = head.parent?.width ?? 0;
    const height = head.parent?.height ?? 0;
    const corner = Util.getRandomInt(0, 3);
    return {
      x: corner % 2 ? width + ASIDE.x : -ASIDE.x,
      y: corner < 2 ? ASIDE.y : height - ASIDE.y,
    };
  }

  private leave(place: Place): void {
    const { head } = place;
    place.isLeaving = true;
    stopTweens(head);
    tween<PersonHeadItem>(head)
      .to(this.corner(place), FLIGHT_MS, "quartOut")
      .call(() => {
        place.isLeaving = false;
        head.visible = false;
      });
  }

  private arrive(place: Place, player: proto.SimpleRoleData): void {
    const { head, homeX, homeY } = place;
    const { x, y } = this.corner(place);
    head.visible = true;
    this.fill(head, player);
    head.setXY(x, y);
    tween<PersonHeadItem>(head)
      .to({ x: homeX, y: homeY }, FLIGHT_MS, "quartOut")
      .call(() => this.wander(place));
  }
}
