import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { settings } from "../../data/settings";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { TaskUtil } from "../tasks/TaskUtil";
import { type Featured, featuredHero } from "./featured";
import { shownTargets } from "./tenMillion";

/** The hero on this page, unless the settings name another one. */
const HERO = 5021;

/** The page of targets on the way to ten million. */
export class TenMillionPanel extends BaseSimpleView.of("RecruitWealth/TenMillion") {
  private figure: PersonFigure;
  private hero: Featured;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_figure, "fit");
    this.figure.onCome = () => {
      // The hero waits, motionless, for players who get there.
      if (this.figure.avatar) this.figure.avatar.isStop = true;
    };
  }

  override addEvent(): void {
    this.onTaps({ comp_figure: () => this.hero.open() });
    this.drawnOn("UPDATE_TASK");
  }

  override initData(): void {
    this.hero = featuredHero(settings.goalHero || HERO);
    this.figure.show(this.hero.look);
    this.parts.txt_name.text = this.hero.name;
  }

  draw(): void {
    const targets = shownTargets(TaskUtil.getTenMillionAry());
    this.parts.list.show(targets, (row, target) => row.setData(target));
  }
}
