import { expect, it } from "vitest";
import { parseSettings } from "../src/boot/settings";
import { startStandins } from "../standin/main";
import { serve } from "../tools/serve";

it("sends the page to a game server at the page's own port, whatever its address", async () => {
  const standins = await startStandins();
  const { url, stop } = await serve(standins);
  const portFor = async (page: string) => {
    const answer = await fetch(`${url}/settings.json`, { headers: { referer: page } });
    return parseSettings(await answer.text(), new URL(page).protocol).servers;
  };
  const name = "一品街";
  expect(await portFor("http://localhost:3000/?panel=BagMainPanel")).toEqual([{ name, port: 3000 }]);
  expect(await portFor("https://tunnel.example.com/")).toEqual([{ name, port: 443 }]);
  await Promise.all([stop(), standins.stop()]);
});
