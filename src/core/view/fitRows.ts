import type { List } from "../../platform/kit/list/List";
import type { BaseView } from "./BaseView";

/** Makes a popup as high as its rows need, but not higher than designed. Its list must follow its height. */
export function fitRows(popup: BaseView, list: List, leastHeight = 0): void {
  const { contentHeight } = list.scrollPane;
  popup.height += Math.min(Math.max(contentHeight, leastHeight), list.designHeight) - list.height;
}
