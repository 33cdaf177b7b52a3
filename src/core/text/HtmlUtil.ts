/**
 * Puts text into markup. The text may hold markup itself: what players wrote goes through `escapeMarkup` first.
 */
export class HtmlUtil {
  static createColor2(text: string | number, color: string): string {
    return `[color=${color}]${text}[/color]`;
  }

  static createUnderline2(text: string | number): string {
    return `[u]${text}[/u]`;
  }

  /** For fields that take tags in angle brackets. */
  static createColor(text: string | number, color: string): string {
    return `<font color='${color}'>${text}</font>`;
  }
}
