import { EuiUtils } from "../../core/eui/EuiUtils";
import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The id of the hero or confidant who gets an item. */
    RETURN_SELECTID: number;
  }
}

/** A hero or a confidant who may get an item. */
export interface Candidate {
  readonly id: number;
  readonly head: string;
  readonly name: string;
  readonly strength: number;
  /** What the strength is called. */
  readonly meaning: string;
}

export class BagSelectItem extends BaseItemView.of("Bag/selectItem") {
  private personId: number;

  override addEvent(): void {
    this.onTaps({ btn_use: this.onChoose });
  }

  setData({ id, head, name, strength, meaning }: Candidate): void {
    this.personId = id;
    const { txt_name, txt_type, txt_val, head: picture } = this.parts;
    txt_name.text = name;
    txt_type.text = meaning;
    txt_val.text = EuiUtils.overLength(strength);
    picture.setItemData(PathConfig.getHeadIcon(head), name);
    picture.isShowName(false);
  }

  private onChoose(): void {
    Log.log("選擇了", this.personId);
    this.sendNotification("RETURN_SELECTID", this.personId);
  }
}
