// node tools/run.mjs tools/year/year.ts [days]: lives through a year of evenings, and tells what each week brings.
import { type Day, live } from "./life";

const [, , days = "365"] = process.argv;
const WEEK = 7;
const round = (silver: number) => silver.toExponential(1);

function tell(week: readonly Day[]): void {
  const last = week.at(-1) as Day;
  const purse = Math.max(...week.map((one) => one.purse));
  const news = week.flatMap((one) => one.news);
  console.log(
    `Week ${Math.ceil(last.day / WEEK)}: ${round(last.income)} a second, purse up to ${round(purse)}, heroes ${round(last.power)}`,
  );
  for (const { day, rises } of week)
    for (const { level, income } of rises) console.log(`  day ${day}: grade ${level} at ${round(income)}`);
  console.log(`  ${news.length ? news.join(" ") : "NOTHING NEW"}`);
  if (last.missing.length) console.log(`  still to do: ${last.missing.join(", ")}`);
}

let week: Day[] = [];
for await (const day of live(Number(days))) {
  week.push(day);
  if (day.day % WEEK && day.day < Number(days)) continue;
  tell(week);
  week = [];
}
process.exit();
