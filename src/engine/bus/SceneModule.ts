import { Module } from "./Module";
import { SubProxy } from "./SubProxy";

export class SceneProxy extends SubProxy {}

/** The estate at the bus. What it needs it hears by notifications. */
export class SceneModule extends Module {
  constructor() {
    super();
    this.addSubProxy(SceneProxy);
  }
}
