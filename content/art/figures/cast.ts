// The people who walk through the town, by the names of their bodies.
import { ramps } from "../look";
import { anybody, type Hints } from "../people/cast/anybody";
import { change, describe, type Sketch } from "../people/cast/describe";
import { characterOf } from "../pictures/cast";
import type { Body } from "./body";

const { leaf, clay, gold } = ramps;

/** Bodies that look like a portrait, by their names. */
const portrayed: Record<string, { picture: string; scale?: number }> = {
  xnz003: { picture: "player_skin_1" },
  xzj001: { picture: "player_skin_2" },
  xnp002: { picture: "npc_1" },
  ms003: { picture: "npc_2" },
  ui045: { picture: "npc_6" },
  GQZ004: { picture: "boss_5", scale: 1.5 },
  GQZ005: { picture: "boss_3", scale: 1.5 },
};

const passerBy = (seed: string, hints: Hints, looks: Partial<Sketch>, more: Partial<Body> = {}): Body => {
  const { sketch, calling } = anybody(seed, hints);
  return { person: describe(change(sketch, looks), calling, 3), ...more };
};
const man = { sex: "man", age: "grown" } as const;
const woman = { sex: "woman", age: "grown" } as const;
const emptyHands = { lead: "down", near: "down" } as const;

const street: Record<string, Body> = {
  lady: passerBy("lady", { ...woman, calling: "scholar" }, { robe: "rose", lead: "parasol" }),
  porter: passerBy("porter", { ...man, calling: "farmer" }, emptyHands, { pole: leaf }),
  constable: passerBy(
    "constable",
    { ...man, calling: "fighter" },
    { robe: "night", trim: "cinnabar", lead: "sabre" },
  ),
  child: passerBy("child", { sex: "woman", age: "child" }, { lead: "kite" }),
  vendor: passerBy("vendor", { ...man, calling: "artisan" }, { lead: "haws" }),
  servant: passerBy("servant", { ...man, calling: "artisan" }, { robe: "indigo", lead: "lantern" }),
  scholar: passerBy("scholar", { ...man, calling: "scholar" }, { headdress: "softCap", lead: "featherFan" }),
  maid: passerBy("maid", { ...woman, calling: "farmer" }, { headdress: "twinBuns", lead: "basket" }),
  elder: passerBy(
    "elder",
    { sex: "man", age: "old", calling: "scholar" },
    { headdress: "topknot", lead: "crook" },
  ),
  soldier: passerBy(
    "soldier",
    { ...man, calling: "fighter" },
    { headdress: "helmet", dress: "armour", lead: "spear" },
  ),
  matron: passerBy(
    "matron",
    { ...woman, calling: "merchant" },
    { headdress: "peonyBun", robe: "sky", lead: "silk" },
  ),
  singer: passerBy(
    "singer",
    { ...woman, calling: "scholar" },
    { headdress: "loops", robe: "lilac", lead: "flute" },
  ),
};

/** Guards, who are seen from near by. */
const guards: Record<string, Body> = {
  xfm009: passerBy(
    "spearman",
    { ...man, calling: "fighter" },
    { headdress: "strawHat", dress: "robe", robe: "indigo", trim: "cinnabar", lead: "spear" },
    { scale: 2.6 },
  ),
  xfm010: passerBy(
    "night watch",
    { ...man, calling: "fighter" },
    {
      build: "round",
      headdress: "softCap",
      dress: "robe",
      robe: "indigo",
      trim: "cinnabar",
      beard: "full",
      lead: "lantern",
    },
    { scale: 2.6 },
  ),
  xfm013: passerBy(
    "turnkey",
    { ...man, calling: "fighter" },
    {
      build: "broad",
      headdress: "browCloth",
      band: "cinnabar",
      robe: "ebony",
      trim: "cinnabar",
      lead: "keys",
    },
    { scale: 2.7 },
  ),
};

/** Gold washers, who are seen from near by, too. */
const washers: Record<string, Body> = {
  goldPorter: passerBy(
    "gold porter",
    { ...man, calling: "farmer" },
    { ...emptyHands, build: "broad", headdress: "strawHat", dress: "jacket", robe: "sky" },
    { pole: gold, scale: 2.2 },
  ),
  goldCarrier: passerBy(
    "gold carrier",
    { ...man, calling: "artisan" },
    { headdress: "browCloth", band: "cinnabar", dress: "jacket", robe: "clay", lead: "sack" },
    { scale: 2.2 },
  ),
  goldWasher: passerBy(
    "gold washer",
    { ...woman, calling: "farmer" },
    { ...emptyHands, headdress: "strawHat", robe: "leaf" },
    { scale: 2.2 },
  ),
};

/** People who aren't there yet when a player first sees the town. */
const newcomers: Record<string, Body> = {
  angler: passerBy(
    "angler",
    { ...man, calling: "farmer" },
    { headdress: "strawHat", robe: "leaf", lead: "fishingRod" },
  ),
  monk: passerBy(
    "monk",
    { ...man, calling: "scholar" },
    { headdress: "shaven", robe: "saffron", lead: "ringedStaff" },
  ),
};

const known: Record<string, Body> = {
  ...guards,
  ...washers,
  ...street,
  ...newcomers,
  xfm004: passerBy("recruit", { ...man, calling: "farmer" }, emptyHands),
  xfm005: passerBy(
    "trader",
    { ...man, calling: "merchant" },
    { ...emptyHands, build: "slender", dress: "jacket" },
    { pole: clay },
  ),
};

/** Captives only walk before the house of the gold washers, and are about as large as these. */
const isCaptive = (id: string) => id.startsWith("prisoner_");

/** The body with this name. Everybody with a portrait has a body by the portrait's name as well. */
export function bodyOf(id: string): Body {
  const { picture, scale } = portrayed[id] ?? { picture: id, scale: isCaptive(id) ? 2.3 : undefined };
  const [person] = characterOf(picture).people;
  return known[id] ?? (person ? { person, scale } : passerBy(id, {}, {}));
}

export const streetPeople: readonly string[] = Object.keys(street);

/** Bodies that no table names. */
export const passersBy: readonly string[] = [...Object.keys(portrayed), ...Object.keys(known)];
