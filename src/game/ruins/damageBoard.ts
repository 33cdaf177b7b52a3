import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import type { List } from "../../platform/kit/list/List";
import type { TextField } from "../../platform/text/TextField";
import type { RankdetailItem } from "../ranks/RankdetailItem";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";

const { rank_worldBoss_hurt } = RankTypeEnum;

interface BoardParts {
  readonly list_show: List<RankdetailItem>;
  readonly txt_rank: TextField;
  readonly txt_value: TextField;
}

/** Shows who has done how much damage, and the player's own place. Returns whether there are any rows. */
export function showDamageBoard({ list_show, txt_rank, txt_value }: BoardParts): boolean {
  const { Model } = RankUtil;
  const place = Model.getMyRank(rank_worldBoss_hurt);
  txt_rank.text = place < 0 ? CN.NO_RANK : `${place}`;
  txt_value.text = EuiUtils.overLength(Model.getMyValue(rank_worldBoss_hurt));
  list_show.show(Model.getRankAry(rank_worldBoss_hurt), (row, data) =>
    row.setData(data, rank_worldBoss_hurt),
  );
  return list_show.count > 0;
}
