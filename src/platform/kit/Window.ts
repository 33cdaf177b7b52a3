import { focusedInput } from "../text/InputField";
import type { Button } from "./Button";
import { Component } from "./Component";

/**
 * A component on a layer that shows one designed item, its content pane. The pane's child "frame" may hold a button
 * "closeButton" that hides the window. A window is showing while it has a parent, even when it is invisible.
 */
export class Window extends Component<object> {
  /** Whether the window wants the dark layer beneath it; the manager of the layers puts it there. */
  modal = false;
  private pane: Component | null = null;

  get contentPane(): Component | null {
    return this.pane;
  }
  set contentPane(pane: Component | null) {
    if (pane === this.pane) return;
    this.closeButton?.off("tap", this.hide, this);
    this.pane?.removeFromParent();
    this.pane = pane;
    if (!pane) return;
    this.addChildAt(pane, 0);
    this.setSize(pane.width, pane.height);
    this.closeButton?.on("tap", this.hide, this);
  }

  get frame(): Component | null {
    return this.pane?.getChild("frame") ?? null;
  }

  get closeButton(): Button | null {
    return this.frame?.getChild<Button>("closeButton") ?? null;
  }

  get isShowing(): boolean {
    return !!this.parent;
  }

  /** A window that is there already comes to the top. */
  show(layer: Component): void {
    layer.addChild(this);
    this.requestFocus();
  }

  hide(): void {
    this.removeFromParent();
  }

  /** Takes the focus from an input outside the window. */
  requestFocus(): void {
    const input = focusedInput();
    if (input && !this.contains(input)) input.blur();
  }

  protected override resized(): void {
    this.pane?.setSize(this.width, this.height);
  }
}
