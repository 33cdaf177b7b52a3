import type { Panels } from "../../../build/types/classes";
import type { KitObject } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { App } from "../App";
import { Log } from "../Log";
import { NotificationMgr } from "../notice/NotificationMgr";
import { findClass } from "../registry/classes";
import { type PanelName, PanelResCfg } from "../registry/PanelResCfg";
import { SingtonCls } from "../SingtonCls";
import { Announcements } from "./Announcements";
import type { BaseView } from "./BaseView";
import { LayerMgr } from "./LayerMgr";
import { ViewExclusionEnum } from "./ViewExclusion";

type ViewClass = (new () => BaseView) & Pick<typeof BaseView, "FuncId" | "checkIsOpen" | "make" | "skin">;

interface OpenRequest {
  name: PanelName;
  params: readonly unknown[];
  broughtAs?: number;
}

/** The screens of the bottom tabs: showing one hides the others. */
const sceneViewArr: readonly (keyof Panels)[] = [
  "MainSceneFuNeiUI",
  "MainSceneFuWaiUI",
  "ServantMainView",
  "PassMainView",
  "BagMainPanel",
];

/** The main view and its bars, which stay when a jump clears the screen. */
const filterViewArr: readonly (keyof Panels)[] = [
  "MainView",
  "MainDownIconView",
  "MainSceneFuNeiUI",
  "MainSceneFuWaiUI",
];

/** The parameters of a panel, as its `extraParams` declares them; a name that is only known at run time takes any. */
type ParamsOf<Name extends PanelName> = PanelName extends Name
  ? unknown[]
  : Panels[Name] extends { readonly extraParams: infer Params extends readonly unknown[] }
    ? Params
    : [];

type Opening<Name extends PanelName> =
  [] extends ParamsOf<Name> ? [params?: ParamsOf<Name> | null] : [params: ParamsOf<Name>];

/** Views that the guide asks for by name, though they aren't panels. */
type SpecialName = "MainScene" | "OperationFarmView" | "RoleHeadInfo";

/** What can show, however it is opened. */
export type ViewName = keyof Panels | SpecialName;
type ViewNamed<Name extends ViewName> = Name extends keyof Panels ? Panels[Name] : KitObject;

interface SpecialView {
  isVisible(): boolean;
  view?(): KitObject | null;
}

const specialViews: Partial<Record<ViewName, SpecialView>> & Record<SpecialName, SpecialView> = {
  MainScene: { isVisible: () => !!App.LayerMgr.mainScene?.visible },
  OperationFarmView: {
    isVisible: () => App.farmSeeds?.isVisible() ?? false,
    view: () => App.farmSeeds?.view ?? null,
  },
  RoleHeadInfo: { isVisible: () => !!App.roleHeadInfo?.parent, view: () => App.roleHeadInfo ?? null },
};

/**
 * Opens and closes panels by their class name. A panel's resources are loaded first; if the player asks for
 * another one meanwhile, the last wish counts. What he didn't ask for is brought: it opens in any case, and so does
 * the panel that he waits for.
 *
 *     App.ViewMgr.openPanel("BagGetAccess", [item, needed]);
 *     App.ViewMgr.bringPanel("SystemOpenView", [record]);
 */
export class ViewMgr extends SingtonCls {
  readonly announcements = new Announcements();
  /** What the player asked for last. */
  private wish: OpenRequest | null = null;
  /** Panels that come by themselves and are still loading. */
  private readonly brought = new Set<OpenRequest>();
  private broughtCount = 0;
  private readonly shown = new Map<string, BaseView>();
  private readonly made = new Map<string, BaseView>();
  /** Views that cover the whole scene, the lowest first. */
  private readonly fullViews: BaseView[] = [];
  private isChatKept = false;

  /** Opens a panel that the player has tapped for. */
  openPanel<Name extends PanelName>(name: Name, ...[params]: Opening<Name>): void {
    if (!this.checkIsCanOpen(name)) return;
    this.wish = { name, params: params ?? [] };
    this.load(this.wish);
  }

