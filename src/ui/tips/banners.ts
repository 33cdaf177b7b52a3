import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { AptConst } from "../../engine/avatar/AptConst";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { after } from "../../platform/time/Timers";
import { tween } from "../../platform/time/Tween";
import { ETriggerType } from "./ETriggerType";

const FADE_MS = 1000;
const HOLD_MS = 2000;
/** Where banners stand: how much of the free height lies above them. */
const ABOVE = 0.1;

const WALKER = "DS001";
const WALK_MS = 800;

/** What lies behind the text: an effect, or a picture. */
const grounds: Record<ETriggerType, { effect?: string; url?: string }> = {
  [ETriggerType.travel_type]: { effect: "ui014" },
  [ETriggerType.guoche_type]: { effect: "ui016" },
  [ETriggerType.pow_type]: { url: "ui://UILibNew/JY_piaozi" },
};

export function showTrigger(text: string, type: ETriggerType): void {
  const view = make("Tips/TravelTriggerBuff");
  const { txt_title, bg_load, titleEff } = view.parts;
  const { effect, url = "" } = grounds[type];
  txt_title.text = text;
  bg_load.url = url;
  if (effect) titleEff.addChild(new Effect()).loadEffect(effect);
  show(view);
}

export function showVisit(title: string, subtitle: string, withWalker: boolean): void {
  const view = make("Tips/VisitAddPlus");
  const { txt_title, txt_title2, btn_avtor } = view.parts;
  txt_title.text = title;
  txt_title2.text = subtitle;
  if (!withWalker) {
    show(view);
    return;
  }
  const walker = btn_avtor.addChild(PoolMgr.create(AvatarUnitDisplay, "VisitAddPlus"));
  go(walker, "walk");
  const speedUp = after(WALK_MS, () => go(walker, "run"));
  show(view, () => {
    speedUp.cancel();
    PoolMgr.recover(walker);
  });
}

function go(walker: AvatarUnitDisplay, act: string): void {
  walker.removeEffect(WALKER);
  walker.loadEffect(WALKER, AptConst.layer_body_top, { key: WALKER, act, offsetX: -1, offsetY: -1 });
}

const make = <Item extends keyof Screens>(item: Item) => createObject(item) as Component<Screens[Item]>;

/** Shows a banner, which stays for two seconds and goes. */
function show(view: Component<object>, onOver?: () => void): void {
  const { stage, LayerMgr } = App;
  view.touchable = false;
  view.setXY((stage.width - view.width) / 2, (stage.height - view.height) * ABOVE);
  view.alpha = 0;
  LayerMgr.addTo("LAYER_TIP", view);
  tween<Component<object>>(view)
    .to({ alpha: 1 }, FADE_MS)
    .wait(HOLD_MS)
    .to({ alpha: 0 }, FADE_MS)
    .call(() => {
      onOver?.();
      view.dispose();
    });
}
