// Serves build/www with the stand-ins' addresses in it, and files that are made on request.
import { createReadStream, existsSync, readFileSync, statSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join, normalize } from "node:path";
import type { Standins } from "../standin/main";
import { site } from "./build";
import { madeFile } from "./madeFile";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".png": "image/png",
  ".jpg": "image/png",
  ".mp3": "audio/mpeg",
  ".ttf": "font/ttf",
};

/** What an installation sets by itself. */
function settings({ game, account, log }: Standins): Record<string, () => unknown> {
  const { host, port } = game.address;
  return {
    "/manifest.json": () => ({
      ...JSON.parse(readFileSync(`${site}/manifest.json`, "utf8")),
      settings: { SDKUrl: account.url, stepLogUrl: log.url },
    }),
    "/resource/config/serverList.json": () => ({ 0: ["0", "一品街", host, String(port)] }),
  };
}

export interface Site {
  url: string;
  server: Server;
}

export async function serve(standins: Standins, port = 0): Promise<Site> {
  const answers = settings(standins);
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? "/", "http://local").pathname));
    const file = join(site, path === "/" ? "index.html" : path);
    const headers = {
      "Content-Type": types[extname(file)] ?? "application/octet-stream",
      "Cache-Control": "no-cache",
    };
    const answer = answers[path];
    if (answer) {
      response.writeHead(200, headers).end(JSON.stringify(answer()));
    } else if (existsSync(file) && statSync(file).isFile()) {
      response.writeHead(200, headers);
      createReadStream(file).pipe(response);
    } else {
      const made = madeFile(path.slice(1));
      response.writeHead(made ? 200 : 404, headers).end(made);
    }
  });
  await new Promise<void>((resolve) => server.listen(port, "127.0.0.1", resolve));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, server };
}