  /** Opens a panel that comes by itself. */
  bringPanel<Name extends PanelName>(name: Name, ...[params]: Opening<Name>): void {
    if (!this.checkIsCanOpen(name)) return;
    const request = { name, params: params ?? [], broughtAs: ++this.broughtCount };
    this.brought.add(request);
    this.load(request);
  }

  private load(request: OpenRequest): void {
    const row = PanelResCfg.get(request.name);
    if (!row) {
      Log.error(`PanelResCfg中還沒配置${request.name}面板資源！！`);
      return;
    }
    const View: ViewClass | null = findClass(request.name);
    App.LoaderManager.addModuleLoad(row.load, this.showPanel, this, request)
      .setGroupNames([row.group, ...row.also])
      .setUIPackage([row.pkg, ...row.also])
      .setShown(View?.skin)
      .load();
  }

  get currShowPanelName(): string {
    return this.wish?.name ?? "";
  }

  /** Closes a panel; one that is still loading won't open any more. */
  closePanel(name: PanelName): void {
    if (this.wish?.name === name) this.wish = null;
    for (const request of this.brought) if (request.name === name) this.brought.delete(request);
    this.made.get(name)?.hide();
  }

  checkIsCanOpen(name: PanelName): boolean {
    const View: ViewClass | null = findClass(name);
    if (!View) {
      Log.error(`${name} can't be opened: there is no such class`);
      App.TipsMgr.ScaleTips("暫未開放");
      return false;
    }
    if (!View.checkIsOpen(true)) return false;
    return View.FuncId === undefined || App.SysOpenMgr.checkIsOpen(View.FuncId, true).val;
  }

  private showPanel(request: OpenRequest): void {
    const { name, params } = request;
    if (request !== this.wish && !this.brought.delete(request)) return;
    const view = this.viewOf(name);
    if (!view) return;
    view.broughtAs = request.broughtAs;
    if (view.exclusion > ViewExclusionEnum.none) {
      this.announcements.add(view, params);
      return;
    }
    // Given parameters, a panel that shows already starts anew, even if they are the same.
    if (params.length) view.hideImmediately();
    else view.finishClosing();
    view.extraParams = params;
    this.viewRecover(view);
    view.show();
  }

  private viewOf(name: PanelName): BaseView | undefined {
    let view = this.made.get(name);
    if (view) return view;
    const View: ViewClass | null = findClass(name);
    if (!View) return undefined;
    view = View.make();
    this.made.set(name, view);
    return view;
  }

  // --- what shows ---

  isShow(name: keyof Panels): boolean {
    return this.shown.has(name);
  }

  /** Whether a panel was brought and is still loading; without a name, whether any panel is. */
  isComing(name?: PanelName): boolean {
    return [...this.brought].some((request) => !name || request.name === name);
  }

  isShowAndVisible(name: ViewName): boolean {
    const special = specialViews[name];
    return special ? special.isVisible() : !!this.shown.get(name)?.visible;
  }

  getView<Name extends ViewName>(name: Name): ViewNamed<Name> | null {
    const special = specialViews[name]?.view;
    return (special ? special() : (this.shown.get(name) ?? null)) as ViewNamed<Name> | null;
  }

  isInitializedView(name: ViewName): boolean {
    return name === "MainScene" ? !!App.LayerMgr.mainScene?.isInitMainScene : this.made.has(name);
  }

  viewClzObj(name: ViewName): BaseView | null {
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
    for (const view of [...this.shown.values()].filter(chosen)) view.hide();
  }

  /**
   * Closes panels when the player goes elsewhere, and drops the one that he last asked for. The scene, the main view's
   * bars, what lies above everything and what is still to be announced stay.
   */
  cleanAndShowScene(): void {
    this.wish = null;
    this.hideAll(
      (view) =>
        !sceneViewArr.includes(view.clsName) &&
        !filterViewArr.includes(view.clsName) &&
        view.layer !== LayerMgr.LAYER_TOP &&
        !this.announcements.isInterrupted(view),
    );
  }

  /** Closes all popups, but for what lies above everything and what announces something. */
  closeDialogs(): void {
    this.hideAll(
      ({ modal, layer, exclusion }) =>
        modal && layer !== LayerMgr.LAYER_TOP && exclusion === ViewExclusionEnum.none,
    );
  }

