import { App } from "../../core/App";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagDataMgr } from "../../ui/items/BagDataMgr";
import { EsystemType } from "../../ui/open/EsystemType";

const sources = new Map<EsystemType, () => boolean>([
  [EsystemType.Bag, () => BagDataMgr.getInstance().compRedPoint],
  [EsystemType.BuildScene, () => App.BuildUtils.getBuildSceneRedPoint()],
]);

/** A feature that can tell itself whether something waits inside: `tellNews(EsystemType.Mail, hasUnread)`. */
export function tellNews(systemId: EsystemType, hasNews: () => boolean): void {
  sources.set(systemId, hasNews);
}

/** Whether something waits inside a feature: as it tells itself, else as the server told. */
export function hasNews(systemId: EsystemType): boolean {
  return sources.get(systemId)?.() ?? RedPointUtil.getPoinFlagBySysId(systemId);
}
