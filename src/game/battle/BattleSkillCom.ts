import { Util } from "../../core/util/Util";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { numbersIn } from "../../data/lists";
import { CGuest, CQuality, CSkillGift } from "../../data/tables";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { PropertyUtils } from "../../ui/skills/PropertyUtils";
import { fighterLook } from "./fighterLook";

/** `CQuality.type` of attributes that are plain numbers, not rates. */
const PLAIN = 1;

/** What a skill does, with rates in whole percents. */
function describe({ quality }: Readonly<CSkillGift>): string {
  const [attributeId = 0, value = 0] = numbersIn(quality);
  const isPlain = CQuality.take(attributeId)?.type === PLAIN;
  return Util.format(PropertyUtils.getPropDes(attributeId), [
    isPlain ? value : `${Math.floor(value / 100)}%`,
  ]);
}

/** Shows a hero whose skill helps his side before the fight. */
export class BattleSkillCom extends BaseSimpleView.of("Battle/skillCom") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.com_mcBg, 0.8);
  }

  override onDispose(): void {
    this.figure.show(null);
  }

  setData(heroId: number, skillId: number, isMine: boolean): void {
    const row = CGuest.take(heroId);
    this.figure.show(row ? fighterLook(row.id, isMine) : null);
    const skill = CSkillGift.take(skillId);
    const { txt_SkillName, txt_Skilldesc } = this.parts.comp_told.parts;
    txt_SkillName.text = skill?.skillName ?? "";
    txt_Skilldesc.text = skill ? describe(skill) : "";
    this.getTransition("t0")?.play();
  }
}
