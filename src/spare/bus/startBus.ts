import { NetworkModule } from "./NetworkModule";
import { SceneModule } from "./SceneModule";

export function startBus(): void {
  for (const module of [new NetworkModule(), new SceneModule()]) module.register();
}
