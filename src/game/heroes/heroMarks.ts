import type { Screens } from "../../../build/types/screens";
import type { Component } from "../../platform/kit/Component";
import { SerVantJobName } from "./SerVantType";
import type { ServantData } from "./ServantData";

/** Shows a hero's quality and job. */
export function showPennant(
  pennant: Component<Screens["Servant/heroPennant"]>,
  { Quality, Type }: Pick<ServantData, "Quality" | "Type">,
) {
  pennant.pages.quality.selectedIndex = Quality;
  pennant.parts.loader_job.url = `ui://UILibNew/GYZY_ZC_${Type}`;
  pennant.parts.txt_job.text = SerVantJobName[Type] ?? "";
}

export function showStars(row: Component<Screens["Servant/heroStars"]>, star: number): void {
  const { star0, star1, star2, star3, star4 } = row.parts;
  for (const [i, lit] of [star0, star1, star2, star3, star4].entries()) lit.visible = i < star;
}
