import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { FigureStand } from "../../ui/figures/FigureStand";
import { petLook, playerHead } from "../../ui/figures/looks";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { drawPennant } from "./petPictures";

const ROOM = 689;

/** A beast king, what it can do, and whose it is. */
export class PetBossDetailView extends BaseView.of("Pet/PetBossDetailView") {
  static override sample(): unknown[] {
    return PetUtils.getBossList();
  }

  override extraParams: [king: PetVo];
  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    const [king] = this.extraParams;
    this.onTaps({
      btn_rank: () => App.ViewMgr.openPanel("PetBossRankView", [king]),
      btn_halo: () => App.ViewMgr.openPanel("PetEffView", [king]),
    });
  }

  override initData(): void {
    const [king] = this.extraParams;
    const { parts } = this;
    this.setTitleStr(king.animalName);
    this.stand.show(petLook(king.rareAnimalBaseId));
    drawPennant(parts.comp_quality, king);
    parts.txt_lv.text = String(king.rareAnimalLv);
    parts.txt_talent.text = String(king.intelligence);
    parts.txt_plus.text = `+${king.getMoneySpeedStr(king.job)}`;
    parts.txt_match.text = `${king.getMatchSkillCount()}/${king.skillList.length}`;
    parts.txt_awake.text = `+${king.sumontLv}`;
    parts.group_awake.visible = king.sumontLv > 0;
    parts.btn_halo.visible = (king.staticConf?.halo ?? 0) > 0;
    parts.list_skill.show(king.skillList, (row, skill) => row.setData(skill, king.job));
    this.showOwner(king);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private showOwner({ bossData }: PetVo): void {
    const { head, txt_owner, txt_server } = this.parts;
    const owner = bossData?.simpleRoleData;
    this.pages.c1.selectedPage = bossData ? "king" : "nobody";
    if (owner) head.setItemData(playerHead(owner), "");
    else head.cleanIcon();
    txt_owner.text = owner?.name ?? "暫無人擁有";
    txt_server.text = owner ? `${owner.serverNumber}服` : "";
  }
}
