import { stage } from "../stage/Stage";
import { Component } from "./Component";
import { Popups } from "./Popups";
import { Shape } from "./Shape";
import { Window } from "./Window";

const MODAL_ALPHA = 0.8;

/** What all screens lie in; as large as the stage. */
export class Root extends Component {
  /** The one dark layer beneath modal windows. It stands where it is put and is always as large as the stage. */
  readonly modalLayer = new Shape({ kind: "rect", fill: "#000000", fillAlpha: MODAL_ALPHA });
  readonly popups = new Popups(this);

  constructor() {
    super();
    this.name = "root";
    this.modalLayer.name = "modalLayer";
    stage.on("resize", this.fitStage, this);
    this.on("added", this.fitStage, this);
  }

  /** Those on its layers, and its own. */
  closeAllWindows(): void {
    for (const place of [this, ...this.children]) {
      for (const child of place.children.slice()) if (child instanceof Window) child.hide();
    }
  }

  private fitStage(): void {
    this.setSize(stage.width, stage.height);
    this.modalLayer.setSize(stage.width, stage.height);
  }
}

export const root = new Root();
