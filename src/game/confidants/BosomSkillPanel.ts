import { EffUtils } from "../../core/effects/EffUtils";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { TaskUtil } from "../tasks/TaskUtil";
import { BosomUtils } from "./BosomUtils";
import { earnSkillsOf } from "./earnSkills";
import { showTotals } from "./showTotals";

/** The condition of main tasks that ask to raise a confidant's skills. */
const SKILL_TASK = 116;
const NONE = -1;

/** The skills by which a confidant makes businesses earn more. */
export class BosomSkillPanel extends BaseSimpleView.of("BosomFriend/BosomSkill") {
  bosom_id: number;
  /** Index of the skill whose row is opened. */
  private opened = NONE;

  override addEvent(): void {
    this.onNotices({
      Bosom_changed_BosomId: this.begin,
      Bosom_Update_Info: this.draw,
      Bosom_List_Update: this.draw,
    });
  }

  override initData(): void {
    this.begin(this.bosom_id);
  }

  override onDispose(): void {
    EffUtils.removeGlow();
  }

  private begin(id: number): void {
    this.bosom_id = id;
    this.opened = NONE;
    this.draw();
    this.parts.list_show.scrollToItem(0);
    const first = this.parts.list_show.rowAt(0);
    if (first && TaskUtil.isTypeTask(SKILL_TASK)) EffUtils.setGlowFilter(first.parts.comp_icon);
  }

  private draw(): void {
    const confidant = BosomUtils.getBosomInfo(this.bosom_id);
    this.parts.list_show.show(confidant ? earnSkillsOf(confidant) : [], (row, skill, at) => {
      row.onChoose = (index) => this.choose(index, at);
      if (confidant) row.show(confidant, skill, skill.index === this.opened);
    });
    showTotals(this.parts, confidant ? [confidant] : [], "+");
  }

  /** Opens a skill's row, or closes it again; a skill that is still locked only loses its badge. */
  private choose(index: number, at: number): void {
    this.markSeen(index);
    if (!BosomUtils.getBosomInfo(this.bosom_id)?.isOpen(index)) return;
    this.opened = this.opened === index ? NONE : index;
    this.draw();
    const { list_show } = this.parts;
    list_show.scrollToItem(at, true);
    const row = list_show.rowAt(at);
    if (!row || !TaskUtil.isTypeTask(SKILL_TASK)) return;
    EffUtils.setGlowFilter(this.opened === NONE ? row.parts.comp_icon : row.parts.btn_up);
  }

  private markSeen(index: number): void {
    const { newActSkillDict } = BosomUtils.Model;
    const news = newActSkillDict.get(this.bosom_id);
    if (!news?.some((skill) => skill.index === index)) return;
    newActSkillDict.set(
      this.bosom_id,
      news.filter((skill) => skill.index !== index),
    );
    this.sendNotification("Bosom_Click_New_Skill");
  }
}
