import type { proto } from "../../net/proto";

export class WeaveRoomModel {
  /** The looms in the server's order. */
  weaveAry: proto.BlackHouseStruct[] = [];

  getWeaveAry(): readonly proto.BlackHouseStruct[] {
    return this.weaveAry;
  }
  getSoltInfo(index: number): proto.BlackHouseStruct | undefined {
    return this.weaveAry.find((loom) => loom.index === index);
  }
  get weavers(): number {
    return this.weaveAry.filter(({ cId }) => cId > 0).length;
  }
  get product(): number {
    return this.weaveAry.reduce((sum, { productNum }) => sum + productNum, 0);
  }

  /** Returns who came to the loom or left it; the answer names nobody when the loom is empty now. */
  move({ index, cId, productNum }: proto.SCConfidantMoving): number {
    const loom = this.getSoltInfo(index);
    const moved = cId > 0 ? cId : (loom?.cId ?? 0);
    if (loom) Object.assign(loom, { cId, productNum });
    return moved;
  }

  /** Takes the satin from a single loom, or from all. */
  collect(index: number, isAll: boolean): void {
    for (const loom of this.weaveAry) if (isAll || loom.index === index) loom.productNum = 0;
  }
}
