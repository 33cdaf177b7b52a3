import type { KitObject } from "../../platform/kit/KitObject";
import { App } from "../App";
import { Log } from "../Log";
import { findClass } from "../registry/classes";
import { type PanelName, PanelResCfg } from "../registry/PanelResCfg";
import { SingtonCls } from "../SingtonCls";
import { type BaseView, isBaseView } from "./BaseView";
import { LayerMgr } from "./LayerMgr";
import { placeModalLayer } from "./modalLayer";
import { ViewExclusionEnum } from "./ViewExclusion";

type ViewClass = (new () => BaseView) & Pick<typeof BaseView, "FuncId" | "checkIsOpen">;

interface OpenRequest {
  name: PanelName;
  params: unknown[] | null;
  force: boolean;
}

/** The screens of the bottom tabs: showing one hides the others. */
const sceneViewArr = [
  "MainSceneFuNeiUI",
  "MainSceneFuWaiUI",
  "MainSceneBuildUI",
  "ServantMainView",
  "PassMainView",
  "BagMainPanel",
];

/** The main view and its bars, which stay when a jump clears the screen. */
const filterViewArr = [
  "MainView",
  "MainDownIconView",
  "MainSceneFuNeiUI",
  "MainSceneFuWaiUI",
  "MainSceneBuildUI",
];

/** What the tutorial asks for by name though no panel stands behind it. */
const specialViews: Record<string, { isVisible(): boolean; view?(): KitObject | null }> = {
  MainScene: { isVisible: () => !!App.LayerMgr.mainScene?.visible },
  OperationFarmView: {
    isVisible: () => App.farmSeeds?.isVisible() ?? false,
    view: () => App.farmSeeds?.view ?? null,
  },
  RoleHeadInfo: { isVisible: () => !!App.roleHeadInfo?.parent, view: () => App.roleHeadInfo ?? null },
};

const takesTurns = (view: BaseView) =>
  view.exclusion > ViewExclusionEnum.none && view.exclusion !== ViewExclusionEnum.PupilAdultView;

/**
 * Opens and closes panels by their class name. A panel's resources are loaded first; if the player asks for
 * another one meanwhile, the last wish counts.
 *
 *     App.ViewMgr.openPanel("BagGetAccess", [item, needed]);
 */
export class ViewMgr extends SingtonCls {
  /** The last panel that was asked for. */
  currShowPanelName = "";
  private readonly shown = new Map<string, BaseView>();
  private readonly made = new Map<string, BaseView>();
  /** The newest request of each panel; older ones are out of date when the load ends. */
  private readonly newest = new Map<string, OpenRequest>();
  /** Views that cover the whole scene, the lowest first. */
  private readonly fullViews: BaseView[] = [];
  /** Popups that wait for their turn, by rising exclusion. */
  private readonly waiting: BaseView[] = [];

  openPanel(name: PanelName, params: unknown[] | null = null, force = false): void {
    if (!this.checkIsCanOpen(name)) return;
    this.currShowPanelName = name;
    const row = PanelResCfg.get(name);
    if (!row) {
      Log.error(`PanelResCfg中還沒配置${name}面板資源！！`);
      return;
    }
    const request = { name, params, force };
    this.newest.set(name, request);
    App.LoaderManager.addModuleLoad(row.load, this.showPanel, this, request)
      .setGroupNames([row.group])
      .setUIPackage([row.pkg])
      .load();
  }

  closePanel(name: PanelName): void {
    this.made.get(name)?.hide();
  }

  checkIsCanOpen(name: PanelName): boolean {
    const View = findClass<ViewClass>(name);
    if (!View) {
      Log.error(`${name} can't be opened: there is no such class`);
      App.TipsMgr.ScaleTips("暫未開放");
      return false;
    }
    if (!View.checkIsOpen(true)) return false;
    return View.FuncId === undefined || App.SysOpenMgr.checkIsOpen(View.FuncId, true).val;
  }

  private showPanel(request: OpenRequest): void {
    const { name, params, force } = request;
    if (this.newest.get(name) !== request) return;
    if (name !== this.currShowPanelName && !force) return;
    const view = this.viewOf(name);
    if (!view) return;
    view.finishClosing();
    view.extraParams = params;
    this.viewRecover(view);
    if (!takesTurns(view) || this.checkDelayShowView(view)) view.show();
    else this.pushHiddenViewArr([view]);
  }

  private viewOf(name: PanelName): BaseView | undefined {
    let view = this.made.get(name);
    if (view) return view;
    const View = findClass<ViewClass>(name);
    if (!View) return undefined;
    view = new View();
    this.made.set(name, view);
    return view;
  }

  // --- what shows ---

  isShow(name: string): boolean {
    return this.shown.has(name);
  }

  isShowAndVisible(name: string): boolean {
    const special = specialViews[name];
    return special ? special.isVisible() : !!this.shown.get(name)?.visible;
  }

  getView(name: string): KitObject | null {
    const special = specialViews[name]?.view;
    return special ? special() : (this.shown.get(name) ?? null);
  }

