import type { TextField } from "../text/TextField";
import { kitted } from "./kitted";

// biome-ignore lint/suspicious/noExplicitAny: what TypeScript asks of a class that another is derived from
type TextClass = new (...args: any[]) => TextField;

/** Makes a kind of text a child of screens. Texts change their size by themselves; the pivot keeps up. */
export function onScreen<B extends TextClass>(Base: B) {
  return class extends kitted(Base) {
    protected override refresh(): void {
      super.refresh();
      this.placePivot();
    }
  };
}
