import { PoolMgr } from "../../../core/collections/PoolMgr";
import { Bitmap } from "../../../platform/display/Bitmap";
import type { Texture } from "../../../platform/display/Texture";
import { HurtImage } from "./HurtImage";

/**
 * A number that rises over a character who was hit, written with pictures:
 *
 *     const image = NumberImage.GetNew();
 *     image.write("-250", (sign) => itemTexture(`ui://UILibNew/LDFont:${sign}`));
 *     guard.addHeadImage(image);
 */
export class NumberImage extends HurtImage {
  private static readonly bitmapPool: Bitmap[] = [];

  static override GetNew(): NumberImage {
    return PoolMgr.create(NumberImage, "NumberImage");
  }

  write(text: string, pictureOf: (sign: string) => Texture | null): void {
    this.takeBack();
    let x = 0;
    for (const sign of text) {
      const bitmap = this.addChild(NumberImage.bitmapPool.pop() ?? new Bitmap());
      bitmap.texture = pictureOf(sign);
      bitmap.x = x;
      x += bitmap.width;
    }
  }

  override recover(): void {
    this.takeBack();
    super.recover();
  }

  private takeBack(): void {
    for (const bitmap of [...this.children] as Bitmap[]) {
      bitmap.removeFromParent();
      bitmap.texture = null;
      NumberImage.bitmapPool.push(bitmap);
    }
  }
}
