import type { InputField } from "../../platform/text/InputField";

/** What is written there ends at the length that its field was drawn for. */
export function keepShort(...fields: readonly InputField[]): void {
  for (const field of fields) {
    field.on("input", () => {
      const characters = [...field.text];
      if (characters.length > field.maxLength) field.text = characters.slice(0, field.maxLength).join("");
    });
  }
}
