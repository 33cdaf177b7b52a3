import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { EsystemType } from "../open/EsystemType";

/** A fight is lost. Stronger heroes and pets help, and here and there something else. */
export function showFailureDialog(...others: EsystemType[]): void {
  const { Servant, Rare_animal } = EsystemType;
  const headline = App.LangMgr.format(CTextId.cId_417001);
  const advice = App.LangMgr.format(CTextId.cId_417002);
  App.ViewMgr.bringPanel("ComFailureDialog", [headline, advice, [Servant, Rare_animal, ...others]]);
}
