import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { Bitmap } from "../platform/display/Bitmap";
import { Display } from "../platform/display/Display";
import { showPicture } from "./mapPicture";

type Corner = "topPoint" | "rightPoint" | "bottonPoint" | "leftPoint";

/** Each arrow stands before the middle of an edge, `dx` and `dy` outwards for each tile of the longer side. */
const arrows: readonly [name: string, from: Corner, to: Corner, dx: number, dy: number][] = [
  ["rightArrow", "topPoint", "rightPoint", 16, -12],
  ["leftArrow", "leftPoint", "bottonPoint", -16, 12],
  ["upArrow", "topPoint", "leftPoint", -16, -12],
  ["downArrow", "bottonPoint", "rightPoint", 16, 12],
];

/** Four arrows around a carried building, as a child of it. */
export class BuildArrow extends Display {
  private readonly bitmaps = arrows.map(([name]) => {
    const bitmap = this.addChild(new Bitmap());
    showPicture(bitmap, name, () => {
      bitmap.anchorX = bitmap.width / 2;
      bitmap.anchorY = bitmap.height / 2;
    });
    return bitmap;
  });

  setArrowPos(building: ItemDisplay): void {
    const { gridW, gridH } = building.model;
    const distance = Math.max(gridW, gridH);
    for (const [i, [, from, to, dx, dy]] of arrows.entries()) {
      const [a, b] = [building[from], building[to]];
      const [x, y] = [(a.x + b.x) / 2 - building.x, (a.y + b.y) / 2 - building.y];
      this.bitmaps[i]?.setXY(x + dx * distance, y + dy * distance);
    }
  }
}
