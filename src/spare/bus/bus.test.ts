import { expect, it } from "vitest";
import { Message } from "./Message";
import { Module } from "./Module";
import { ModuleDock } from "./ModuleDock";
import { NetworkModule } from "./NetworkModule";
import { SubProxy } from "./SubProxy";
import { startBus } from "./startBus";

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

it("starts with the modules of the network and the scene", () => {
  startBus();
  expect(ModuleDock.moduleNames).toEqual(["nyr.NetworkModule", "SceneModule"]);
  for (const name of ModuleDock.moduleNames) ModuleDock.removeModule(name);
});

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
