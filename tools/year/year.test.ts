import { expect, it } from "vitest";
import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CIdentityTask } from "../../src/data/tables";
import { type Day, live } from "./life";

const INCOME = 110;
const DAYS = 10;

/** The income that a grade asks for before the next one. */
const incomeFor = (level: number) =>
  numbersIn(
    rowsOf(CIdentityTask).find(({ lve, condition }) => lve === level && condition === INCOME)?.param,
  )[0];

async function evenings(seed: number): Promise<Day[]> {
  const days: Day[] = [];
  for await (const day of live(DAYS, seed)) days.push(day);
  return days;
}

/** Grades that asked for no more income than there was already. */
const cheapGrades = (days: readonly Day[]) =>
  days.flatMap(({ rises }) =>
    rises.filter(({ level, income }) => income >= (incomeFor(level) ?? 0)).map(({ level }) => level),
  );

it("ten evenings fill no purse, and each grade asks for more than the last one gave", async () => {
  const days = await evenings(1);
  expect(Math.max(...days.map(({ purse }) => purse))).toBeLessThan(1e15);
  expect(days.flatMap(({ rises }) => rises).length).toBeGreaterThan(6);
  const cheap = cheapGrades(days);
  // All features throw the same dice, so a grade may be cheap by luck. What is cheap with two seeds is so by the table.
  const again = cheap.length ? cheapGrades(await evenings(2)) : [];
  expect(cheap.filter((level) => again.includes(level))).toEqual([]);
}, 300_000);
