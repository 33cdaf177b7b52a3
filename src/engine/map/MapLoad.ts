import { Hash } from "../../core/collections/Hash";
import { ByteReader } from "../../platform/bytes/ByteReader";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { getOrMake } from "../../platform/util/getOrMake";
import type { ItemModeData } from "./ItemModeData";
import { MainSceneData } from "./MainSceneData";
import { MapConst } from "./MapConst";
import { readModels } from "./mapFiles";
import { SceneData } from "./SceneData";

/** Loads a file that the estate can't do without, however long there is no connection. */
const loadMapFile = (url: string) => resources.loadWhile(() => true, url, "bytes", Urgency.asked);

export class MapLoad {
  private static readonly maps = new Map<string, Promise<SceneData>>();

  /** The kinds of items, and the map for one of its users. */
  static loadEstate(user: "MainScene" | "ActorScene"): Promise<[Hash<ItemModeData>, SceneData]> {
    return Promise.all([
      MapLoad.loadEditData(MapConst.editBuildUrl),
      MapLoad.loadMapData(MapConst.sceneDataUrl, user),
    ]);
  }

  /** What each kind of item is like, by `modeId`; the first of an id stays. */
  static async loadEditData(url: string): Promise<Hash<ItemModeData>> {
    const models = new Hash<ItemModeData>();
    for (const model of readModels(new ByteReader(await loadMapFile(url)))) {
      models.put(model.modeId, model);
    }
    return models;
  }

  /**
   * The map of the file, one for each user: "MainScene" for the own estate, "ActorScene" for a visited one. A later
   * call returns the same map, and takes off its marks unless the own estate uses it.
   */
  static async loadMapData(url: string, user: string): Promise<SceneData> {
    const key = `${url}#${user}`;
    const known = MapLoad.maps.has(key);
    try {
      const map = await getOrMake(MapLoad.maps, key, async () => new SceneData(await loadMapFile(url)));
      if (known && map.tileHash !== MainSceneData.instance.mapData) map.recover();
      return map;
    } catch (error) {
      MapLoad.maps.delete(key);
      throw error;
    }
  }
}
