import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Emitter } from "../../platform/events/Emitter";
import { resources } from "../../platform/resources/Resources";
import { App } from "../App";
import { setApp } from "../trial";
import { SoundMgr } from "./SoundMgr";

/** One playing of a file, as the loudspeaker has it. */
class Channel extends Emitter {
  volume = 1;
  isOn = true;
  constructor(readonly name: string) {
    super();
  }
  stop(): void {
    this.isOn = false;
  }
  end(): void {
    this.isOn = false;
    this.emit("soundEnd");
  }
}

let sounds: SoundMgr;
let isScreenComing: boolean;
let channels: Channel[];
/** Files that are in memory. */
let loaded: Record<string, { length: number; play(): Channel }>;

const heard = () => channels.filter(({ isOn }) => isOn).map(({ name }) => name);
const arrival = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  sounds = new SoundMgr();
  isScreenComing = false;
  setApp({ ViewMgr: { isComing: () => isScreenComing } });
  channels = [];
  loaded = {};
  const fileOf = (url: string) => {
    const name = url.slice(url.lastIndexOf("/") + 1, -".mp3".length);
    const play = () => channels[channels.push(new Channel(name)) - 1] as Channel;
    return { length: name === "long" ? 3 : 0.2, play };
  };
  vi.spyOn(resources, "get").mockImplementation((url) => (loaded[url] ?? null) as never);
  vi.spyOn(resources, "load").mockImplementation(async (url) => {
    await Promise.resolve();
    if (url.includes("missing")) throw new Error("no such file");
    loaded[url] ??= fileOf(url);
    return loaded[url] as never;
  });
});

afterEach(() => {
  App.isPause = false;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it("plays the music of the screen in front", async () => {
  vi.useFakeTimers();
  const step = async (change: () => void) => {
    change();
    await vi.advanceTimersByTimeAsync(300);
    return heard();
  };
  expect(await step(() => sounds.playBg("estate", "MainScene"))).toEqual(["estate"]);
  expect(await step(() => sounds.playBg("market", "MarketMainView"))).toEqual(["market"]);
  expect(await step(() => sounds.replayLastBg("BagMainPanel"))).toEqual(["market"]);
  expect(await step(() => sounds.replayLastBg("MarketMainView"))).toEqual(["estate"]);
  expect(await step(() => sounds.replayLastBg("MainScene"))).toEqual(["estate"]);
  expect(channels).toHaveLength(3);
  sounds.playBg("market", "MarketMainView");
  isScreenComing = true;
  expect(await step(() => sounds.replayLastBg("MarketMainView"))).toEqual(["market"]);
  isScreenComing = false;
  expect(await step(() => {})).toEqual(["estate"]);
});

it("keeps music that arrives during a pause for the return, but not a voice", async () => {
  App.isPause = true;
  sounds.playBg("estate", "MainScene");
  sounds.playDialogue("hello");
  await arrival();
  expect(heard()).toEqual(["hello"]);
  sounds.resumeBg();
  expect(heard()).toEqual(["hello", "estate"]);
});

it.each(["hello", "missing"])("lowers the music for a voice until it is over: %s", async (voice) => {
  sounds.setBgVolume(0.8);
  sounds.playBg("estate", "MainScene");
  await arrival();
  const [music] = channels;
  sounds.playDialogue(voice);
  expect(music?.volume).toBe(0.1);
  await arrival();
  channels[1]?.end();
  expect(music?.volume).toBe(0.8);
  sounds.playDialogue("hello");
  await arrival();
  expect(heard()).toEqual(["estate", "hello"]);
});

it("keeps one effect from piling up", async () => {
  vi.useFakeTimers();
  const startsAt = (name: string, times: number[]) => {
    const start = Date.now();
    return times.filter((ms) => {
      vi.advanceTimersByTime(start + ms - Date.now());
      const before = channels.length;
      sounds.playEffect(name);
      return channels.length > before;
    });
  };
  // The first request loads it; it is heard once when it arrives.
  for (const name of ["", "", "long"]) sounds.playEffect(name);
  await vi.advanceTimersByTimeAsync(0);
  expect(heard()).toEqual(["click", "long"]);
  expect(startsAt("", [0, 50, 150])).toEqual([0, 150]);
  expect(startsAt("long", [0, 500, 1000, 1500, 2000, 2500, 3000])).toEqual([0, 500, 1000, 1500, 2000, 3000]);
  // The phone's clock is set back.
  vi.setSystemTime(Date.now() - 3_600_000);
  expect(startsAt("", [0])).toEqual([0]);
});

it("a button clicks unless its tap makes another sound", async () => {
  vi.useFakeTimers();
  const tap = async (act: () => void) => {
    channels = [];
    sounds.onTouch();
    act();
    await vi.advanceTimersByTimeAsync(1000);
    return heard();
  };
  expect(await tap(() => sounds.onButton())).toEqual(["click"]);
  const playsLater = () => {
    sounds.onButton();
    sounds.playEffect("return");
  };
  expect(await tap(playsLater)).toEqual(["return"]);
});
