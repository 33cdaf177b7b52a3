import { CN } from "../../core/text/CN";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";
import { listsIn } from "../../data/lists";
import { type CItem, CQuality } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { BosomUtils } from "../confidants/BosomUtils";
import { SerVantType } from "../heroes/SerVantType";
import { ServantUtil } from "../heroes/ServantUtil";
import type { Candidate } from "./BagSelectItem";
import { drawPlainItem } from "./drawItem";

/** The calling of the heroes whom an upgrade item is for, by its `qualityId`; other items are for all heroes. */
const jobs: Partial<Record<number, SerVantType>> = {
  [BagConsts.USERITEMTYPE_15]: SerVantType.NpcMem,
  [BagConsts.USERITEMTYPE_16]: SerVantType.Farmer,
  [BagConsts.USERITEMTYPE_17]: SerVantType.Mechanic,
  [BagConsts.USERITEMTYPE_18]: SerVantType.Businessman,
  [BagConsts.USERITEMTYPE_19]: SerVantType.Swordsman,
};

/** Leaves room for the text that nobody can get the item. */
const LEAST_HEIGHT = 280;

/**
 * The player chooses who gets an item; the choice is told by `RETURN_SELECTID`. Parameters: the item, whether it is
 * for heroes or confidants, and how many.
 */
export class BagSelectView extends BaseView.of("Bag/BagSelectView") {
  static override sample(): unknown[] {
    return [BagUtils.getBagList()[0]];
  }

  override extraParams: [record: BagData | undefined, kind?: number, count?: number];

  override addEvent(): void {
    this.onNotices({ RETURN_SELECTID: this.hide });
  }

  override initData(): void {
    const [record, kind, count = 1] = this.extraParams;
    if (!record?._staticVo) return;
    const { txt_name, txt_num, txt_eff, item, list } = this.parts;
    const isForHeroes = kind === BagConsts.SUBTYPE_1;
    this.setTitleStr(isForHeroes ? CN.BAG_TYPE1 : CN.BAG_TYPE2);
    drawPlainItem(item, record);
    txt_name.text = record._staticVo.itemName;
    txt_num.text = String(count);
    txt_eff.text = isForHeroes ? heroEffect(record._staticVo) : record._staticVo.dec;

    const people = isForHeroes ? heroes(record._staticVo.qualityId) : confidants();
    list.show(people, (row, person) => row.setData(person));
    this.pages.c1.selectedPage = people.length ? "list" : "nobody";
    fitRows(this, list, LEAST_HEIGHT);
  }
}

function heroEffect({ qualityId, params }: Readonly<CItem>): string {
  const [[gain] = []] = listsIn(params);
  return Util.format(CQuality.take(qualityId)?.dec ?? "", [gain]);
}

function heroes(qualityId: number): Candidate[] {
  return ServantUtil.ActServantList(jobs[qualityId]).map(({ ID, makeMoney, Config }) => ({
    id: ID,
    head: Config?.head ?? "",
    name: Config?.guestName ?? "",
    strength: makeMoney,
    meaning: CN.BAG_MAKEMONEY,
  }));
}

function confidants(): Candidate[] {
  return BosomUtils.getActBosomAry().map(({ ID, fovar, Config }) => ({
    id: ID,
    head: Config?.head ?? "",
    name: Config?.beautyName ?? "",
    strength: fovar,
    meaning: CN.BAG_FRIENDDATA,
  }));
}
