import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import type { PreviewRow } from "../../net/role/gradePreview";
import { ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { playEntrance } from "../../ui/figures/playEntrance";
import { showFlag, showGain } from "./grades";

/** Light, sparks and what falls from the sky. */
const effects = ["ui029", "ui031", "ui030"];

/** Height of a line of gains, and of the margins above and below them. */
const [LINE, MARGIN] = [44, 26];

/** A new grade, and how much better it is than the one before. */
export class RoleUpLvlSucceedView2 extends BasePopupCDView.of("Role/RoleUpLvlSucceed2") {
  private me: PersonFigure;

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.RoleUpLvlSucceedView2;
    this.me = new PersonFigure(this.parts.comp_me, "fit");
  }

  override initData(): void {
    const { comp_old, comp_flag, comp_effect, comp_steps, comp_gains } = this.parts;
    const { list } = comp_gains.parts;
    const { lvl, identityGradeVO } = App.roleData;
    showFlag(comp_old, App.roleData.getIdentityGrade(lvl - 1));
    showFlag(comp_flag, identityGradeVO);
    const { txt_from, txt_to } = comp_steps.parts;
    txt_from.text = `${lvl - 1}`;
    txt_to.text = `${lvl}`;
    const rows = App.roleData.getRolePreviewInfo2(lvl);
    list.show(rows, (line, row) => line.setData(row));
    comp_gains.height = rows.length * LINE + MARGIN;
    for (const name of effects) comp_effect.addChild(new Effect()).loadEffect(name);
    playEntrance(this, this.me, () => this.me.act("joy"));
    this.me.show(ownLook());
  }

  override onDispose(): void {
    for (const effect of [...this.parts.comp_effect.children]) effect.dispose();
  }
}

export class RoleUpLvlSucceedItem extends BaseItemView.of("Role/RoleUpLvlSucceedItem") {
  setData(row: PreviewRow): void {
    const [before = "", now = ""] = showGain(this, row);
    this.parts.txt_before.text = before;
    this.parts.txt_now.text = now;
  }
}
