import { PathConfig } from "../../core/text/PathConfig";
import { CAdorning } from "../../data/tables";

/** The worn head, head frame and title as the screens show them; empty texts where there is nothing. */
export interface WornLook {
  currHeadId: number;
  currHeadRes: string;
  headKuangId: number;
  headKuangRes: string;
  titleRes: string;
  titleBgRes: string;
  titleName: string;
}

/** What titles of these kinds begin with: how far the player's fame reaches. */
const realms: Record<number, string> = { 3: "中國", 4: "亞洲", 5: "世界" };

const picture = (name: string | undefined) => (name ? PathConfig.getHeadIcon(name) : "");

export function wornLook([headId = 0, frameId = 0, titleId = 0]: readonly number[]): WornLook {
  const title = titleId > 0 ? CAdorning.take(titleId) : null;
  return {
    currHeadId: headId,
    currHeadRes: picture(CAdorning.take(headId)?.painting),
    headKuangId: frameId,
    headKuangRes: picture(CAdorning.take(frameId)?.painting),
    titleRes: picture(title?.painting),
    titleBgRes: picture(title?.painting2),
    titleName: title ? (realms[title.sub_type] ?? "") + title.adorning_name : "",
  };
}
