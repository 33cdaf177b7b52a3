import { expect, it } from "vitest";
import { splitCharacters } from "./characters";
import { wrapLines } from "./wrap";

/** Chinese characters are 2 wide, others 1. */
function wrap(text: string, limit: number): string {
  const characters = splitCharacters(text);
  const starts = wrapLines(
    characters,
    characters.map((character) => (character.charCodeAt(0) > 0x2000 ? 2 : 1)),
    limit,
  );
  return starts.map((start, i) => characters.slice(start, starts[i + 1]).join("")).join("|");
}

it.each([
  ["建造糧倉", 4, "建造|糧倉"],
  ["the old house", 8, "the old |house"],
  ["the old  house", 7, "the old  |house"],
  ["買rice三石", 6, "買rice|三石"],
  ["建造。糧倉", 4, "建|造。|糧倉"],
  ["他說「好」", 6, "他說|「好」"],
  ["unbreakable", 4, "unbr|eaka|ble"],
  ["a unbreakable", 5, "a |unbre|akabl|e"],
  ["。。。。", 4, "。。|。。"],
  ["👩‍🌾👩‍🌾👩‍🌾", 4, "👩‍🌾👩‍🌾|👩‍🌾"],
  ["宽", 1, "宽"],
  ["", 5, ""],
])("wraps %s at %d", (text, limit, lines) => {
  expect(wrap(text, limit)).toBe(lines);
});
