import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import * as beastKings from "./beastKings";
import * as ownPets from "./ownPets";
import * as petAdvice from "./petAdvice";
import * as petLists from "./petLists";

/** What screens and other features ask of pets: `PetUtils.getPetIdByHeroId(heroId)`. */
export const PetUtils = { ...ownPets, ...petLists, ...petAdvice, ...beastKings };

tellNews(EsystemType.Rare_animal, {
  test: PetUtils.getPetTotalRed,
  changedBy: ["Pet_RedPoint_Update", "Servant_List", "UPDATE_ITEM"],
});
