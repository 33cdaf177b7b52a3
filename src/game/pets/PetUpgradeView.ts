import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CGuest } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { fitDesk } from "../../ui/figures/fitDesk";
import { petLook } from "../../ui/figures/looks";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { SerVantJobName } from "../heroes/SerVantType";
import { PetReq } from "./PetReq";
import { PetSKillItem } from "./PetSKillItem";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { drawPennant } from "./petPictures";
import { samplePet } from "./samplePet";

/** Height of the scene in which the pet has its usual size. */
const ROOM = 740;
const NONE = -1;
/** The height of a skill on the desk, and of the drawer that opens below one. */
const [ROW, DRAWER] = [92, 84];
/** The greatest height of the skills on the desk. */
const MOST = 306;

/** The screen on which a pet gets its levels, skills and awakenings. */
export class PetUpgradeView extends BaseView.of("Pet/PetUpgradeView") {
  static override sample(): unknown[] {
    return [samplePet()];
  }

  override extraParams: [pet: PetVo];
  private pet: PetVo;
  private stand: FigureStand;
  private pets: StepThrough;
  private shownLevel = 0;
  /** The index of the skill whose training is open; -1 for none. */
  private openRow = NONE;

  override initSkin(): void {
    const { parts } = this;
    this.stand = new FigureStand(parts.frame, ROOM);
    const { btn_left: left, btn_right: right, comp_swipe: area } = parts;
    this.pets = new StepThrough({ left, right, area, figure: this.stand.holder }, (at) => {
      const pet = PetUtils.getMyPets()[at];
      if (pet) this.showPet(pet);
    });
    parts.list_skill.setItemPicker(
      (index) => `ui://Pet/${index < this.pet.skillList.length ? "petSkillItem" : "petAddItem"}`,
    );
    parts.list_skill.setRenderer(this.drawSkill, this);
    hangBadge(parts.btn_lvUp, () => !!this.pet && PetUtils.checkCanUpLvl(this.pet));
    hangBadge(parts.btn_equip, () => !!this.pet && PetUtils.checkCanEquipByVo(this.pet));
    hangBadge(parts.btn_awake, () => PetUtils.checkCanAwake(this.pet));
  }

  override addEvent(): void {
    this.onTaps({
      btn_info: () => App.ViewMgr.openPanel("PetTips", [this.pet]),
      btn_awake: this.awaken,
      btn_equip: this.toHeroes,
      btn_release: this.release,
      btn_lvUp: this.levelUp,
      list_skill: this.onSkill,
    });
    this.onNotices({
      PET_DATA_UPDATE: this.onChange,
      PET_EQUIP_UPDATE: this.onList,
      PET_LIST_UPDATE: this.onList,
    });
  }

  override initData(): void {
    const [pet] = this.extraParams;
    this.placeAmongOthers(pet);
    this.showPet(pet);
  }

  /** Finds the pet's place among the others, whose order changes with levels and wearers. */
  private placeAmongOthers(pet: PetVo): void {
    const own = PetUtils.getMyPets();
    this.pets.begin(own.length, own.indexOf(pet));
  }

