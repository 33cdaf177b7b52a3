import { PathConfig } from "../../core/text/PathConfig";
import { CPrisonerType } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { List } from "../../platform/kit/list/List";
import type { BagGridItem } from "../../ui/items/BagGridItem";
import { putGridItem } from "../../ui/items/cells";
import type { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";

const MAN = 1;

/** What a won fight brings: items, then the heads of captives. In rows the cells are small. */
export function showSpoils(
  list: List<BagGridItem | PersonHeadItem>,
  rewards: readonly proto.RewardDataPB[],
  captives: readonly proto.PowStruct[],
  size: "" | "_row" = "",
): void {
  list.setItemPicker((index) => `ui://UILibNew/${index < rewards.length ? "GridItem" : "HeadItem"}${size}`);
  list.setRenderer((index, cell) => {
    const reward = rewards[index];
    if (reward) putGridItem(cell as BagGridItem, [reward.baseId, reward.count]);
    else drawCaptive(cell as PersonHeadItem, captives[index - rewards.length]);
  });
  list.count = rewards.length + captives.length;
}

function drawCaptive(cell: PersonHeadItem, captive: proto.PowStruct | undefined): void {
  const row = CPrisonerType.take(captive?.configId ?? 0);
  const head = captive?.sex === MAN ? row?.head1 : row?.head2;
  cell.setItemData(head ? PathConfig.getHeadIcon(head) : "", captive?.name ?? "");
  cell.isShowName(true);
}
