import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { EsystemType } from "../open/EsystemType";

/** Shows that a fight is lost, and leads to what makes the player stronger: heroes, pets, and `others`. */
export function showFailureDialog(...others: EsystemType[]): void {
  const { Servant, Rare_animal } = EsystemType;
  const headline = App.LangMgr.format(CTextId.cId_417001);
  const advice = App.LangMgr.format(CTextId.cId_417002);
  App.ViewMgr.bringPanel("ComFailureDialog", [headline, advice, [Servant, Rare_animal, ...others]]);
}
