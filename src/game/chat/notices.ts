// What notices show beside their text, and where their buttons lead.
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { CAnimal, CChatNotice, CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { ServantUtil } from "../heroes/ServantUtil";
import type { ChatMsgVo } from "./ChatModel";

type Row = Readonly<CChatNotice>;

/** `CChatNotice.type`. */
const [RISEN, HERO, FEAST, PET, LIMITED] = [1, 2, 3, 7, 9];
const aboutPlayers = [3, 4, 5, 10, 11];
/** `CChatNotice.icon` */
const [NO_PICTURE, OF_SUBJECT] = ["0", "-1"];
/** The tab of the limited rewards that notices tell of. */
const LIMITED_TAB = 2;

export interface Beside {
  player?: proto.SimpleRoleData | null;
  picture?: string;
}

export const noticeRow = (message: ChatMsgVo): Row | null => CChatNotice.take(message.baseId);

export function besideNotice(row: Row | null, { otherSimp, otherVal }: ChatMsgVo): Beside {
  if (!row || row.icon === NO_PICTURE) return {};
  if (row.icon !== OF_SUBJECT) return { picture: PathConfig.FuncIconUrl(row.icon) };
  if (aboutPlayers.includes(row.type)) return { player: otherSimp };
  const subject =
    row.type === HERO ? CGuest.take(otherVal) : row.type === PET ? CAnimal.take(otherVal) : null;
  return subject ? { picture: PathConfig.getHeadIcon(subject.head) } : {};
}

const isOpen = (systemId: number) => App.SysOpenMgr.checkIsOpen(systemId, true).val;

/** Where notices lead, by type; all others lead to the feature that their row names. */
const ways: { readonly [type: number]: (systemId: number, message: ChatMsgVo) => void } = {
  [RISEN]: () => App.TipsMgr.ErrorInfo("功能暂未实现"),
  [HERO]: (_, { otherVal = 0 }) => ServantUtil.jumpToHeroPanel(otherVal),
  [FEAST](systemId) {
    if (!isOpen(systemId)) return;
    App.ViewMgr.bringPanel("BanquetMainView");
    App.ViewMgr.openPanel("BanquetJoinView");
  },
  [PET](systemId) {
    if (isOpen(systemId)) App.ViewMgr.openPanel("PetMainView");
  },
  [LIMITED](systemId) {
    if (isOpen(systemId)) JumpUtils.jumpToView(EsystemType.Limit_Reward, [LIMITED_TAB]);
  },
};

export function followNotice(message: ChatMsgVo): void {
  const row = noticeRow(message);
  if (!row) return;
  const systemId = Number(row.channel);
  const way = ways[row.type];
  if (way) way(systemId, message);
  else JumpUtils.jumpToView(systemId);
}
