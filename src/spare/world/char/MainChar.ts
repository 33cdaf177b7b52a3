import { Char } from "./Char";

/** The player's own character. After `recover`, it is a character like all others. */
export class MainChar extends Char {
  static ins: MainChar | null = null;

  constructor() {
    super();
    this.isMainChar = true;
    MainChar.ins = this;
  }
}
