import { guard } from "../events/Emitter";

type ShellCallback = (text: string) => void;

/** What the native shell puts on the page as `nativeShell`. */
interface NativeShell {
  call(name: string, text: string): void;
}

declare global {
  var nativeShell: NativeShell | undefined;
  /** The shell calls it to reach the client. */
  var onNativeShell: ((name: string, text: string) => void) | undefined;
}

/**
 * The native app around the page. Both sides call each other by name with one text. On a plain web page calls do
 * nothing.
 */
export class Shell {
  private readonly callbacks = new Map<string, { fn: ShellCallback; owner: unknown }>();

  constructor() {
    globalThis.onNativeShell = (name, text) => {
      const callback = this.callbacks.get(name);
      if (callback) guard(callback.fn, callback.owner, text);
    };
  }

  get isNative(): boolean {
    return !!globalThis.nativeShell;
  }

  call(name: string, text = ""): void {
    // Some shells fail at a name that they don't know.
    guard(() => globalThis.nativeShell?.call(name, text), null);
  }

  /** Answers the shell's calls of that name from now on, in place of an earlier callback. */
  onCall<O>(name: string, fn: (this: O, text: string) => void, owner?: O): void {
    this.callbacks.set(name, { fn: fn as ShellCallback, owner });
  }
}

export const shell = new Shell();
