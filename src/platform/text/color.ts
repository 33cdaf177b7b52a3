/** The colour of "#rrggbb" or of a decimal number. */
export function parseColor(text: string): number | undefined {
  if (/^#[\da-f]{6}$/i.test(text)) return Number.parseInt(text.slice(1), 16);
  if (/^\d{1,8}$/.test(text) && Number(text) <= 0xffffff) return Number(text);
  return undefined;
}

export function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, "0")}`;
}
