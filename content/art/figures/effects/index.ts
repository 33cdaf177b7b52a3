// Every effect by its name.
import type { DrawnPart } from "../DrawnPart";
import { bars } from "./bars";
import { blows } from "./blows";
import { estate } from "./estate";
import { giant } from "./giant";
import { moving } from "./moving";
import { persuading } from "./persuading";
import type { Effects } from "./plan";
import { screens } from "./screens";
import { throwing } from "./thrown";

const effects: Effects = {
  ...screens,
  ...bars,
  ...moving,
  ...blows,
  ...throwing,
  ...estate,
  ...persuading,
  ...giant,
};

export const effectNames: readonly string[] = Object.keys(effects);

const made = new Map<string, DrawnPart>();

/** The effect of this name. A name without an entry sparkles once, so that code that waits for its end goes on. */
export function effect(id: string): DrawnPart {
  const found = made.get(id) ?? ((effects[id] ?? estate.ldjk002)?.() as DrawnPart);
  made.set(id, found);
  return found;
}
