import { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import type { KitObject } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { App } from "../App";
import { findClass } from "../registry/classes";
import { SingtonCls } from "../SingtonCls";

/** Bottom to top. */
const layerNames = [
  "LAYER_SCENE",
  "LAYER_MAIN_UI",
  "LAYER_VIEW",
  "LAYER_VIEW_TOP",
  "LAYER_GUIDE",
  "LAYER_TIP",
  "LAYER_TOP",
] as const;

export type LayerName = (typeof layerNames)[number];

/** The scenes below the interface. Each declares itself here, so that everybody knows what it can do. */
// biome-ignore lint/suspicious/noEmptyInterface: the scenes fill it
export interface Scenes {}

/** What covers what: the estate below everything, then seven layers of the interface. */
export class LayerMgr extends SingtonCls {
  static readonly LAYER_SCENE = "LAYER_SCENE";
  static readonly LAYER_MAIN_UI = "LAYER_MAIN_UI";
  static readonly LAYER_VIEW = "LAYER_VIEW";
  static readonly LAYER_VIEW_TOP = "LAYER_VIEW_TOP";
  static readonly LAYER_GUIDE = "LAYER_GUIDE";
  static readonly LAYER_TIP = "LAYER_TIP";
  static readonly LAYER_TOP = "LAYER_TOP";
  /** The higher, the further up. */
  static readonly layerSortDict = Object.fromEntries(
    layerNames.map((name, index) => [name, index + 1]),
  ) as Record<LayerName, number>;

  readonly mainLayer = new Display();
  /** Null until the game's script has come. */
  mainScene: Scenes["mainScene"] | null = null;
  /** The interface over the inner estate; it puts itself here. */
  fuNeiUI: (KitObject & { setVisible: boolean }) | null = null;

  private readonly layers = new Map<string, Component>();

  init(): void {
    for (const name of layerNames) {
      const layer = new Component();
      layer.name = name;
      this.layers.set(name, layer);
    }
    App.stage.root.addChild(this.mainLayer);
    App.stage.root.addChild(root);
    for (const layer of this.layers.values()) root.addChild(layer);
    App.stage.on("resize", this.onResize, this);
    this.onResize();
  }

  /** The estate comes with the game, after the login screen. */
  addScene(): void {
    const Scene = findClass("MainScene");
    if (!Scene) return;
    this.mainScene = new Scene();
    this.mainScene.visible = false;
    this.mainLayer.addChild(this.mainScene);
  }

  onResize(): void {
    const { width, height } = App.stage;
    for (const layer of this.layers.values()) layer.setSize(width, height);
  }

  getLayer(name: string): Component | null {
    return this.layers.get(name) ?? null;
  }

  get ViewLayer(): Component {
    return this.layer("LAYER_VIEW");
  }
  get viewTopLayer(): Component {
    return this.layer("LAYER_VIEW_TOP");
  }
  get guideLayer(): Component {
    return this.layer("LAYER_GUIDE");
  }
  get tipUILayer(): Component {
    return this.layer("LAYER_TIP");
  }
  get topLayer(): Component {
    return this.layer("LAYER_TOP");
  }

  /** Puts an object on top of a layer. */
  addTo(name: LayerName, child: Display): void {
    this.layer(name).addChild(child);
  }

  private layer(name: LayerName): Component {
    const layer = this.layers.get(name);
    if (!layer) throw new Error(`the layers aren't built yet, ${name} was asked for`);
    return layer;
  }
}