  isInitializedView(name: string): boolean {
    return name === "MainScene" ? !!App.LayerMgr.mainScene?.isInitMainScene : this.made.has(name);
  }

  viewClzObj(name: string): BaseView | null {
    return this.made.get(name) ?? null;
  }

  /** A second view of the same name doesn't take the first one's place. */
  push(view: BaseView): void {
    if (!this.shown.has(view.clsName)) this.shown.set(view.clsName, view);
  }

  del(view: BaseView): void {
    this.shown.delete(view.clsName);
  }

  private hideAll(chosen: (view: BaseView) => boolean): void {
    for (const view of [...this.shown.values()]) if (chosen(view)) view.hide();
  }

  /** Leaves the scene, the main view's bars and what lies above everything. */
  cleanAndShowScene(): void {
    this.hideAll(
      (view) =>
        !sceneViewArr.includes(view.clsName) &&
        !filterViewArr.includes(view.clsName) &&
        view.layer !== LayerMgr.LAYER_TOP,
    );
  }

  cleanAllScene(): void {
    this.hideAll((view) => sceneViewArr.includes(view.clsName));
  }

  /** One screen of the bottom tabs at a time. */
  viewRecover(view: BaseView): void {
    if (view.layer !== LayerMgr.LAYER_SCENE) return;
    this.hideAll((other) => other !== view && sceneViewArr.includes(other.clsName));
  }

  // --- popups that take turns ---

  /** Whether a popup may show now. Those that must give way to it are put aside. */
  checkDelayShowView(view: BaseView): boolean {
    const visible = this.visiblePopups().filter((other) => other.clsName !== view.clsName);
    if (visible.some((other) => other.exclusion > view.exclusion)) return false;
    const isFirst = this.checkHiddenViewArr(view);
    this.pushHiddenViewArr(visible);
    return isFirst;
  }

  checkHiddenViewArr(view: BaseView): boolean {
    return !this.waiting.some((other) => other.exclusion > view.exclusion);
  }

  pushHiddenViewArr(views: readonly BaseView[]): void {
    for (const view of views) {
      if (this.waiting.includes(view)) continue;
      if (view.parent) view.setVisible = false;
      this.waiting.push(view);
    }
    this.waiting.sort((a, b) => a.exclusion - b.exclusion);
  }

  /** A popup closed: the next one's turn, unless another still shows. */
  delHiddenViewArr(view: BaseView): void {
    if (!this.waiting.length) return;
    const own = this.waiting.findIndex((other) => other.clsName === view.clsName);
    if (own >= 0) this.waiting.splice(own, 1);
    if (this.visiblePopups().length) return;
    const next = this.waiting.pop();
    if (!next) return;
    if (next.parent) {
      next.setVisible = true;
      placeModalLayer();
    } else {
      next.show();
    }
  }

  private visiblePopups(): BaseView[] {
    return App.LayerMgr.viewTopLayer.children.filter(
      (child): child is BaseView =>
        isBaseView(child) && child.visible && child.exclusion > ViewExclusionEnum.none,
    );
  }

  // --- views that cover the whole scene ---

  pushFullView(view: BaseView): void {
    if (!view.isFullScene) return;
    const below = this.fullViews.at(-1);
    this.fullViews.push(view);
    if (below && view.visible) below.setVisible = false;
    const { mainScene, fuNeiUI } = App.LayerMgr;
    if (mainScene) mainScene.setVisible = false;
    if (fuNeiUI && view.clsName !== "MainView") fuNeiUI.setVisible = false;
    if (App.mainDownView && view.layer === LayerMgr.LAYER_VIEW_TOP) App.mainDownView.setVisible = false;
  }

  popFullView(view: BaseView): void {
    const { fullViews } = this;
    if (!view.isFullScene) return;
    const own = fullViews.indexOf(view);
    if (own >= 0) {
      view.visible = true;
      fullViews.splice(own, 1);
    }
    this.showTopFullView();
    const { mainScene } = App.LayerMgr;
    const isUncovered = fullViews.length === 1 && fullViews[0]?.clsName === "MainView";
    // The other tabs lie over the estate, which has left the stage for them.
    const isOnItsTab = !sceneViewArr.some((name) => this.isShow(name));
    if (mainScene && isUncovered && isOnItsTab) mainScene.setVisible = true;
  }

  private showTopFullView(): void {
    for (let i = this.fullViews.length - 1; i >= 0; i--) {
      const view = this.fullViews[i] as BaseView;
      if (view.exclusion !== ViewExclusionEnum.none) continue;
      if (!view.onStage) {
        this.fullViews.splice(i, 1);
        continue;
      }
      view.setVisible = true;
      const { fuNeiUI } = App.LayerMgr;
      if (fuNeiUI && view.clsName === "MainView") fuNeiUI.setVisible = true;
      if (App.mainDownView && view.layer !== LayerMgr.LAYER_VIEW_TOP) App.mainDownView.setVisible = true;
      return;
    }
  }
}
