import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import { CPrisonBuild, CPrisonEvent } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { Effect } from "../../engine/avatar/Effect";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { Component } from "../../platform/kit/Component";
import { showAbove } from "../../ui/tips/tipOf";
import { Guard } from "./Guard";
import { PrisonDecorateTipsView } from "./PrisonDecorateTipsView";
import { PrisonUtils } from "./PrisonUtils";

type Yard = Component<Screens["Prison/Scene_Prison"]>;
type Slot =
  | "btn_left_door"
  | "btn_right_door"
  | "btn_top_1"
  | "btn_top_2"
  | "btn_top_3"
  | "btn_left_role"
  | "btn_right_role"
  | "btn_bell";

/** Where each kind of decoration stands; some come in pairs. */
const slots: Readonly<Record<number, readonly Slot[]>> = {
  1: ["btn_left_door", "btn_right_door"],
  2: ["btn_top_2"],
  3: ["btn_top_1"],
  4: ["btn_top_3"],
  5: ["btn_left_role", "btn_right_role"],
  6: ["btn_bell"],
};
const LIGHT = "ui002";
/** The middle of a decoration in its slot. */
const [MIDDLE_X, MIDDLE_Y] = [80, 165];

/** The courtyard: the guards, what was built, and the captive who came last. */
export class PrisonScene {
  private readonly guards: readonly Guard[];
  private readonly lights = [new Effect(), new Effect()] as const;
  private tip: PrisonDecorateTipsView | undefined;

  constructor(private readonly yard: Yard) {
    const { person0, person1, person2 } = yard.parts;
    this.guards = [
      new Guard(person0, "xfm009"),
      new Guard(person1, "xfm013", true),
      new Guard(person2, "xfm010"),
    ];
    for (const guard of this.guards) guard.place.on("tap", () => this.listen(guard), this);
    for (const name of Object.values(slots).flat())
      yard.parts[name].on("tap", () => this.explain(yard.parts[name]), this);
  }

  enter(): void {
    for (const guard of this.guards) guard.enter();
    void AvatarPart.prepare(`${EGlobal.eid}_${LIGHT}`, [ActConst.Stand]);
  }

  leave(): void {
    for (const guard of this.guards) guard.leave();
  }

  /**
   * Gives each event to a guard of its own, as far as there are enough. An event stays with the same guard where it
   * can.
   */
  setEvent(): void {
    const told = this.guards.map((guard) => ({ guard, events: [] as (typeof guard.events)[number][] }));
    for (const event of PrisonUtils.Model.events) {
      const free = told.filter(({ events }) => !events.length);
      const from = free.length ? free : told;
      const teller = from.find(({ guard }) => guard.events.some(({ index }) => index === event.index));
      (teller ?? from[Math.floor(Math.random() * from.length)])?.events.push(event);
    }
    for (const { guard, events } of told) guard.tell(events);
  }

  private listen({ events: [first] }: Guard): void {
    if (!first) return;
    if (CPrisonEvent.take(first.id)) App.ViewMgr.openPanel("PrisonEventStoryView", [first]);
    else Log.error(`监狱事件配置错误@${first.id}`);
  }

  updateDecoration(): void {
    const built = PrisonUtils.getDecorations();
    for (const [type, names] of Object.entries(slots)) {
      const row = built.get(Number(type));
      for (const name of names) {
        const slot = this.yard.parts[name];
        slot.visible = !!row;
        slot.data = row?.id;
        if (row) slot.icon = PathConfig.getBuildIconUrl(row.model);
      }
    }
  }

  /** Lets a new decoration come down in a burst of light. */
  onUpdateDecoration2(id: number): void {
    slots[CPrisonBuild.take(id)?.type ?? 0]?.forEach((name, i) => {
      const slot = this.yard.parts[name];
      slot.playTransition("land");
      const light = this.lights[i];
      light?.setXY(MIDDLE_X, MIDDLE_Y);
      if (light) slot.addChild(light).loadEffect(LIGHT);
    });
  }

  private explain({ data, parts }: Yard["parts"][Slot]): void {
    this.tip ??= PrisonDecorateTipsView.make();
    this.tip.setData(Number(data));
    showAbove(this.tip, parts.body);
  }

  /** Shows the captive who came last in the cage on the cart. */
  showCaptive(): void {
    const { comp_cage } = this.yard.parts;
    const last = PrisonUtils.Model.cellData.findLast(({ hasPOW }) => hasPOW);
    comp_cage.visible = !!last;
    if (last) comp_cage.parts.loader_captive.url = PathConfig.getHaltIcon(PrisonUtils.getFace(last.pow));
  }
}
