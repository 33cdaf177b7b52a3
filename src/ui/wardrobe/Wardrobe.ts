import type { Screens } from "../../../build/types/screens";
import { Log } from "../../core/Log";
import { pairIn } from "../../data/lists";
import { CSkin } from "../../data/tables";
import type { Pages } from "../../platform/kit/Component";
import type { List } from "../../platform/kit/list/List";
import { NEXT_TAP_MS, root } from "../../platform/kit/Root";
import { FigureStand } from "../figures/FigureStand";
import type { Look } from "../figures/looks";
import { type Offer, type Outfit, offerOf } from "./outfits";

const ROOM = 773;
const OWN: Outfit = { id: 0, isAct: true };

/** A person who can change clothes. */
export interface Wearer {
  readonly name: string;
  readonly dec: string;
  /** The skin that they wear; 0 for their own look. */
  worn(): number;
  outfits(): readonly Outfit[];
  look(skinId: number): Look;
  wear(skinId: number): void;
  /** Unlocks a skin, or raises an owned one. */
  buy(outfit: Outfit): void;
}

type Drawing = Screens["Servant/ServantSkin"];
interface View {
  readonly parts: Pick<
    Drawing,
    | "frame"
    | "btn_show"
    | "btn_tips"
    | "loader_click"
    | "btn_clothing"
    | "img_haveCloth"
    | "btn_buy"
    | "loader_quality"
    | "txt_name"
    | "txt_lv"
    | "txt_base"
    | "group_base"
  > & { readonly list_skin: List };
  readonly pages: Pages<Drawing>;
}

/**
 * Lets the player see what somebody can wear, get it, improve it and put it on. For a screen that is drawn with
 * `<Wardrobe>`; the cells of `list_skin`, and what a skin brings, are drawn by that screen.
 */
export class Wardrobe {
  private readonly stand: FigureStand;
  private wearer: Wearer;
  private outfits: readonly Outfit[] = [];

  constructor(
    private readonly view: View,
    private readonly showGain: (skin: Readonly<CSkin>, offer: Offer) => void,
  ) {
    const { frame, list_skin, btn_show, btn_tips, loader_click, btn_clothing, btn_buy } = view.parts;
    this.stand = new FigureStand(frame, ROOM);
    list_skin.on("itemClick", this.choose, this);
    btn_show.on("tap", this.turn, this);
    btn_tips.on("tap", () => this.explain(true), this);
    loader_click.on("tap", () => this.explain(false), this);
    btn_clothing.on("tap", () => this.wearer.wear(this.chosen.id), this);
    btn_buy.on("tap", this.buy, this);
  }

  begin(wearer: Wearer): void {
    this.wearer = wearer;
    this.view.pages.c2.selectedPage = "desk";
    this.view.parts.loader_click.visible = false;
    this.outfits = wearer.outfits();
    const worn = this.outfits.findIndex(({ id }) => id === wearer.worn());
    if (worn < 0) Log.warn(`${wearer.name} wears skin ${wearer.worn()}, but has none like it`);
    this.view.parts.list_skin.selectedIndex = Math.max(0, worn);
    this.draw();
    this.showFigure();
  }

  get chosen(): Outfit {
    return this.outfits[this.view.parts.list_skin.selectedIndex] ?? OWN;
  }
  outfitAt(index: number): Outfit {
    return this.outfits[index] ?? OWN;
  }

  /** The chosen outfit stays chosen. If it has become a better one, light runs around its wearer. */
  draw(): void {
    const { id, isAct } = this.chosen;
    this.outfits = this.wearer.outfits();
    if (this.chosen.id !== id || this.chosen.isAct !== isAct) this.stand.shine();
    this.view.parts.list_skin.count = this.outfits.length;
    this.showOffer();
  }

  fit(): void {
    this.stand.fit();
  }

  rejoice(): void {
    this.stand.rejoice();
  }

  private showOffer(): void {
    const { chosen, wearer } = this;
    const { parts, pages } = this.view;
    const offer = offerOf(chosen, wearer.worn());
    const { state, row } = offer;
    const isWorn = chosen.id === wearer.worn();
    pages.c1.selectedPage = state;
    parts.img_haveCloth.visible = isWorn;
    parts.btn_clothing.visible = chosen.isAct && !isWorn;
    parts.group_base.visible = parts.loader_quality.visible = parts.txt_lv.visible = !!row;
    parts.txt_name.text = row?.skinName ?? "原貌";
    parts.txt_base.text = wearer.dec;
    const skin = CSkin.take(chosen.id);
    if (!row || !skin) return;
    parts.txt_lv.text = `+${skin.lv}`;
    parts.loader_quality.url = `ui://UILibNew/MK_qye_${row.quality === 2 ? 3 : 2}`;
    const verb = chosen.isAct ? "升級" : "解鎖";
    // The second half of a double tap must not buy what the first one has uncovered.
    if (parts.btn_buy.title !== verb) root.deafen(parts.btn_buy, NEXT_TAP_MS);
    parts.btn_buy.title = verb;
    parts.btn_buy.parts.cost.setBagResInfo(...pairIn(row.cost));
    this.showGain(skin, offer);
  }

  private showFigure(): void {
    this.stand.show(this.wearer.look(this.chosen.id));
  }

  private choose(): void {
    this.showOffer();
    this.showFigure();
  }

  /** Shows only the figure, or everything again. */
  private turn(): void {
    const { c2 } = this.view.pages;
    c2.selectedPage = c2.selectedPage === "desk" ? "figure" : "desk";
  }

  private explain(visible: boolean): void {
    const row = CSkin.take(this.chosen.id);
    const { loader_click } = this.view.parts;
    loader_click.visible = visible;
    loader_click.parts.txt_title.text = row?.skinName ?? this.wearer.name;
    loader_click.parts.txt_dec.text = row?.dec ?? this.wearer.dec;
  }

  private buy(): void {
    const { cost } = this.view.parts.btn_buy.parts;
    if (!cost.isEnough) cost.showTips();
    else this.wearer.buy(this.chosen);
  }
}
