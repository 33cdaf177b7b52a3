import type { InputField } from "../../platform/text/InputField";

/** The player can't write more into a field than it was drawn for: a full one takes no more characters. */
export function keepShort(...fields: readonly InputField[]): void {
  for (const field of fields) {
    field.on("input", () => {
      const { text, cursor, maxLength } = field;
      const behind = [...text.slice(cursor)].slice(0, maxLength);
      const written = [...text.slice(0, cursor)].slice(0, maxLength - behind.length);
      field.text = [...written, ...behind].join("");
    });
  }
}
