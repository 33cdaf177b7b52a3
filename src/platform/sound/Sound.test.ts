import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { toLoopingMp3, toMp3 } from "../../../content/sound/mp3";
import { RATE } from "../../../content/sound/Tape";
import { audioOut } from "./audioOut";
import { Sound } from "./Sound";

const SECONDS = 0.1;
let sound: Sound;

beforeAll(async () => {
  sound = await Sound.decode(silentWav(SECONDS));
});

afterEach(() => {
  vi.restoreAllMocks();
});

const touch = () => document.body.dispatchEvent(new MouseEvent("mouseup", { bubbles: true }));
const wait = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** Seconds until the end event. */
async function playedFor(from?: number, times?: number): Promise<number> {
  const start = performance.now();
  await new Promise<void>((resolve) => sound.play(from, times).on("soundEnd", () => resolve()));
  return (performance.now() - start) / 1000;
}

it("knows its length, and can't be made of a file without sound", async () => {
  expect(sound.length).toBeCloseTo(SECONDS);
  await expect(Sound.decode(new Uint8Array(100))).rejects.toThrow();
});

it("passes unheard before the first touch, but music waits for it", async () => {
  const start = vi.spyOn(AudioBufferSourceNode.prototype, "start");
  expect(await playedFor()).toBeGreaterThan(SECONDS * 0.9);
  sound.play(0, 0).stop();
  const music = sound.play(0, 0);
  expect(start).not.toHaveBeenCalled();
  touch();
  expect(start).toHaveBeenCalledTimes(1);
  music.stop();
});

it("plays packed sounds from their first tone, and packed loops without a seam", async () => {
  touch();
  const tone = Float32Array.from({ length: RATE }, (_, i) => Math.sin((2 * Math.PI * 441 * i) / RATE) / 2);
  const start = vi.spyOn(AudioBufferSourceNode.prototype, "start");
  /** How long the part of a file that plays is, and the wave right after its start and right after its end. */
  const heard = async (file: Uint8Array) => {
    const packed = await Sound.decode(file);
    packed.play(0, 0).stop();
    const { buffer, loopStart, loopEnd } = start.mock.contexts.at(-1) as AudioBufferSourceNode;
    const { sampleRate } = buffer as AudioBuffer;
    const wave = buffer?.getChannelData(0);
    const after = (seconds: number) =>
      wave?.slice(seconds * sampleRate, (seconds + 0.004) * sampleRate) ?? [];
    expect(sampleRate).toBe(RATE);
    return { length: packed.length, first: after(loopStart), next: after(loopEnd) };
  };
  const once = await heard(await toMp3(tone));
  expect(once.length).toBeCloseTo(1, 0);
  expect(Math.max(...once.first)).toBeGreaterThan(0.3);
  const round = await heard(await toLoopingMp3(tone));
  expect(round.length).toBe(1);
  expect(Math.max(...round.first)).toBeGreaterThan(0.3);
  for (const [i, value] of round.first.entries()) expect(value).toBeCloseTo(round.next[i] ?? 0, 1);
});

describe("after a touch", () => {
  beforeAll(touch);

  it("plays from a position, and as often as asked", async () => {
    const [once, half, thrice] = await Promise.all([playedFor(), playedFor(SECONDS / 2), playedFor(0, 3)]);
    expect(half).toBeLessThan(once);
    expect(thrice).toBeGreaterThan(SECONDS * 2.5);
  });

  it("stops without an end event, as often as asked", async () => {
    const ended = vi.fn();
    const [finite, endless] = [sound.play(), sound.play(0, 0)];
    for (const channel of [finite, endless]) channel.on("soundEnd", ended);
    finite.stop();
    finite.stop();
    await wait(SECONDS * 2);
    endless.stop();
    expect(ended).not.toHaveBeenCalled();
  });

  it("passes unheard while the system has the loudspeaker, until the next touch", async () => {
    const start = vi.spyOn(AudioBufferSourceNode.prototype, "start");
    await audioOut.context?.suspend();
    await expect.poll(() => audioOut.unlocked).toBe(false);
    sound.play().stop();
    const state = vi.spyOn(audioOut.context as AudioContext, "state", "get").mockReturnValue("interrupted");
    touch();
    sound.play().stop();
    expect(start).not.toHaveBeenCalled();
    state.mockRestore();
    touch();
    sound.play().stop();
    expect(start).toHaveBeenCalledTimes(1);
  });

  it("changes its volume while playing, within 0 and 1", () => {
    const channel = sound.play();
    const volumes = [0.25, 7, -1].map((volume) => {
      channel.volume = volume;
      return channel.volume;
    });
    channel.stop();
    expect(volumes).toEqual([0.25, 1, 0]);
  });
});

function silentWav(seconds: number): Uint8Array {
  const rate = 8000;
  const length = seconds * rate;
  const view = new DataView(new ArrayBuffer(44 + length));
  const text = (at: number, value: string) => {
    for (let i = 0; i < value.length; i++) view.setUint8(at + i, value.charCodeAt(i));
  };
  text(0, "RIFF");
  view.setUint32(4, 36 + length, true);
  text(8, "WAVEfmt ");
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, rate, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  text(36, "data");
  view.setUint32(40, length, true);
  return new Uint8Array(view.buffer).fill(128, 44);
}
