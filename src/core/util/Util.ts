import { copyText } from "../../platform/page/page";
import { storage } from "../../platform/page/storage";
import { Log } from "../Log";

const weightOf = (character: string) => (/[\u4e00-\u9fa5]/.test(character) ? 2 : character.length);

export class Util {
  // --- texts ---

  /** Fills "[0]", "[1]" …; a placeholder without an argument stays. */
  static format(text: string, args: readonly unknown[] | null = null): string {
    return (args ?? []).reduce<string>(
      (filled, arg, i) => filled.replaceAll(`[${i}]`, () => String(arg)),
      text,
    );
  }

  /** A backslash and the character after it stand for a line break in tables and messages. */
  static format2(text: string): string {
    return text.replace(/\\./g, "\n");
  }

  /** Whether a name holds anything but letters, digits, "_" and ideographs. */
  static checkSpecialStr(text: string): boolean {
    return /[^\w\u4e00-\u9fa5]/.test(text);
  }

  /** The length that limits names; an ideograph counts 2. */
  static checkTextLen(text: string): number {
    return [...text].reduce((length, character) => length + weightOf(character), 0);
  }

  /** The longest beginning of a text within the length `max`. */
  static getMaxText(text: string, max: number): string {
    let length = 0;
    let end = 0;
    for (const character of text) {
      length += weightOf(character);
      if (length > max) break;
      end += character.length;
    }
    return text.slice(0, end);
  }

  // --- what tables and messages hold as text ---

  /** Null for a text that isn't JSON. */
  static parseJson(text: string): unknown {
    try {
      return JSON.parse(text);
    } catch {
      Log.log("JSON解析異常");
      return null;
    }
  }

  /** A list of numbers, or of lists of numbers; empty when the text holds no list. */
  static JsonAryNum<List extends number[] | number[][] = number[]>(text: string): List {
    const list = Util.parseJson(text);
    if (!Array.isArray(list)) return [] as number[] as List;
    return (Array.isArray(list[0]) ? list.map((part) => part.map(Number)) : list.map(Number)) as List;
  }

  static strAryToNumAry(text: string, separator = ","): number[] {
    return text ? text.split(separator).map(Number) : [];
  }

  // --- lists ---

  /** All truthy values, in the order of the keys. */
  static objectToArray<T>(object: Readonly<Record<string, T>> | null | undefined): T[] | null {
    return object ? Object.values(object).filter(Boolean) : null;
  }

  /** What occurs exactly once in both lists together. */
  static getArrDifference<T>(a: readonly T[], b: readonly T[]): T[] {
    const all = [...a, ...b];
    return all.filter((value) => all.indexOf(value) === all.lastIndexOf(value));
  }

  /** Sorts in place by several properties; each descends unless its order is above 0. */
  static sortOnArr<T>(list: T[], keys: readonly (keyof T)[], orders: readonly number[] = []): T[] {
    return list.sort((a, b) => {
      for (const [i, key] of keys.entries()) {
        if (a[key] === b[key]) continue;
        return a[key] > b[key] === (orders[i] ?? 0) > 0 ? 1 : -1;
      }
      return 0;
    });
  }

  // --- numbers ---

  /** Both ends can come, each half as often as a number between them. */
  static getRandomInt(min: number, max: number): number {
    return min >= max ? min : min + Math.round(Math.random() * (max - min));
  }

  static disXY(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  // --- objects ---

  /** A new object of the same class with the same values. */
  static copyThisOfSonClass<T extends object>(object: T): T {
    return Object.assign(Object.create(Object.getPrototypeOf(object)), object);
  }

  // --- the device ---

  static setLocalStorage(key: string, text: string): void {
    storage.set(key, text);
  }

  static getLocalStorage(key: string): string | null {
    return storage.get(key);
  }

  /** Tells whether there was a text, and the browser copied it. */
  static CopyToClipboard(text: string): boolean {
    return text !== "" && copyText(text);
  }
}
