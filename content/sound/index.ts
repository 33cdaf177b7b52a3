// Music and effects, played by code when somebody first asks for them.
import { effect } from "./effects";
import { music } from "./music";

/** To be raised when the same name shall sound different. */
const VERSION = 2;

const players: Readonly<Record<string, (name: string) => Uint8Array>> = {
  sound: effect,
  bgm: music,
};

/** The file for a path such as "resource/assets/audio/bgm/bgm-lingdi.mp3"; players go by its content, not its name. */
export function soundFile(path: string): { key: string; make(): Uint8Array } | undefined {
  const [, folder = "", name = ""] = /^resource\/assets\/audio\/(\w+)\/([\w-]+)\.mp3$/.exec(path) ?? [];
  const play = players[folder];
  return play && { key: `${VERSION} ${folder} ${name}`, make: () => play(name) };
}
