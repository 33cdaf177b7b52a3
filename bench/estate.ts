import { Container, Sprite, Texture } from "pixi.js";
import { ItemModeData } from "../src/engine/map/ItemModeData";
import { MainSceneData } from "../src/engine/map/MainSceneData";
import type { SceneData } from "../src/engine/map/SceneData";
import { TileUtils } from "../src/engine/map/TileUtils";
import { Build } from "../src/estate/Build";
import { MapView } from "../src/estate/MapView";
import { BuildData } from "../src/game/buildings/BuildData";
import { Bitmap } from "../src/platform/display/Bitmap";
import type { Display } from "../src/platform/display/Display";
import { resources } from "../src/platform/resources/Resources";
import { stage } from "../src/platform/stage/Stage";
import type { Bench } from "./measure";

const MODELS = 30;
const FRAME_MS = 1000 / 60;
/** Tiles from one building to the next; each covers four by four. */
const APART = 5;
const START = { x: -2500, y: -2000 };

class Town extends MapView {
  constructor(count: number) {
    super(new MainSceneData());
    this.initMap({ pixel_width: 9000, pixel_height: 6800 } as SceneData);
    const side = Math.ceil(Math.sqrt(count));
    for (let i = 0; i < count; i++) this.add(i, (i % side) * APART, Math.floor(i / side) * APART);
  }

  private add(index: number, column: number, row: number): void {
    const data = new BuildData();
    data.itemMode = Object.assign(new ItemModeData(), { gridW: 4, gridH: 4, offX: -150, offY: -270 });
    data.build_model = `house${index % MODELS}`;
    const house = new Build();
    house.setData(data);
    const { x, y } = TileUtils.tileToPixel(column + 10, row + 35);
    house.setXY(x + 2000, y);
    this.place(house);
    house.showGrass();
  }
}

const canvas = (width: number, height: number) => {
  const area = new OffscreenCanvas(width, height);
  area.getContext("2d")?.fillRect(0, 0, width, height);
  return Texture.from(area.transferToImageBitmap());
};

const textures = new Map<string, Texture>();
function textureFor(url: string): Texture {
  let texture = textures.get(url);
  if (!texture) {
    texture = url.includes("bigBg") ? canvas(750, 1000) : canvas(300, 330);
    textures.set(url, texture);
  }
  return texture;
}

/** Copies the pictures of a display as bare sprites in the same places. */
function copyOf(display: Display): Container {
  const copy = display instanceof Bitmap && display.texture ? new Sprite(display.texture) : new Container();
  copy.position.set(display.x, display.y);
  for (const child of display.children) {
    const inner = copyOf(child);
    if (inner instanceof Sprite || inner.children.length) copy.addChild(inner);
  }
  return copy;
}

function panning(count: number): Bench {
  let town: Town;
  // One more container around the map, as in the client.
  const bare = new Container();
  const root = new Container({ children: [bare] });
  let step = 0;
  const next = () => {
    step += 0.05;
    return [START.x + Math.cos(step) * 150, START.y + Math.sin(step) * 150] as const;
  };
  return {
    name: `panning an estate of ${count} buildings, against bare sprites`,
    aim: 1.5,
    async setUp() {
      if (!stage.canvas) await stage.open(document.querySelector("#player") ?? document.body);
      stage.pause();
      resources.get = ((url: string) => textureFor(url)) as typeof resources.get;
      resources.load = (async (url: string) => textureFor(url)) as typeof resources.load;
      stage.root.removeChildren();
      town = stage.root.addChild(new Town(count));
      town.setXY(START.x, START.y);
      for (let i = 0; i < 30; i++) {
        await new Promise((resolve) => setTimeout(resolve, 5));
        stage.showFrame(FRAME_MS);
      }
      bare.addChild(copyOf(town));
    },
    ours() {
      town.setXY(...next());
      stage.showFrame(FRAME_MS);
    },
    base() {
      bare.position.set(...next());
      stage.draw(root);
    },
  };
}

export const benches: Bench[] = [panning(300), panning(1000)];
