import { expect, it } from "vitest";
import { parseSettings } from "./settings";

it("reads all settings of an installation, or none", () => {
  const all = {
    operatorService: "https://accounts.example.com",
    stepLog: "/steps",
    servers: [{ name: "一品街", host: "game.example.com", port: 7001 }, { port: 7002 }],
  };
  expect(parseSettings(JSON.stringify(all))).toEqual(all);
  expect(parseSettings("{}")).toEqual({});
});

it.each([
  ['{ "stepLog": ', "settings.json：Unexpected end"],
  ["[]", "內容須為 {…}"],
  ['{ "stepLogs": "https://a" }', "「stepLogs」不是已知的項目"],
  ['{ "operatorService": "accounts.example.com" }', "「operatorService」須為 http"],
  ['{ "servers": { "port": 1 } }', "「servers」須為列表"],
  ['{ "servers": [{ "port": 1 }, { "port": "7001" }] }', "「servers[1].port」須為 1 到 65535 的整數"],
  ['{ "servers": ["a:7001"] }', "servers[0]須為 {…}"],
  ['{ "servers": [{ "host": "a" }] }', "「servers[0].port」須為"],
  ['{ "servers": [{ "host": "ws://a", "port": 1 }] }', "「servers[0].host」須為主機名稱"],
  ['{ "servers": [{ "host": "a:7001", "port": 1 }] }', "「servers[0].host」須為主機名稱"],
])("names the mistake in %s", (source, mistake) => {
  expect(() => parseSettings(source)).toThrow(mistake);
});

it("allows a page that came by https only what browsers let it ask", () => {
  const parse = (stepLog: string) => parseSettings(JSON.stringify({ stepLog }), "https:").stepLog;
  expect(["https://a", "//a", "/steps"].map(parse)).toEqual(["https://a", "//a", "/steps"]);
  expect(() => parse("http://a")).toThrow("「stepLog」須為 https:// 開頭的網址，因為本頁以 https 開啟");
  expect(() => parse("a")).toThrow("「stepLog」須為 https");
});
