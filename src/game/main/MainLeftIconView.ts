import type { CHomePage } from "../../data/tables";
import { isShown } from "./homeIcons";
import { getHomePageData } from "./homePage";
import { IconColumn } from "./IconColumn";
import { MainUtils } from "./MainUtils";

const GROUP = 1;
/** The `CHomePage.show` of entries that this column leaves out. */
const NEVER = 2;

/** Offers and honours, at the left of the inner estate. */
export class MainLeftIconView extends IconColumn.of("Main/MainLeftIconView") {
  protected readonly visibleBy = "HIDE_MAIN_LEFT_ICON";

  protected choose(): CHomePage[] {
    return getHomePageData(GROUP).filter((row) => row.show !== NEVER && isShown(row));
  }

  protected open({ id }: CHomePage): void {
    MainUtils.openEnterView(id);
  }
}
