import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import type { PetVo } from "../pets/PetVo";
import { drawPetFacts } from "../pets/petPictures";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

/** The pet of another player's hero, and the confidants who are close to them. */
export class ServantOtherInfoView extends BaseView.of("Servant/ServantOtherInfoView") {
  static override sample = () => [ServantUtil.ActServantList()[0], "900001"];

  override readonly asksAnew = true;
  override extraParams: [hero: ServantData, roleId: string];
  private pet: PetVo | null;
  private bonds: readonly proto.ConfidantSimpleStruct[];
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_beast.parts.comp_picture.parts.comp_pet, 0.26);
  }

  override addEvent(): void {
    this.asksByTab("ctr_page");
    this.drawnOn("SYNC_HERO_PET_DATA", "SYNC_SCRELATIONCONFIDANT");
    this.onNotices({
      SYNC_HERO_PET_DATA: this.onPet,
      SYNC_SCRELATIONCONFIDANT: (bonds) => {
        this.bonds = bonds;
      },
    });
  }

  override initData(): void {
    this.pages.ctr_page.selectSilently(0);
    this.pet = null;
    this.bonds = [];
  }

  /** Each look at a tab asks anew. */
  override askServer(): void {
    const [{ dgId, rareAnimalIndex: index }, roleId] = this.extraParams;
    const { selectedPage } = this.pages.ctr_page;
    if (selectedPage === "pet") send("CSRareAnimalObj", { roleId, index });
    if (selectedPage === "bonds") send("CSRelationConfidant", { roleId, dgId });
  }

  /** The answer doesn't tell what was asked for: a late one may be about another hero. */
  private onPet(pet: PetVo | null): void {
    if (!pet || pet.equiperId === this.extraParams[0].dgId) this.pet = pet;
  }

  draw(): void {
    const { pet } = this;
    this.pages.ctr_pet.selectedPage = pet ? "one" : "none";
    this.figure.show(pet && petLook(pet.rareAnimalBaseId));
    if (pet) drawPetFacts(this.parts.comp_beast.parts, pet);
    const plus = new Map(this.bonds.map(({ cId, plus }) => [cId, plus]));
    this.parts.comp_love.showVisited(this.extraParams[0].dgId, (id) => plus.get(id));
  }
}
