import { expect, it } from "vitest";
import { userEvent } from "vitest/browser";
import { InputField } from "../../platform/text/InputField";
import { App } from "../App";
import { keepShort } from "./keepShort";

it("keeps the end of a full text when the player writes into its middle", async () => {
  await App.stage.open(document.body);
  const field = App.stage.root.addChild(new InputField({ text: "ad", maxLength: 3 }));
  keepShort(field);
  field.focus();
  const input = document.querySelector("input");
  input?.setRangeText("bc", 1, 1, "end");
  input?.dispatchEvent(new InputEvent("input"));
  expect(field.text).toBe("abd");
  await userEvent.keyboard("c");
  expect([field.text, input?.selectionEnd]).toEqual(["abd", 2]);
});
