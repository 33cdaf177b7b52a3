import type { InputField } from "../../platform/text/InputField";

/** What is written there gets no longer than its field was drawn for: a full text takes no more. */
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
