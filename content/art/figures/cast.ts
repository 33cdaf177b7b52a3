// Who walks through the town, by the names of their bodies.
import { ramps } from "../look";
import { type Hints, personOf } from "../people/Person";
import type { Body, Gear } from "./body";
import * as gear from "./gear";

const { rose, sky, leaf, clay, night, cinnabar, gold, plum } = ramps;

const someone = (seed: string, hints: Hints, carries?: Gear, more: Partial<Body> = {}): Body => ({
  person: personOf(seed, hints),
  gear: carries,
  ...more,
});

const worker = { short: true } as const;
const guard = (seed: string): Body => {
  const person = personOf(seed, { sex: "man", age: "grown", calling: "official" });
  return {
    person: { ...person, robe: night, trim: cinnabar, jewel: gold, beard: 0 },
    gear: gear.sabre,
    ...worker,
  };
};

const known: Record<string, Body> = {
  // The player, the steward and the child of the house look like their portraits.
  xnz003: someone("player man", { sex: "man", age: "young", calling: "merchant" }),
  xzj001: someone("player woman", { sex: "woman", age: "young", calling: "merchant" }),
  xnp002: someone("npc1", { sex: "man", age: "old" }, gear.staff),
  ms003: someone("npc2", { sex: "man", age: "child" }, gear.pinwheel),
  xfm004: someone("recruit", { sex: "man", age: "young", calling: "farmer" }, undefined, worker),
  xfm005: someone(
    "trader",
    { sex: "man", age: "grown", calling: "merchant" },
    gear.carryingPole(clay),
    worker,
  ),
  ui045: guard("gatekeeper"),
  GQZ004: someone("boss5", { sex: "man", age: "grown", calling: "warrior" }, gear.spear, { scale: 1.5 }),
  GQZ005: someone("boss3", { sex: "man", age: "grown", calling: "warrior" }, gear.sabre, {
    scale: 1.5,
    ...worker,
  }),
};

const street: Record<string, Body> = {
  lady: someone("lady", { sex: "woman", age: "young", calling: "noble" }, gear.parasol(rose)),
  porter: someone("porter", { sex: "man", age: "grown", calling: "farmer" }, gear.carryingPole(leaf), worker),
  constable: guard("constable"),
  child: someone("child", { sex: "woman", age: "child" }, gear.pinwheel, { scale: 0.78 }),
  vendor: someone("vendor", { sex: "man", age: "grown", calling: "artisan" }, gear.haws, worker),
  servant: someone("servant", { sex: "man", age: "young", calling: "servant" }, gear.lantern),
  scholar: someone("scholar", { sex: "man", age: "young", calling: "scholar" }, gear.fan),
  maid: someone("maid", { sex: "woman", age: "young", calling: "servant" }, gear.flowers),
  elder: someone("elder", { sex: "man", age: "old", calling: "official" }, gear.staff),
  soldier: someone("soldier", { sex: "man", age: "grown", calling: "warrior" }, gear.spear, worker),
  matron: someone("matron", { sex: "woman", age: "grown", calling: "merchant" }, gear.parasol(sky)),
  singer: someone("singer", { sex: "woman", age: "young", calling: "noble" }, gear.parasol(plum)),
};

/** Names without an entry get a person of their own. */
export const bodyOf = (id: string): Body => known[id] ?? street[id] ?? someone(id, {});

export const streetPeople: readonly string[] = Object.keys(street);