  /** Closes the screens of the bottom tabs; one that is still loading won't open any more. */
  cleanAllScene(): void {
    for (const request of this.brought) if (sceneViewArr.includes(request.name)) this.brought.delete(request);
    this.hideAll((view) => sceneViewArr.includes(view.clsName));
  }

  /** Hides the other screens of the bottom tabs: only one shows at a time. */
  viewRecover(view: BaseView): void {
    if (view.layer !== LayerMgr.LAYER_SCENE) return;
    this.hideAll((other) => other !== view && sceneViewArr.includes(other.clsName));
  }

  // --- views that cover the whole scene ---

  /** The screen that the player looks at, popups apart. */
  get screen(): BaseView | undefined {
    return this.fullViews.findLast((view) => view.visible);
  }

  pushFullView(view: BaseView): void {
    if (!view.isFullScene) return;
    const below = this.fullViews.at(-1);
    // A screen that was brought later stays above one that loaded for longer, and an announcement above a tab's screen.
    const isScene = sceneViewArr.includes(view.clsName);
    const isAnnounced = isScene && !!below && below.exclusion > ViewExclusionEnum.none;
    const above = isAnnounced ? below : this.fullViews.find((other) => hasOvertaken(other, view));
    if (below?.visible && above) {
      this.fullViews.splice(this.fullViews.indexOf(above), 0, view);
      const { parent } = above;
      if (parent === view.parent) parent?.setChildIndex(view, parent.getChildIndex(above));
      view.setVisible = false;
      return;
    }
    this.fullViews.push(view);
    if (below && view.visible) below.setVisible = false;
    const { mainScene, fuNeiUI } = App.LayerMgr;
    if (mainScene) mainScene.setVisible = false;
    if (fuNeiUI && view.clsName !== "MainView") fuNeiUI.setVisible = false;
    if (App.mainDownView && view.hidesBar) App.mainDownView.setVisible = false;
    this.placeChat(view);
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
    // A second tap would close the dialog that shows again now.
    for (const other of this.shown.values()) if (other.modal) root.deafen(other);
    const { mainScene } = App.LayerMgr;
    const isUncovered = fullViews.length === 1 && fullViews[0]?.clsName === "MainView";
    // While the screen of another tab shows, the estate stays off the stage.
    const isOnItsTab = !sceneViewArr.some((name) => this.isShow(name));
    if (!mainScene || !isUncovered || !isOnItsTab) return;
    mainScene.setVisible = true;
    root.deafen(mainScene);
  }

  /** The chat strip stands over the topmost screen if that keeps it, else over the main view. */
  placeChat(top: BaseView): void {
    if (!top.keepsChat && !this.isChatKept) return;
    this.isChatKept = top.keepsChat;
    NotificationMgr.sendNotification("CHANGE_CHAT_VIEW_LAYOUT", top.keepsChat ? top : null);
  }

  private showTopFullView(): void {
    for (let i = this.fullViews.length - 1; i >= 0; i--) {
      const view = this.fullViews[i] as BaseView;
      if (this.announcements.isInterrupted(view)) continue;
      if (!view.onStage) {
        this.fullViews.splice(i, 1);
        continue;
      }
      view.setVisible = true;
      const { fuNeiUI } = App.LayerMgr;
      if (fuNeiUI && view.clsName === "MainView") fuNeiUI.setVisible = true;
      if (App.mainDownView) App.mainDownView.setVisible = !view.hidesBar;
      this.placeChat(view);
      return;
    }
  }
}

/**
 * Whether `other` was brought later, but came sooner. Never true for a tab's screen: nobody closes that, so what lay
 * below it would never be seen.
 */
function hasOvertaken(other: BaseView, view: BaseView): boolean {
  const { layerSortDict } = LayerMgr;
  const isTab = sceneViewArr.includes(other.clsName);
  if (isTab || view.exclusion > ViewExclusionEnum.none) return false;
  if (layerSortDict[other.layer] < layerSortDict[view.layer]) return false;
  return (other.broughtAs ?? 0) > (view.broughtAs ?? Infinity);
}
