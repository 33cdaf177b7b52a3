import { Log } from "../../../core/Log";
import { WealthQueueAlone } from "../../../engine/load/WealthQueueAlone";
import { CharBool } from "./CharBool";

/** Fetches the pictures that all health bars share: `loadImage(url, "bool_0")` for the ground, then the colours. */
export class WorldPartRequester {
  private static instance: WorldPartRequester | null = null;
  private readonly queue = new WealthQueueAlone(4);

  static getInstance(): WorldPartRequester {
    WorldPartRequester.instance ??= new WorldPartRequester();
    return WorldPartRequester.instance;
  }

  async loadImage(url: string, tag: string): Promise<void> {
    const [, index] = /^bool_(\d+)$/.exec(tag) ?? [];
    try {
      const texture = await this.queue.addWealth<"image">(url);
      if (index) CharBool.setBitmap(texture, Number(index));
    } catch (error) {
      Log.error(`health bars lack ${url}: ${error}`);
    }
  }
}
