import { expect, it } from "vitest";
import { codec } from "../codec";
import { proto } from "../proto";
import { WireWriter } from "./WireWriter";

function passOn(name: keyof typeof proto, message: object, as = name): object {
  const writer = new WireWriter();
  codec.encode(name, message, writer);
  return codec.decode(as, writer.written.slice());
}

it("gives every field of a message that came empty", () => {
  const message = codec.decode("SCVisiting", new Uint8Array(0)) as proto.SCVisiting;
  expect(message).toEqual(new proto.SCVisiting());
  expect(message.simpleRoleData).toBeUndefined();
  expect(message.plus).toBe(0);
  expect((codec.decode("SCDgList", new Uint8Array(0)) as proto.SCDgList).dgList).toEqual([]);
});

it("keeps every digit of an id, and amounts as numbers", () => {
  const roleData = { roleId: "9007199254740993", gold: 2 ** 52, silver: -(2 ** 40) - 1 };
  expect(passOn("SCGetBuildingList", { roleData })).toMatchObject({ roleData });
  expect(passOn("CSDelBlack", { roleId: 77 })).toEqual({ roleId: "77" });
  expect(passOn("CSDelBlack", { roleId: "0" })).toEqual({ roleId: "" });
});

it("keeps ids beyond 2^53 apart, and sends them back unchanged", () => {
  const ids = [{ roleId: "1885957775281881094" }, { roleId: "1885957775281881095" }];
  const buildings = ids.map((id) => passOn("CSDelBlack", id, "CSUpgrade") as proto.CSUpgrade);
  expect(buildings[0]?.id).not.toBe(buildings[1]?.id);
  expect(buildings.map((building) => passOn("CSUpgrade", building, "CSDelBlack"))).toEqual(ids);
});

it("writes only the fields that the class has", () => {
  const more = { sysTime: 5, other: "x", list: [1] };
  expect(passOn("SCHeartBeat", more)).toEqual({ sysTime: 5 });
});

it("reads past fields that it doesn't know, and lists that come number by number", () => {
  const unknown = [0x7a, 2, 9, 9, 0x79, 1, 2, 3, 4, 5, 6, 7, 8, 0x7d, 1, 2, 3, 4, 0x78, 0x96, 1];
  const numbers = [0x08, 3, 0x08, 4];
  expect(codec.decode("SCSysOpenId", new Uint8Array([...unknown, ...numbers]))).toEqual({ sysId: [3, 4] });
});

it("refuses a body that ends too early, and reads the next one", () => {
  expect(() => codec.decode("SCTip", new Uint8Array([0x12, 5, 65]))).toThrow(RangeError);
  expect(codec.decode("SCTip", new Uint8Array([0x12, 1, 65]))).toEqual({ resultCode: 0, text: ["A"] });
});
