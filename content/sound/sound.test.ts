import { expect, it } from "vitest";
import { soundFile } from ".";
import { effect, soundNames } from "./effects";
import { greeting } from "./greetings";
import { music } from "./music";
import { loudness } from "./Tape";

it("plays music that goes round without a seam", () => {
  const wave = music("bgm-lingdi");
  const steps = wave.slice(1).map((value, i) => Math.abs(value - (wave[i] ?? 0)));
  const usual = steps.reduce((sum, step) => sum + step, 0) / steps.length;
  expect(Math.abs((wave[0] ?? 0) - (wave.at(-1) ?? 0))).toBeLessThan(usual * 4);
});

it("lets effects end in silence, and gives every name a sound", () => {
  for (const name of ["win", "click", "unheardOf"]) {
    const wave = effect(name);
    expect(wave.some((value) => Math.abs(value) > 0.25)).toBe(true);
    expect(wave.slice(-20).every((value) => Math.abs(value) < 0.003)).toBe(true);
    expect(soundFile(`resource/assets/audio/sound/${name}.mp3`)).toBeDefined();
  }
  expect(soundFile("resource/assets/audio/sound/../x.mp3")).toBeUndefined();
});

it("plays everything about as loud, even where there is no bass", () => {
  const levels = [...soundNames.map(effect), greeting("hero_2001_get")].map(loudness);
  expect(Math.max(...levels)).toBeLessThan(Math.min(...levels) * 1.5);
});

it("gives people phrases of their own", () => {
  const heard = ["hero_2001_get", "hero_2001_show", "hero_2002_get"].map((name) => greeting(name).join());
  expect(new Set(heard).size).toBe(3);
  expect(soundFile("resource/assets/audio/dialogue/hero_2001_get.mp3")).toBeDefined();
});
