import { expect, it } from "vitest";
import { placesOf } from "./HeroRow";

it.each([
  { ready: "abc", spent: "", row: "....abc.." },
  { ready: "abcdefg", spent: "xyz", row: ".xyzabcde" },
  { ready: "", spent: "uvwxyz", row: "wxyz....." },
])("puts '$spent' before the middle and '$ready' from there on", ({ ready, spent, row }) => {
  expect(
    placesOf([...ready], [...spent])
      .map((hero) => hero ?? ".")
      .join(""),
  ).toBe(row);
});
