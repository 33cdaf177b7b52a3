import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CPartyBuild, CPartyBuildRate } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { showChest, showContent } from "../../ui/targets/showChest";
import { tipOf } from "../../ui/tips/tipOf";
import { Passers, type Walk } from "../main/Passers";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";

/** The height of a row, and the largest gap between rows. Where rows have to scroll, there is no gap. */
const [ROW, MOST_GAP] = [144, 30];
const chests = ["btnBox0", "btnBox1", "btnBox2", "btnBox3", "btnBox4"] as const;

/** Members who lend a hand; their ways are in pixels of the painting. */
const helpers: readonly Walk[] = [
  {
    look: "porter",
    way: [
      [120, 712],
      [268, 640],
    ],
    size: 1.1,
  },
  {
    look: "vendor",
    way: [
      [440, 746],
      [560, 676],
    ],
    size: 1.1,
  },
  { look: "elder", way: [[650, 706]], size: 1.1 },
];

/** Members build their hall; what all have done opens chests for each. */
export class GuildBuildView extends BaseView.of("Guild/GuildBuildView") {
  private readonly passers = new Passers();

  private get scene() {
    return this.parts.frame.parts.comp_scene.parts;
  }

  override initSkin(): void {
    const { bar_build } = this.parts.comp_boxes.parts;
    if (bar_build.titleField) bar_build.titleField.visible = false;
    bar_build.max = GuildUtils.getMaxGitfVal();
  }

  override addEvent(): void {
    const { parts } = this.parts.comp_boxes;
    for (const [i, name] of chests.entries()) EventMgr.addClick(parts[name], () => this.openChest(i), this);
    EventMgr.addClick(this.scene.btn_hall, this.showGains, this);
    this.drawnOn("UPDATE_GUILD_BUILD", "UPDATE_GUILD_BUILDGIFT");
  }

  override initData(): void {
    this.passers.start(this.scene.comp_people, helpers);
  }

  override onResize(): void {
    super.onResize();
    const { list } = this.parts;
    const free = list.height / rowsOf(CPartyBuild).length - ROW;
    list.rowGap = Math.max(0, Math.min(free, MOST_GAP));
  }

  override askServer(): void {
    GuildReq.reqCSGangConstructDate();
  }

  /** The guild may have grown, so it is asked for anew. */
  override onDispose(): void {
    this.passers.stop();
    GuildReq.reqCSGangMessage();
  }

  private get progress(): number {
    return GuildUtils.Model.constructDate?.progress ?? 0;
  }

  draw(): void {
    this.parts.list.show(rowsOf(CPartyBuild), (item, row) => item.setData(row));
    const { bar_build, txt_total } = this.parts.comp_boxes.parts;
    txt_total.text = `${this.progress}`;
    bar_build.value = Math.min(this.progress, bar_build.max);
    this.showChests();
  }

  private stateOf(id: number) {
    if (GuildUtils.getReceivedIsGet(id)) return "had";
    return this.progress >= id ? "ready" : "waits";
  }

  private showChests(): void {
    const { parts } = this.parts.comp_boxes;
    for (const [i, { id }] of rowsOf(CPartyBuildRate).slice(0, chests.length).entries())
      showChest(parts[chests[i] as (typeof chests)[number]], id, this.stateOf(id));
  }

  private openChest(index: number): void {
    const row = rowsOf(CPartyBuildRate)[index];
    const name = chests[index];
    if (!row || !name) return;
    if (this.stateOf(row.id) === "ready") GuildReq.reqCSReceivedGangConstructReward(row.id);
    else showContent(this.parts.comp_boxes.parts[name], pairsIn(row.reward));
  }

  private showGains(): void {
    const tip = tipOf("Guild/GuildBuildTipsView");
    tip.parts.list.show(rowsOf(CPartyBuild), ({ parts }, { type, progress }) => {
      parts.txt_name.text = `${type}:`;
      parts.txt_plus.text = `+${progress}`;
    });
    // The tip shows over the hall, so that the chests stay free.
    root.popups.show(tip, this.parts.comp_boxes.parts.btnBox2, "above");
  }
}
