import { expect, it } from "vitest";
import { addressIn } from "./versions";

const versions = {
  resource: { "default.res": "aaa" },
  "resource/spine": { hero_1: "bbb" },
  "resource/zh_CN/parts": { mid_lady: "ccc" },
};

it.each([
  ["resource/default.res.json", "resource/default.res.aaa.json"],
  ["resource/spine/hero_1.atlas", "resource/spine/hero_1.bbb.atlas"],
  ["resource/spine/hero_1.png?ver=_", "resource/spine/hero_1.bbb.png?ver=_"],
  ["resource/zh_CN/parts/outputs/mid_lady.ma", "resource/zh_CN/parts/outputs/mid_lady.ccc.ma"],
  ["resource/zh_CN/parts/mids/mid_lady/walk_3.png", "resource/zh_CN/parts/mids/mid_lady/walk_3.ccc.png"],
  ["resource/map.bin", "resource/map.bin"],
])("asks for %s as this release has it", (url, address) => {
  expect(addressIn(versions, url)).toBe(address);
});
