import { Component } from "./Component";
import type { NodeOptions } from "./format";
import type { Loader } from "./Loader";
import type { ScreenText } from "./ScreenText";

/** A component with a text "title" and a loader "icon"; either may be missing. */
export class Label<P extends object = object> extends Component<P> {
  titleField: ScreenText | null;
  iconLoader: Loader | null;

  protected override prepare(): void {
    this.titleField = this.getChild("title");
    this.iconLoader = this.getChild("icon");
  }

  override apply(options: NodeOptions): void {
    const { title, icon, text: _, ...lettering } = options;
    this.titleField?.apply(lettering);
    if (title !== undefined) this.title = title;
    if (icon !== undefined) this.icon = icon;
  }

  get title(): string {
    return this.titleField?.text ?? "";
  }
  set title(value: string) {
    if (this.titleField) this.titleField.text = value;
  }

  /** Whatever a loader shows: "ui://Package/Item" or the path of an image. */
  get icon(): string {
    return this.iconLoader?.url ?? "";
  }
  set icon(value: string) {
    if (this.iconLoader) this.iconLoader.url = value;
  }

  /** The colour of the title. */
  get color(): number {
    return this.titleField?.color ?? 0;
  }
  set color(value: number | string) {
    if (this.titleField) this.titleField.color = value;
  }

  get fontSize(): number {
    return this.titleField?.fontSize ?? 0;
  }
  set fontSize(value: number) {
    if (this.titleField) this.titleField.fontSize = value;
  }
}
