import { expect, it } from "vitest";
import { stage } from "../../platform/stage/Stage";
import { RichText } from "../../platform/text/RichText";
import { SteadyCount } from "./SteadyCount";

it("counts up by ten a second from the number that it shows, and stops when another one is set", () => {
  const field = new RichText();
  const number = new SteadyCount(field);
  const after = (ms: number) => {
    stage.showFrame(ms);
    return field.text;
  };
  number.set(1000);
  number.countTo(1025);
  const seen = [field.text, after(100), after(100)];
  number.countTo(1025);
  seen.push(after(100));
  number.set(20);
  expect([...seen, after(100)]).toEqual(["1,000", "1,001", "1,002", "1,003", "20"]);
});
