import { expect, it } from "vitest";
import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CIdentityTask } from "../../src/data/tables";
import { type Day, live } from "./life";

const INCOME = 110;
const DAYS = 10;

/** What a grade asks for before the next one. */
const incomeFor = (level: number) =>
  numbersIn(
    rowsOf(CIdentityTask).find(({ lve, condition }) => lve === level && condition === INCOME)?.param,
  )[0];

it("ten evenings fill no purse, and each grade asks for more than the last one gave", async () => {
  const days: Day[] = [];
  for await (const day of live(DAYS)) days.push(day);
  expect(Math.max(...days.map(({ purse }) => purse))).toBeLessThan(1e15);
  const rises = days.flatMap((day) => day.rises);
  expect(rises.length).toBeGreaterThan(6);
  for (const { level, income } of rises) expect(incomeFor(level), `grade ${level}`).toBeGreaterThan(income);
}, 300_000);
