import { expect, it } from "vitest";
import { soundFile } from ".";

function samples(path: string): Int16Array {
  const file = soundFile(`resource/assets/audio/${path}.mp3`)?.make();
  if (!file) throw new Error(`${path}: no sound`);
  expect(Buffer.from(file.subarray(0, 4)).toString()).toBe("RIFF");
  return new Int16Array(file.buffer, 44);
}

it("plays music that goes round without a seam", () => {
  const wave = samples("bgm/bgm-lingdi");
  const steps = wave.slice(1).map((value, i) => Math.abs(value - (wave[i] ?? 0)));
  const usual = steps.reduce((sum, step) => sum + step, 0) / steps.length;
  expect(Math.abs((wave[0] ?? 0) - (wave.at(-1) ?? 0))).toBeLessThan(usual * 4);
});

it("lets effects end in silence, and gives every name a sound", () => {
  for (const name of ["win", "click", "unheardOf"]) {
    const wave = samples(`sound/${name}`);
    expect(wave.some((value) => Math.abs(value) > 8000)).toBe(true);
    expect(wave.slice(-20).every((value) => Math.abs(value) < 100)).toBe(true);
  }
  expect(soundFile("resource/assets/audio/sound/../x.mp3")).toBeUndefined();
});
