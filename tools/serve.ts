// Serves build/www with the stand-ins' addresses in it, and files that are made on request.
import { createReadStream, existsSync, readFileSync, statSync } from "node:fs";
import { createServer, type ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { type Listening, listen } from "../standin/formServer";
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

export function serve(standins: Standins, port = 0): Promise<Listening> {
  const answers = settings(standins);
  const answer = (path: string, response: ServerResponse) => {
    const file = join(site, path === "/" ? "index.html" : path);
    const headers = {
      "Content-Type": types[extname(file)] ?? "application/octet-stream",
      "Cache-Control": "no-cache",
    };
    const setting = answers[path];
    if (setting) {
      response.writeHead(200, headers).end(JSON.stringify(setting()));
    } else if (existsSync(file) && statSync(file).isFile()) {
      response.writeHead(200, headers);
      createReadStream(file).pipe(response);
    } else {
      const made = madeFile(path.slice(1));
      response.writeHead(made ? 200 : 404, headers).end(made);
    }
  };
  const server = createServer(({ url = "/" }, response) => {
    try {
      answer(normalize(decodeURIComponent(new URL(url, "http://local").pathname)), response);
    } catch (error) {
      console.error(`${url} failed:`, error);
      response.writeHead(500).end();
    }
  });
  return listen(server, port);
}
