import { expect, it } from "vitest";
import { Socket } from "./Socket";

const events = ["socketOpen", "socketData", "socketClose", "socketError"] as const;
const silent = { host: "127.0.0.1", port: 1 };

function watched(): { socket: Socket; heard: string[] } {
  const socket = new Socket();
  const heard: string[] = [];
  for (const type of events) socket.on(type, () => heard.push(type));
  return { socket, heard };
}

const until = (socket: Socket, type: (typeof events)[number]) =>
  new Promise<void>((resolve) => socket.on(type, () => resolve()));

it("reports a host that doesn't answer as an error and then a close", async () => {
  const { socket, heard } = watched();
  socket.connect(silent.host, silent.port);
  await until(socket, "socketClose");
  expect(heard).toEqual(["socketError", "socketClose"]);
  expect(socket.connected).toBe(false);
});

it("is silent about connections that were closed or replaced", async () => {
  const closed = watched();
  closed.socket.connect(silent.host, silent.port);
  closed.socket.close();
  const replaced = watched();
  replaced.socket.connect(silent.host, silent.port);
  replaced.socket.connect(silent.host, silent.port);
  await until(replaced.socket, "socketClose");
  expect(replaced.heard).toEqual(["socketError", "socketClose"]);
  expect(closed.heard).toEqual([]);
});

it("reports an address that can't be one as an error too", async () => {
  const { socket, heard } = watched();
  socket.connect("not a host", 7001);
  expect(heard).toEqual([]);
  await until(socket, "socketError");
});
