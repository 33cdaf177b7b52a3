import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import type { Button } from "../../platform/kit/Button";
import type { Loader } from "../../platform/kit/Loader";

/** Fills a `SourceButton`, which names the feature where somebody can be won. */
export function showSource(parts: { btn_source: Button; loader_func: Loader }, systemId: number): void {
  parts.btn_source.title = App.SysOpenMgr.getBackSuffix(systemId);
  parts.loader_func.url = PathConfig.getFuncIcon(systemId);
}
