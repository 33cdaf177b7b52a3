import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { numbersIn } from "../../data/lists";
import { type CBeauty, CGuest } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { ItemClick } from "../../platform/kit/list/List";
import { FigureStand } from "../../ui/figures/FigureStand";
import { confidantLook } from "../../ui/figures/looks";
import { showTip } from "../../ui/tips/holdTip";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { showPennant } from "../heroes/heroMarks";
import { heroTip } from "../heroes/heroTips";
import { ServantUtil } from "../heroes/ServantUtil";
import { BosomUtils } from "./BosomUtils";

/** The height of the scene at which a person, crown included, has the usual size. */
const ROOM = 720;
const LEAST_SWIPE = 50;

type Parts = Pick<
  Component<Screens["BosomFriend/BosomIntroduce"]>["parts"],
  "btn_left" | "btn_right" | "comp_swipe" | "frame" | "list_hero" | "comp_pennant"
>;

/** A confidant who can be met, with the heroes who are close to them. Arrows and swipes lead to the others. */
export class Showcase {
  private readonly stand: FigureStand;
  private readonly others: StepThrough;
  private heroIds: readonly number[] = [];

  constructor(
    private readonly parts: Parts,
    turnTo: (index: number) => void,
  ) {
    const { btn_left, btn_right, comp_swipe, frame, list_hero } = parts;
    this.stand = new FigureStand(frame, ROOM);
    this.others = new StepThrough(
      { left: btn_left, right: btn_right, area: comp_swipe, figure: this.stand.holder },
      (index) => {
        App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
        turnTo(index);
      },
      LEAST_SWIPE,
    );
    list_hero.on("itemClick", this.explainHero, this);
  }

  begin(count: number, index: number): void {
    this.others.begin(count, index);
  }

  fit(): void {
    this.stand.fit();
  }

  show(row: Readonly<CBeauty>): void {
    const { comp_pennant, list_hero } = this.parts;
    this.stand.show(confidantLook(row.id, 0));
    showPennant(comp_pennant, { Quality: row.quality, Type: row.job });
    comp_pennant.parts.loader_job.url = BosomUtils.beautyUrl(row.rank);
    comp_pennant.parts.txt_job.text = BosomUtils.beautyName(row.sex, row.rank);
    this.heroIds = numbersIn(row.guestId);
    list_hero.show(this.heroIds, (head, id) => {
      const hero = CGuest.take(id);
      head.setItemData(hero ? PathConfig.getHeadIcon(hero.head) : "", hero?.guestName ?? "");
      head.setIconGray(!ServantUtil.servantIsAct(id));
    });
  }

  private explainHero({ index, row }: ItemClick): void {
    showTip(heroTip(this.heroIds[index] ?? 0), row);
  }
}
