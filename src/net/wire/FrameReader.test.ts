import { expect, it } from "vitest";
import { codec } from "../codec";
import { NetMsg } from "../NetMsg";
import { FrameReader } from "./FrameReader";
import { FrameWriter } from "./FrameWriter";

const writer = new FrameWriter(codec);
const heartbeat = writer.write(NetMsg.CSHeartBeat, "CSHeartBeat", {}).slice();
const tip = writer.write(NetMsg.SCTip, "SCTip", { resultCode: 10018, text: ["三", "x"] }).slice();

function join(...parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  return new Uint8Array(parts.flatMap((part) => [...part]));
}

/** Reads all frames that are complete; returns their ids and the last state. */
function read(reader: FrameReader, data: Uint8Array<ArrayBuffer>): (number | string)[] {
  const found: (number | string)[] = [];
  reader.push(data);
  let state = reader.next();
  for (; state === "frame"; state = reader.next()) found.push(reader.id);
  return [...found, state];
}

it("frames an empty message as seven bytes", () => {
  expect([...heartbeat]).toEqual([1, 0x27, 0x11, 0, 0, 0, 0]);
});

it("finds the same frames however the stream is cut", () => {
  const stream = join(heartbeat, tip, tip, heartbeat);
  const frames = [10001, 20003, 20003, 10001];
  for (let size = 1; size <= stream.length; size++) {
    const reader = new FrameReader();
    const found: (number | string)[] = [];
    for (let at = 0; at < stream.length; at += size) {
      found.push(...read(reader, stream.slice(at, at + size)).filter((one) => one !== "partial"));
    }
    expect(found, `pieces of ${size}`).toEqual(frames);
    expect(codec.decode("SCTip", tip, 7)).toEqual({ resultCode: 10018, text: ["三", "x"] });
  }
});

it.each([
  ["a negative length", [1, 0x27, 0x11, 0x80, 0, 0, 0]],
  ["a length that no message has", [1, 0x27, 0x11, 0x10, 0, 0, 0]],
  ["the id 0", [1, 0, 0, 0, 0, 0, 1]],
  ["a negative id", [1, 0x80, 0, 0, 0, 0, 1]],
])("gives up a stream with %s", (_, head) => {
  const reader = new FrameReader();
  expect(read(reader, join(tip, new Uint8Array(head), tip))).toEqual([20003, "broken"]);
  reader.clear();
  expect(read(reader, tip)).toEqual([20003, "partial"]);
});

it("still handles the next good frame after 100,000 damaged ones", () => {
  let state = 7;
  const random = (below: number) => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return (state >> 8) % below;
  };
  const reader = new FrameReader();
  const handled: unknown[] = [];
  const receive = (data: Uint8Array<ArrayBuffer>) => {
    reader.push(data);
    let step = reader.next();
    for (; step === "frame"; step = reader.next()) {
      if (reader.id !== NetMsg.SCTip) continue;
      try {
        handled.push(codec.decode("SCTip", reader.bytes, reader.start, reader.end));
      } catch (error) {
        if (!(error instanceof RangeError)) throw error;
      }
    }
    return step;
  };
  /** What a new connection does. */
  const connect = () => reader.clear();

  const damages = [
    () => {
      receive(tip.slice(0, 1 + random(tip.length - 1)));
      connect();
    },
    () => {
      const overlong = tip.slice();
      overlong[3 + random(2)] = 1 + random(255);
      receive(overlong);
      connect();
    },
    () => {
      const unknown = tip.slice();
      unknown[1] = 1 + random(50);
      receive(unknown);
    },
    () => {
      const garbled = tip.slice();
      for (let i = 7; i < garbled.length; i++) garbled[i] = random(256);
      receive(garbled);
    },
    () => {
      receive(new Uint8Array(Array.from({ length: 1 + random(40) }, () => random(256))));
      connect();
    },
  ];
  const good = codec.decode("SCTip", tip, 7);
  for (let i = 0; i < 100_000; i++) {
    damages[i % damages.length]?.();
    handled.length = 0;
    receive(tip);
    if (handled.length !== 1) expect.fail(`lost the good frame after damage ${i}`);
  }
  expect(handled).toEqual([good]);
});
