// Music, effects and greetings, played by code when somebody first asks for them.
import type { Recipe } from "../Recipe";
import { effect } from "./effects";
import { greeting } from "./greetings";
import { toLoopingMp3, toMp3 } from "./mp3";
import { music } from "./music";

/** To be raised when the same name shall sound different. */
const VERSION = 4;

const players: Readonly<Record<string, (name: string) => Promise<Uint8Array>>> = {
  sound: (name) => toMp3(effect(name)),
  dialogue: (name) => toMp3(greeting(name)),
  bgm: (name) => toLoopingMp3(music(name)),
};

/** The file for a path such as "resource/assets/audio/bgm/bgm-lingdi.mp3". */
export function soundFile(path: string): Recipe | undefined {
  const [, folder = "", name = ""] = /^resource\/assets\/audio\/(\w+)\/([\w-]+)\.mp3$/.exec(path) ?? [];
  const play = players[folder];
  return play && { key: `${VERSION} ${folder} ${name}`, make: () => play(name) };
}
