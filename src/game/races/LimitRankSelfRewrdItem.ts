import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { ListCell, Pair } from "../../data/table";
import type { CTopReward } from "../../data/tables";
import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import type { List } from "../../platform/kit/list/List";
import type { BagGridItem } from "../../ui/items/BagGridItem";
import { bagInitCFG_1_Data } from "../../ui/items/cells";

type Band = Readonly<CTopReward>;

const NO_PLACE = -1;
const ONE_EACH = 3;
/** Space below the rewards. */
const FOOT = 26;
/** Space between the rewards of a guild and those of its members. */
const GAP = 10;

/** The places of a band as text; they begin after those of the band before it. */
export function rankingDes({ level_1: last }: Band, previous: Band | undefined): string {
  if (last === NO_PLACE) return "參與獎";
  if (last <= ONE_EACH) return `第${last}名`;
  return `第${(previous?.level_1 ?? 0) + 1}-${last}名`;
}

/** A row with the rewards of some places. When it is folded, only its heading shows. */
interface BandRow {
  height: number;
  readonly parts: { readonly img_di: KitPart };
  readonly pages: { readonly c1: Controller<"open" | "folded"> };
}

function fold(row: BandRow, isFolded: boolean, openHeight: number): void {
  row.pages.c1.selectedPage = isFolded ? "folded" : "open";
  row.height = isFolded ? row.parts.img_di.height : openHeight;
}

function fill(list: List<BagGridItem>, rewards: ListCell<Pair>): void {
  bagInitCFG_1_Data(list, pairsIn(rewards));
  list.fitRows();
}

export class LimitRankSelfRewrdItem extends BaseItemView.of("LimitRank/LimitRewardItem_0") {
  onFold: () => void;

  override addEvent(): void {
    this.onTaps({ btn_fold: () => this.onFold() });
  }

  setData(band: Band, previous: Band | undefined, isFolded: boolean): void {
    const { txt_des0, list_reward } = this.parts;
    txt_des0.text = rankingDes(band, previous);
    fill(list_reward, band.reward1);
    fold(this, isFolded, list_reward.y + list_reward.height + FOOT);
  }
}

/** A row of rewards in a race of guilds: those of the guild, and those of each member. */
export class LimitRankSelfRewrdGuildItem extends BaseItemView.of("LimitRank/LimitRewardItem_1") {
  onFold: () => void;

  override addEvent(): void {
    this.onTaps({ btn_fold: () => this.onFold() });
  }

  setData(band: Band, previous: Band | undefined, isFolded: boolean): void {
    const { txt_des0, comp_gains } = this.parts;
    const { list_reward, list_reward_1, txt_members } = comp_gains.parts;
    txt_des0.text = rankingDes(band, previous);
    fill(list_reward_1, band.reward2);
    fill(list_reward, band.reward1);
    txt_members.y = list_reward_1.y + list_reward_1.height + GAP;
    list_reward.y = txt_members.y + txt_members.height;
    fold(this, isFolded, comp_gains.y + list_reward.y + list_reward.height + FOOT);
  }
}
