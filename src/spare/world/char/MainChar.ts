import { Char } from "./Char";

/** The player's own character. Back from a pool it is one like all others. */
export class MainChar extends Char {
  static ins: MainChar | null = null;

  constructor() {
    super();
    this.isMainChar = true;
    MainChar.ins = this;
  }
}
