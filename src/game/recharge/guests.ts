// The people whom a VIP level brings, on the stage of the theatre.
import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { CBeauty, CGuest } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { confidantLook, heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";

/** A figure's smallest scale: on low screens it stands behind the desk rather than being too small to recognise. */
const LEAST = 0.42;

type HeroParts = Pick<
  Screens["Vip/VipMain_Both"],
  "comp_heroFigure" | "btn_hero" | "comp_hero" | "btn_talent"
>;
type BosomParts = Pick<
  Screens["Vip/VipMain_Both"],
  "comp_bosomFigure" | "btn_bosom" | "comp_bosom" | "btn_beauty"
>;

/** A hero, with buttons for the hero's page and talents. */
export class HeroGuest {
  private readonly figure: PersonFigure;
  private id = 0;

  constructor(private readonly parts: HeroParts) {
    this.figure = new PersonFigure(parts.comp_heroFigure, "fit", LEAST);
    onTap(parts.btn_hero, () => ServantUtil.jumpToHeroPanel(this.id));
    onTap(parts.btn_talent, () => App.ViewMgr.openPanel("VipServantTalentPanel", [this.id]));
  }

  show(id: number, talent: number): void {
    const row = CGuest.take(id);
    if (!row) return;
    this.id = id;
    const { txt_name, txt_talent, loader_quality } = this.parts.comp_hero.parts;
    this.figure.show(heroLook(id));
    txt_name.text = row.guestName;
    txt_talent.text = String(talent);
    loader_quality.url = PathConfig.getTypeQuatilyBg(row.quality);
  }
}

/** A confidant, with buttons for the confidant's page and title. */
export class BosomGuest {
  private readonly figure: PersonFigure;
  private id = 0;

  constructor(private readonly parts: BosomParts) {
    this.figure = new PersonFigure(parts.comp_bosomFigure, "fit", LEAST);
    onTap(parts.btn_bosom, () => BosomUtils.jumpToBosomPanel(this.id));
    onTap(parts.btn_beauty, () => App.ViewMgr.openPanel("VipBosomBeautyTipsPanel", [this.id]));
  }

  show(id: number): void {
    const row = CBeauty.take(id);
    if (!row) return;
    this.id = id;
    const { txt_name, txt_rank, txt_friendship, txt_charm, loader_quality, loader_rank } =
      this.parts.comp_bosom.parts;
    this.figure.show(confidantLook(id));
    txt_name.text = row.beautyName;
    txt_rank.text = BosomUtils.beautyName(row.sex, row.rank);
    txt_friendship.text = String(row.friendship);
    txt_charm.text = String(row.charm);
    loader_quality.url = PathConfig.getTypeQuatilyBg(row.quality);
    loader_rank.url = BosomUtils.beautyUrl(row.rank);
  }
}

const onTap = (part: KitPart | Component, act: () => void) => void part.on("tap", act);
