import { EuiUtils } from "../../core/eui/EuiUtils";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { CSenate } from "../../data/tables";
import type { proto } from "../../net/proto";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { sampleWorship } from "./samples";
import { showSenator } from "./showSenator";

const FIGURE_SCALE = 0.54;

/** A senator thanks for a bow. */
export class SenateWorshipView extends BaseView.of("Senate/SenateWorshipBase") {
  static override sample = () => [sampleWorship()];

  override extraParams: [result: proto.SCworshipResult];
  private figure: PersonFigure;

  override initSkin(): void {
    this.clickClose = true;
    this.figure = new PersonFigure(this.parts.comp_picture.parts.loadAvator, FIGURE_SCALE);
  }

  override initData(): void {
    const [{ moduleId, simpleRoleDate: player, rewardInfo }] = this.extraParams;
    const { txt_des, loader_award, txt_award } = this.parts;
    const seat = CSenate.take(moduleId);
    txt_des.text = seat ? seat[`talk${Util.getRandomInt(6, 8) as 6 | 7 | 8}`] : "";
    loader_award.url = EuiUtils.getItemUrl(rewardInfo?.baseId ?? 0);
    txt_award.text = `+${EuiUtils.overLength(rewardInfo?.count)}`;
    if (player) this.figure.show(showSenator(this.parts, player));
  }
}
