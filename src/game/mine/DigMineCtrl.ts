import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { proto } from "../../net/proto";
import { isAwaited, send, sendOnce } from "../../net/send";
import { DigMineModel } from "./DigMineModel";
import type { Place } from "./shaft";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** A reward has been granted. */
    DigMine_GetItem_Update: readonly [row: number, col: number, itemId: number, count: number];
    /** An item has fallen from one place to another; its id is 0 if there was none. */
    DigMine_DropOut_Success_Update: readonly [
      fromRow: number,
      fromCol: number,
      toRow: number,
      toCol: number,
      itemId: number,
    ];
    DigMine_DropOut_Failure_Update: readonly [row: number, col: number, itemId: number];
    /** Whether the counters follow the bag at once. */
    DigMine_Start_Get_Goods: readonly [follows: boolean];
  }
}

export class DigMineCtrl extends BaseController {
  override readonly model = new DigMineModel();

  override readonly messages: Messages = {
    SCMiningData: { done: (shaft) => this.model.fill(shaft), tells: "DigMine_Update_Info" },
    SCAttackTitle: {
      done: (blow) => this.model.strike(blow),
      refused: () => this.sendNotification("DigMine_Attack_Failure"),
    },
    SCReceivedTile: {
      done: ({ receivedTile }) => this.onGranted(receivedTile),
      // The whole shaft tells what still lies there.
      refused: () => this.CS_MiningData(),
    },
    SCMoveTileReward: {
      done: ({ movingTileList: [from], movedTileList: [to] }) => {
        if (!from || !to) return;
        const itemId = to.reward[0]?.baseId ?? 0;
        this.sendNotification("DigMine_DropOut_Success_Update", [
          from.posY,
          from.posX,
          to.posY,
          to.posX,
          itemId,
        ]);
      },
      refused: ({ movingTileList: [from] }) => {
        if (!from) return this.CS_MiningData();
        const itemId = from.reward[0]?.baseId ?? 0;
        this.sendNotification("DigMine_DropOut_Failure_Update", [from.posY, from.posX, itemId]);
      },
    },
    SCUpdateEnry: {
      done: ({ ePoint }) => Object.assign(this.model, { powerClean: ePoint }),
      tells: "DigMine_GM_Power_Update",
    },
    SCWorshipMiningRank: ({ reward }) => {
      this.model.worshipFlag = 1;
      App.ViewMgr.bringPanel("DigMineWorshipPanel", [reward]);
      this.sendNotification("DigMine_Worship_Update");
    },
  };

  CS_MiningData(): void {
    send("CSMiningData", {});
  }

  /** `mapRow` is counted from the top of the window. */
  CSAttackTitle(mapRow: number, col: number, attacktype: number): void {
    sendOnce("CSAttackTitle", { posY: mapRow, posX: col, attacktype });
  }
  /** A blow waits for its answer, or its answer is still being played. */
  get isStriking(): boolean {
    return isAwaited("CSAttackTitle") || this.model.isStriking;
  }

  /** Asks for the reward on a tile, which is gone from there at once. Returns whether the request was sent. */
  CS_ReceivedTile({ row, col }: Place): boolean {
    const receivedTile = [Object.assign(new proto.TileData(), { posY: row, posX: col })];
    if (!send("CSReceivedTile", { receivedTile })) return false;
    this.model.take(row, col);
    return true;
  }

  CS_MoveTileReward(from: Place, to: Place, baseId: number): void {
    const tile = ({ row, col }: Place) =>
      Object.assign(new proto.TileData(), {
        ...{ posY: row, posX: col },
        reward: [Object.assign(new proto.RewardDataPB(), { baseId, count: 1 })],
      });
    send("CSMoveTileReward", { movingTileList: [tile(from)], movedTileList: [tile(to)] });
  }

  CS_WorshipMiningRank(): void {
    sendOnce("CSWorshipMiningRank", {});
  }

  private onGranted(tiles: readonly proto.TileData[]): void {
    for (const { posY, posX, reward } of tiles) {
      this.model.take(posY, posX);
      const [{ baseId, count } = { baseId: 0, count: 0 }] = reward;
      this.sendNotification("DigMine_GetItem_Update", [posY, posX, baseId, count]);
    }
  }
}
