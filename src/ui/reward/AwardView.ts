import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { ResMgr } from "../../core/load/ResMgr";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import { AwardKind, type AwardRecord } from "./AwardRecord";
import { showAwards } from "./awardCells";

/** Where the title of the popup plays. */
const TITLE_X = 52;
const TITLE_Y = 28;
const APPEARING = "gongxihuodeStar";
const SHINING = "gongxihuode";

/**
 * Shows what the player got: items, and people who joined. Opened by `CommonMgr`. Its parameters are the awards, a
 * flag without effect, and a picture or an effect in place of its own title.
 */
export class AwardView extends BaseView.of("UILibNew/AwardView") {
  static override sample(): unknown[] {
    return [[2001, 2002, 2003].map((baseId) => ({ type: AwardKind.item, baseId, count: 5, cId: 0 }))];
  }

  override extraParams: [
    awards: AwardRecord[],
    clickClose?: boolean,
    titleUrl?: string,
    titleEffect?: string,
  ];
  private awardData: AwardRecord[] = [];
  private titles: (MovieClipBase | Effect)[] = [];

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.com_AwardView;
    // The popup comes often, so its usual title stays in memory.
    for (const name of [APPEARING, SHINING]) ResMgr.ins.RegRes(`${PathConfig.getEffectUrl(name)}.png`);
  }

  override initData(): void {
    const [awards, , titleUrl = "", titleEffect = ""] = this.extraParams;
    this.awardData = awards;
    this.showRecords();
    this.showTitle(titleUrl, titleEffect);
  }

  /** Draws the awards, also when more have come. */
  showRecords(): void {
    showAwards(this, this.parts.list, this.awardData);
  }

  override onDispose(): void {
    const { list } = this.parts;
    list.removeRows();
    list.pool.clear();
    this.dropTitle();
  }

  /** The notification comes last, since its listeners may open the next popup at once. */
  override hideImmediately(): void {
    const { isShowing } = this;
    super.hideImmediately();
    if (isShowing) this.sendNotification("Com_Close_Reward_View");
  }

  private showTitle(url: string, effect: string): void {
    const { titleLoad, titleEff } = this.parts;
    titleLoad.url = url;
    if (effect) {
      const player = titleEff.addChild(new Effect());
      player.loadEffect(effect);
      this.titles = [player];
    } else if (!url) {
      // Made together, so that the second has loaded when the first ends.
      const shining = makeClip(SHINING);
      const appearing = makeClip(APPEARING, 1, () => this.contentPane?.addChild(shining));
      this.contentPane?.addChild(appearing);
      this.titles = [appearing, shining];
    }
  }

  private dropTitle(): void {
    for (const title of this.titles.splice(0)) {
      if (title instanceof MovieClipBase) PoolMgr.recover(title);
      else title.dispose();
    }
  }
}

function makeClip(name: string, times?: number, onEnd?: () => void): MovieClipBase {
  const clip = PoolMgr.create(MovieClipBase, "AwardView");
  clip.setXY(TITLE_X, TITLE_Y);
  clip.playMcByName(name, true, times, onEnd);
  return clip;
}
