import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { PathConfig } from "../../core/text/PathConfig";
import { CAdorning } from "../../data/tables";
import type { proto } from "../proto";
import { TitleData } from "./TitleData";

export type TitledPlayer = Pick<proto.SimpleRoleData, "title" | "effectTitle">;

const NO_TITLE = -1;
const DONE = 1;

/** What every list of players shows of them: `RoleUtils.getTitleByPlayerInfo(player)`. */
export class RoleUtils {
  /** Asks the profile screens to measure a list again. */
  static readonly ROLE_UPDTE_LIST_HEIGHT = "ROLE_UPDTE_LIST_HEIGHT";

  /** Whether an id is the player's own; also true for an empty one, and until the server has told the player's. */
  static isOwn(roleId: string): boolean {
    const own = App.roleData.id;
    return !roleId || !own || roleId === own;
  }

  // --- titles ---

  static getTitleData({ title, effectTitle }: TitledPlayer): TitleData {
    return RoleUtils.getTitleDataByTitle(title, effectTitle);
  }

  static getTitleDataByTitle(title: string, effectTitle: number): TitleData {
    const data = new TitleData();
    data.title = title;
    const worn = effectTitle === NO_TITLE ? null : CAdorning.take(effectTitle);
    if (worn) {
      data.effTitle = worn.adorning_name;
      data.effTitleIcon = PathConfig.getHeadIcon(worn.painting);
      data.effTitleBg = PathConfig.getHeadIcon(worn.painting2);
    }
    return data;
  }

  static getTitleDesByData(data: TitleData | null | undefined): string {
    if (!data) return "";
    return data.effTitle || (data.title && `【${data.title}】`);
  }

  static getTitleByPlayerInfo(player: TitledPlayer): string {
    return RoleUtils.getTitleDesByData(RoleUtils.getTitleData(player));
  }

  // --- pictures ---

  /** The picture of a head or a head frame. */
  static getHeadUrl(adorningId: number): string | undefined {
    const row = CAdorning.take(adorningId);
    if (row) return PathConfig.getHeadIcon(row.painting);
    Log.error(`头像/头像框Id：${adorningId}配置不存在`);
    return undefined;
  }

  static getChatBg(adorningId: number): string {
    const row = CAdorning.take(adorningId);
    return row ? `ui://UILibNew/${row.painting}` : "";
  }

  static getPlayerSkinUrl(skinId: number): string {
    return App.roleData.getPlayerSkinUrl(skinId);
  }

  // --- the rest ---

  static getServerName(serverNumber: number): string {
    return `测试${serverNumber}服`;
  }

  /** Whether nothing is left to do for the next level of the castle. */
  static isLingdDiEnabledLevel(): boolean {
    return App.roleData.castleMissionArr.every(({ state }) => state === DONE);
  }

  /** Opens the profile of another player once the server has told it. */
  static seeOtherPlayerInfo(roleId: string): void {
    NotificationMgr.sendNotification("SEE_OTHER_PLAYER_INFO", roleId);
  }
}
