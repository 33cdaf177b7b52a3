import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { CAdorning } from "../../data/tables";
import { RoleUtils } from "../../net/role/RoleUtils";
import { sendOnce } from "../../net/send";
import type { Component } from "../../platform/kit/Component";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import {
  type Decoration,
  DecorationKind,
  endOf,
  firstChoice,
  groupsOf,
  isUsable,
  isWorn,
} from "./decorations";
import { Novelty, novelties, seen } from "./profile";

const { head, frame, title, bubble } = DecorationKind;
const tabs = { btn_head: head, btn_frame: frame, btn_title: title, btn_bubble: bubble } as const;

/** Height of a heading and the gap below it. */
const HEADING = 54;

const cells = {
  [head]: "RoleDecorateItemUnit1",
  [frame]: "RoleDecorateItemUnit1",
  [title]: "RoleDecorateItemUnit3",
  [bubble]: "RoleDecorateItemUnit4",
} as const;

const validity = (text: string) => `有效期：[color=#32A758]${text}[/color]`;

/** Here the player chooses what others see around their name and words. */
export class RoleDecorateView extends BaseView.of("Role/RoleDecorate") {
  private groups: readonly (readonly Decoration[])[] = [];
  private chosen: Decoration | undefined;
  private readonly folded = new Set<number>();

  override initSkin(): void {
    for (const [name, kind] of Object.entries(tabs)) {
      const isNew = (id: number) => CAdorning.take(id)?.type === kind;
      hangBadge(this.parts[name as keyof typeof tabs], () => novelties(Novelty.decoration).some(isNew));
    }
  }

  override addEvent(): void {
    this.onTaps({ btn_use: this.wear });
    this.onPages({ c1: this.openTab });
    this.drawnOn("SYNC_ROLE_ADORN_USE", "SYNC_ROLE_ADORNING_ACTIVATE", "ROLE_INIT_FINISH");
  }

  override initData(): void {
    this.pages.c1.selectSilently(0);
    this.openTab();
  }

  override onDispose(): void {
    stopCountDown(this.parts.txt_time);
  }

  isChosen(row: Decoration): boolean {
    return row === this.chosen;
  }

  choose(row: Decoration): void {
    this.chosen = row;
    seen(Novelty.decoration, row.id);
    this.draw();
  }

  /** Only portraits can be folded, since there are many. */
  fold(group: readonly Decoration[]): void {
    if (this.kind !== head) return;
    const index = this.groups.indexOf(group);
    if (!this.folded.delete(index)) this.folded.add(index);
    this.draw();
  }

  private get kind(): DecorationKind {
    return this.pages.c1.selectedIndex + 1;
  }

  private openTab(): void {
    this.folded.clear();
    this.groups = groupsOf(this.kind);
    this.chosen = firstChoice(this.kind, this.groups);
    this.draw();
    // New decorations may lie far below.
    const news = novelties(Novelty.decoration);
    const at = this.groups.findIndex((group) => group.some(({ id }) => news.includes(id)));
    this.parts.list.scrollToItem(Math.max(0, at));
  }

  draw(): void {
    this.parts.list.show(this.groups, (row, group, i) => row.show(group, this.folded.has(i), this));
    drawBadges();
    if (this.chosen) this.showChosen(this.chosen);
  }

  private showChosen(row: Decoration): void {
    const { comp_round, comp_title, comp_bubble, txt_name, txt_des, btn_use } = this.parts;
    comp_round.visible = this.kind <= frame;
    comp_title.visible = this.kind === title;
    comp_bubble.visible = this.kind === bubble;
    const shown = { [head]: comp_round, [frame]: comp_round, [title]: comp_title, [bubble]: comp_bubble };
    showLook(shown[this.kind], row);
    if (this.kind === frame) comp_round.parts.loader_head.url = App.roleData.currHeadRes;
    const canWear = isUsable(row);
    txt_name.text = row.adorning_name;
    txt_des.text = canWear || this.kind === title ? "" : row.des;
    btn_use.visible = canWear && App.roleData.selectAdorning.length >= this.kind && !isWorn(row);
    this.showValidity(row, canWear);
  }

  private showValidity(row: Decoration, canWear: boolean): void {
    const { txt_time } = this.parts;
    const end = endOf(row);
    stopCountDown(txt_time);
    if (this.kind === head) txt_time.text = "";
    else if (!canWear) txt_time.text = this.kind === title ? "" : "未獲得";
    else if (!end) txt_time.text = validity("永久");
    else {
      const format = (seconds: number) => validity(clockText(seconds));
      countDown(txt_time, end, { format, over: () => this.draw() });
    }
  }

  private wear(): void {
    if (this.chosen) sendOnce("CSUpdateAdorning", { id: this.chosen.id });
  }
}

/** The decorations of one origin, below their heading. */
export class RoleDecorateHeadItem extends BaseItemView.of("Role/RoleDecorateHeadItem") {
  private rows: readonly Decoration[] = [];
  private view: RoleDecorateView;

  override initSkin(): void {
    this.parts.list.setItemPicker(() => `ui://Role/${cells[(this.rows[0]?.type ?? head) as DecorationKind]}`);
  }

  override addEvent(): void {
    this.onTaps({
      btn_fold: () => this.view.fold(this.rows),
      list: ({ index }) => {
        const row = this.rows[index];
        if (row) this.view.choose(row);
      },
    });
  }

  show(rows: readonly Decoration[], isFolded: boolean, view: RoleDecorateView): void {
    const { btn_fold, list } = this.parts;
    if (rows[0]?.type !== this.rows[0]?.type) list.removeRows();
    this.rows = rows;
    this.view = view;
    const arrow = rows[0]?.type !== head ? "" : isFolded ? " ▸" : " ▾";
    btn_fold.title = (rows[0]?.sub_name ?? "") + arrow;
    list.visible = !isFolded;
    list.show(rows, (cell, row) => showCell(cell, row, view.isChosen(row)));
    list.height = list.scrollPane.contentHeight;
    this.height = HEADING + (isFolded ? 0 : list.height);
  }
}

type LookParts = { readonly parts: Screens["Role/roundLook"] };
type DecorationCell = Component & Pick<RoleDecorateItemUnit1, "parts" | "pages">;

function showLook({ parts }: LookParts, { id, type, painting, painting2, adorning_name }: Decoration): void {
  const icon = PathConfig.getHeadIcon(painting);
  parts.loader_head.url = type === head ? icon : "";
  parts.loader_icon.url = type === frame || type === title ? icon : "";
  parts.loader_bg.url =
    type === title ? PathConfig.getHeadIcon(painting2) : type === bubble ? RoleUtils.getChatBg(id) : "";
  parts.txt_title.text = type === title ? adorning_name : "";
  parts.txt_bubble.text = type === bubble ? App.LangMgr.format(CTextId.cId_401013) : "";
}

function showCell(cell: DecorationCell, row: Decoration, isChosen: boolean): void {
  const { comp_look, img_lock, img_use } = cell.parts;
  const isLocked = !isUsable(row);
  showLook(comp_look, row);
  cell.pages.button.selectedPage = isChosen ? "selected" : "up";
  comp_look.grayed = isLocked && (row.type === head || row.type === title);
  img_lock.visible = isLocked && row.type === frame;
  img_use.visible = isWorn(row);
  hangBadge(cell, () => novelties(Novelty.decoration).includes(row.id));
}

export class RoleDecorateItemUnit1 extends BaseItemView.of("Role/RoleDecorateItemUnit1") {}
