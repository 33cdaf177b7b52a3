import { Module } from "./Module";
import { SubProxy } from "./SubProxy";

export class SceneProxy extends SubProxy {}

/** Stands for the estate on the bus. The estate itself gets its news by notifications. */
export class SceneModule extends Module {
  constructor() {
    super();
    this.addSubProxy(SceneProxy);
  }
}
