import { put } from "../draw";
import { ramps } from "../look";
import { wilds } from "./cast";
import { crests } from "./crests";
import { headMarks, heads, type Mood } from "./heads";
import { type Limbs, limbs } from "./limbs";
import { tails } from "./tails";
import { trunkOf } from "./trunk";
import type { Wild } from "./Wild";

const THING = 1.3;

function headOf(wild: Wild, mood: Mood): string {
  const { coat, second = coat, head, crest = [], marks } = wild;
  const [behind, before] = [false, true].map((isBefore) =>
    crest
      .filter((name) => "before" in crests[name] === isBefore)
      .map((name) => crests[name].draw(coat, second))
      .join(""),
  );
  return behind + heads[head](wild, mood) + (marks ? headMarks[marks](coat[3]) : "") + before;
}

/** A beast's parts, from back to front; its feet stand at y 330. None for one that nobody has described. */
export function wildLayers(name: string): Record<string, string> | undefined {
  const wild = wilds[name];
  if (!wild) return undefined;
  const { coat, pale, tail, thing, thingRamp = ramps.gold, guests } = wild;
  const own: Limbs = limbs[wild.limbs];
  return {
    tail: tail ? tails[tail](coat, pale) : "",
    raised: own.raised(coat, pale),
    trunk: trunkOf(wild),
    head: put("translate(-8 -192) rotate(-4)", headOf(wild, "calm")),
    startled: put("translate(-4 -204) rotate(6)", headOf(wild, "startled")),
    held:
      (own.behind?.(coat) ?? "") +
      put(
        `translate(142 42) rotate(10) scale(${THING}) ${thing.length ? "translate(-50 -50)" : ""}`,
        thing(thingRamp),
      ) +
      own.holding(coat, pale) +
      (guests?.() ?? ""),
  };
}
