import { BaseItemView } from "../../core/view/BaseItemView";
import { CBeauty } from "../../data/tables";
import type { proto } from "../../net/proto";

/** A confidant, with the points that one of ten talks has brought. */
export class TalkCard extends BaseItemView.of("BosomFriend/talkCard") {
  setData({ cId, up_date }: proto.upBeauty): void {
    const row = CBeauty.take(cId);
    if (!row) return;
    const { comp_portrait, txt_name, txt_gain } = this.parts;
    comp_portrait.showPerson(row);
    txt_name.text = row.beautyName;
    txt_gain.text = `+${up_date}`;
  }
}
