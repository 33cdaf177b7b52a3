import { expect, it } from "vitest";
import { ByteReader } from "../../../platform/bytes/ByteReader";
import { Message } from "./Message";
import { Module } from "./Module";
import { ModuleDock } from "./ModuleDock";
import { NetworkModule } from "./NetworkModule";
import { Socket_toc } from "./Socket_toc";
import { Socket_tos } from "./Socket_tos";
import { SubProxy } from "./SubProxy";

const heard: string[] = [];

class SceneProxy extends SubProxy {
  override subHandler({ actOrder }: Message): void {
    heard.push(`proxy ${actOrder}`);
  }
}

class SceneModule extends Module {
  override subHandler({ actOrder, sender }: Message): void {
    heard.push(`${sender} says ${actOrder}`);
  }
}

it("brings messages to those they name, unless these are locked", () => {
  const scene = new SceneModule();
  scene.addSubProxy(SceneProxy);
  for (const module of [new NetworkModule(), scene, new SceneModule()]) module.register();
  expect(ModuleDock.takeModule("SceneModule")).toBe(scene);

  scene.sendToModules("walk", ["nyr.NetworkModule", "Nobody", "SceneModule"]);
  scene.sendToTotalModules("stop");
  scene.sendToService("nothing");
  expect(heard.splice(0)).toEqual([
    "SceneModule says walk",
    "proxy walk",
    "SceneModule says stop",
    "proxy stop",
  ]);

  new SceneProxy().register("nyr.NetworkModule");
  scene.lock = true;
  scene.sendToTotalModules("stop");
  scene.sendToService("a letter", "post");
  expect(heard.splice(0)).toEqual(["proxy post"]);
});

it("keeps fifty messages for reuse", () => {
  const messages = Array.from({ length: 51 }, () => Message.createMessage("go", ["SceneModule"]));
  for (const message of messages) message.recover();
  expect([messages[49], messages[50]].map((message) => message?.mark)).toEqual(["revived", "dispose"]);
  expect(messages[49]?.checkMessageFromat()).toBe(false);
  const again = Message.createMessage("go", ["SceneModule"]);
  expect([again, again.checkMessageFromat()]).toEqual([messages[49], true]);
});

class Numbers extends Socket_toc {
  values: number[] = [];

  decode(bytes: ByteReader): void {
    this.values = [
      this.readPositiveInt(bytes),
      this.readPositiveInt(bytes),
      this.readPositiveInt(bytes),
      this.readDynamicValue(bytes),
      this.readDynamicValue(bytes),
      this.readPositiveLong(bytes),
      this.readLong64(bytes),
    ];
  }
}

class Amount extends Socket_tos {
  constructor(value: number) {
    super();
    this.writeLong(value);
  }
}

it("reads and writes compact numbers", () => {
  const long = [0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0x7f];
  const amount = 2 ** 52 + 2 ** 31 + 5;
  const bytes = [
    ...[0x96, 0x01, 0x7f, 0x80, 0x80, 0x80, 0x80, 0x07],
    ...[0x03, 0xff, 0x00, 0x01, 0x05],
    ...long,
    ...new Amount(amount).encode(),
  ];
  const numbers = new Numbers();
  numbers.decode(new ByteReader(Uint8Array.from(bytes)));
  expect(numbers.values).toEqual([150, 127, 1_879_048_192, -65_535, 0, 2 ** 49 - 1, amount]);
  expect([...new Amount(2 ** 32).encode()]).toEqual([0, 0, 0, 1, 0, 0, 0, 0]);
});