  /** Draws the pet anew, or closes if it is gone: much may have changed while the connection was lost. */
  private onList(): void {
    if (!PetUtils.getPetVoByIndex(this.pet.rareAnimalIndex)) {
      this.hide();
      return;
    }
    this.placeAmongOthers(this.pet);
    this.showWearer();
    this.showGrowth();
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  /** Makes the desk only as high as the skills need, so that more of the garden shows. */
  private fitDesk(): void {
    const { parts } = this;
    const { list_skill, frame } = parts;
    const { comp_scene, comp_stand } = frame.parts;
    fitDesk(parts, list_skill, Math.min(list_skill.count * ROW + DRAWER, MOST), [comp_scene, comp_stand]);
    this.stand.fit();
  }

  override onDispose(): void {
    App.SoundMgr.stopDialogue();
  }

  private showPet(pet: PetVo): void {
    this.pet = pet;
    this.openRow = NONE;
    this.shownLevel = pet.rareAnimalLv;
    const { parts } = this;
    this.setTitleStr(pet.animalName);
    this.stand.show(petLook(pet.rareAnimalBaseId));
    App.SoundMgr.playDialogue(pet.staticConf?.getVoice);
    drawPennant(parts.comp_quality, pet);
    parts.btn_lvUp.parts.cost.setBagResInfo(...pet.getUpLvlCost());
    parts.btn_awake.visible = parts.group_awake.visible = this.canAwaken;
    this.showWearer();
    this.showGrowth();
    drawBadges();
  }

  private get canAwaken(): boolean {
    return (this.pet.staticConf?.surmount ?? 0) > 0;
  }

  private showWearer(): void {
    const { pet, parts } = this;
    const hero = CGuest.take(pet.equiperId);
    const { head } = parts.btn_equip.parts;
    if (hero) head.setItemData(PathConfig.getHeadIcon(hero.head), "");
    else head.cleanIcon();
    parts.btn_equip.title = hero?.guestName ?? "英雄";
    parts.btn_release.visible = !pet.equiperId;
    this.showBonus();
  }

  private showBonus(): void {
    const { pet, parts } = this;
    const { job } = pet;
    const { group_facts, group_bonus } = parts;
    group_bonus.visible = !!job;
    group_facts.x = job ? group_facts.designX : (this.width - group_facts.width) / 2;
    parts.loader_job.url = job ? PathConfig.getServantType(job) : "";
    parts.txt_job.text = SerVantJobName[job] ?? "";
    parts.txt_plus.text = job ? `+${pet.getMoneySpeedStr(job)}` : "";
  }

  /** Shows what levels and training change. */
  private showGrowth(): void {
    const { pet, parts } = this;
    parts.txt_lv.text = String(pet.rareAnimalLv);
    parts.txt_talent.text = String(pet.intelligence);
    parts.txt_awake.text = `觉醒等级:${pet.sumontLv}`;
    parts.btn_lvUp.enabled = !pet.isAtTop;
    parts.list_skill.count = pet.skillList.length + (this.canAwaken ? 1 : 0);
    this.fitDesk();
    this.showBonus();
  }

  private onChange(pet: PetVo | undefined): void {
    if (pet !== this.pet) return;
    if (pet.rareAnimalLv > this.shownLevel) {
      this.stand.shine();
      this.stand.rejoice();
    }
    this.shownLevel = pet.rareAnimalLv;
    this.showGrowth();
  }

  private drawSkill(index: number, row: KitPart): void {
    const skill = this.pet.skillList[index];
    if (!skill || !(row instanceof PetSKillItem)) return;
    row.setData(skill, this.pet.getTempSkillByIndex(skill.skillIndex), this.pet);
    row.isOpen = index === this.openRow;
  }

  private onSkill({ index, row }: ItemClick): void {
    if (!(row instanceof PetSKillItem)) {
      this.awaken();
      return;
    }
    this.openRow = index === this.openRow ? NONE : index;
    this.showGrowth();
    this.parts.list_skill.scrollToItem(index, true);
  }

  private awaken(): void {
    App.ViewMgr.openPanel("PetAwakeView", [this.pet]);
  }

  private levelUp(): void {
    const { cost } = this.parts.btn_lvUp.parts;
    if (!cost.isEnough) {
      cost.showTips();
      return;
    }
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    PetReq.CSUpLvRareAnimal(this.pet.rareAnimalIndex);
  }

  private toHeroes(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    if (this.pet.equiperId) return;
    JumpUtils.jumpToView(EsystemType.Servant);
    this.hide();
  }

  private release(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const { pet } = this;
    const yes = () => {
      PetReq.CSReleaseRareAnimal([pet.rareAnimalIndex]);
      this.hide();
    };
    App.AlertMgr.showNew("珍獸放歸後將永久消失，獲得", "", yes, null, pet.getRecoveCost());
  }
}
