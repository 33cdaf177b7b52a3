import { CIdentityGrade } from "../../data/tables";

/** Empty for a grade that the tables don't know. */
export function gradeTitle(roleLevel: number): string {
  const row = CIdentityGrade.take(roleLevel);
  return row ? `【${row.title}】` : "";
}
