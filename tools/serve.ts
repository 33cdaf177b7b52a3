// Serves build/www with the stand-ins' addresses in it. Pictures asked for by path are drawn on request and kept.
import { createHash } from "node:crypto";
import { createReadStream, existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join, normalize } from "node:path";
import { picture } from "../content/art/pictures";
import { rasterise } from "../content/art/raster";
import type { Standins } from "../standin/main";
import { site } from "./build";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".png": "image/png",
  ".mp3": "audio/mpeg",
  ".ttf": "font/ttf",
};

const drawn = "build/pictures";

/** Drawn once for each state of the art. */
function drawPicture(path: string): Buffer | undefined {
  const found = picture(path);
  if (!found) return undefined;
  const file = `${drawn}/${createHash("sha256").update(found.svg).digest("hex").slice(0, 24)}.png`;
  if (existsSync(file)) return readFileSync(file);
  const png = rasterise(found.svg);
  mkdirSync(drawn, { recursive: true });
  writeFileSync(file, png);
  return png;
}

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
      const png = extname(path) === ".png" ? drawPicture(path.slice(1)) : undefined;
      response.writeHead(png ? 200 : 404, headers).end(png);
    }
  });
  await new Promise<void>((resolve) => server.listen(port, "127.0.0.1", resolve));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, server };
}
