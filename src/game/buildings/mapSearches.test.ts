import { beforeEach, expect, it } from "vitest";
import { setApp } from "../../core/trial";
import { ItemDisplay } from "../../engine/map/ItemDisplay";
import { MainSceneData } from "../../engine/map/MainSceneData";
import type { Build } from "../../estate/Build";
import { BuildData } from "./BuildData";
import { EBuildType } from "./EBuildType";
import {
  findCanAppointBuild,
  findFaramlandBuild,
  findHideLvlBuildById,
  getSameLvBuildExcludeCurrBuild,
} from "./mapSearches";

const MILL = 1;
const FIELD = 2001;

class Sprite extends ItemDisplay {
  constructor(
    override readonly data: BuildData,
    readonly plantId = -1,
  ) {
    super();
    this.itemId = String(data.objId);
  }
  play(): void {}
}

function stand(objId: number, kind: number, level: number, x: number, heroes = 0, plantId = -1): Build {
  const data = Object.assign(new BuildData(), {
    objId,
    buildId: kind,
    cbuildBasic: { type: kind === FIELD ? EBuildType.FARMLAND : EBuildType.SHI },
    entityInfo: { id: objId, level },
    buildBaseData: { baseId: kind, guestList: Array.from({ length: heroes }) },
  });
  const sprite = new Sprite(data, plantId);
  sprite.x = x;
  MainSceneData.instance.place(sprite);
  return sprite as ItemDisplay as Build;
}

const goods = { buildId: 9, cd: 0, serviceData: { producerId: 2 } };

beforeEach(() => {
  const model = { productData: new Map([[9, goods]]), opendIdList: [FIELD] };
  setApp({
    ControllerMgr: { getCtr: () => ({ model }) },
    SysOpenMgr: { checkIsOpen: () => ({ val: false }) },
    LayerMgr: { mainScene: null },
  });
  for (const sprite of [...MainSceneData.instance.itemDisplayQueue]) MainSceneData.instance.del(sprite);
});

it("merges with the nearest twin that has no goods beside it", () => {
  const mill = stand(1, MILL, 2, 0, 4);
  stand(2, MILL, 2, 100, 4);
  stand(3, MILL, 3, 200, 4);
  const far = stand(4, MILL, 2, 900, 3);
  const near = stand(5, MILL, 2, -800, 4);
  expect(getSameLvBuildExcludeCurrBuild(mill)).toBe(near);
  expect(findHideLvlBuildById(MILL)?.data?.objId).toBe(3);
  expect(findCanAppointBuild()).toBe(far);
});

it("finds the field on which nothing grows", () => {
  stand(1, FIELD, 1, 0, 0, 77);
  expect(findFaramlandBuild()).toBeNull();
  const empty = stand(2, FIELD, 1, 0);
  expect(findFaramlandBuild()).toBe(empty);
});
