// Serves the build, with the stand-ins' addresses in it, and files that are made on request.
import { createHash } from "node:crypto";
import { existsSync, statSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants } from "node:zlib";
import type { Settings } from "../src/boot/settings";
import { nativeShell } from "../standin/account/nativeShell";
import { type Listening, listen } from "../standin/formServer";
import type { Standins } from "../standin/main";
import { askedFiles } from "./askedFiles";
import { site } from "./build";
import { isRelease } from "./features";
import { kept } from "./kept";
import { madeFile } from "./madeFile";
import { straightTo } from "./straightTo";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".png": "image/png",
  ".webp": "image/webp",
  ".jpg": "image/jpeg",
  ".mp3": "audio/mpeg",
  ".txt": "text/plain",
  ".woff2": "font/woff2",
};

/** What is called ".png" may be WebP. */
function typeOf(path: string, content: Uint8Array): string {
  const isWebp = Buffer.from(content.subarray(8, 12)).toString("latin1") === "WEBP";
  return (isWebp ? types[".webp"] : types[extname(path)]) ?? "application/octet-stream";
}

const pack = promisify(brotliCompress);
/** A release is packed once, as small as can be; what changes all the time is packed quickly. */
const quality = isRelease ? 11 : 9;
const packing = { params: { [constants.BROTLI_PARAM_QUALITY]: quality } };

/**
 * Sends texts compressed, and nothing that the browser still has. Any good server does so, and what is measured here
 * should hold there.
 */
async function send(
  { headers }: IncomingMessage,
  response: ServerResponse,
  path: string,
  content: Uint8Array,
) {
  const type = typeOf(path, content);
  const tag = `"${createHash("sha256").update(content).digest("hex").slice(0, 24)}"`;
  if (headers["if-none-match"] === tag) {
    response.writeHead(304).end();
    return;
  }
  const isPacked =
    (/^text|json/.test(type) || path.endsWith(".bin")) && !!headers["accept-encoding"]?.includes("br");
  response.writeHead(200, {
    "Content-Type": type,
    "Cache-Control": "no-cache",
    ETag: tag,
    ...(isPacked && { "Content-Encoding": "br" }),
  });
  response.end(isPacked ? await kept(`br ${quality} ${tag}`, () => pack(content, packing)) : content);
}

/** What an installation tells of itself. */
export const settingsOf = ({ game, account, log }: Standins): Settings => ({
  operatorService: account.url,
  stepLog: log.url,
  servers: [{ name: "一品街", ...game.address }],
});

/**
 * Players reach the game server at the page's own port: through a tunnel, or in a container, there is often no other.
 * Browsers keep a page that came by https from the other services.
 */
function settingsFor(page: string | undefined, standins: Standins): Settings {
  const settings = settingsOf(standins);
  if (!page) return settings;
  const { protocol, port } = new URL(page);
  const isSecure = protocol === "https:";
  const place = { port: Number(port) || (isSecure ? 443 : 80) };
  const servers = settings.servers?.map(({ name }) => ({ name, ...place }));
  return isSecure ? { servers } : { ...settings, servers };
}

async function drawn(name: string): Promise<Uint8Array | undefined> {
  const content = await madeFile(name);
  if (!content) console.warn(`nothing draws ${name}`);
  return content;
}

/** Listed with the first request, not before: a release is checked without the development build. */
let asked: ReturnType<typeof askedFiles> | undefined;

export function serve(standins: Standins, port = 0): Promise<Listening> {
  const contentOf = async (path: string, page?: string): Promise<Uint8Array | undefined> => {
    if (path === "/settings.json") return Buffer.from(JSON.stringify(settingsFor(page, standins)));
    const name = path.slice(1);
    asked ??= askedFiles();
    if (asked.has(name)) return drawn(name);
    const file = join(site, path);
    if (existsSync(file) && statSync(file).isFile()) return readFile(file);
    // The client's code may have changed, and ask for more files now.
    if (name.startsWith("resource/")) asked = askedFiles();
    if (asked.has(name)) return drawn(name);
    if (extname(path)) console.warn(`${path} isn't among the files of a release: see tools/askedFiles.ts`);
    return undefined;
  };
  const server = createServer(async (request, response) => {
    const { pathname, searchParams } = new URL(request.url ?? "/", "http://local");
    try {
      const path = pathname === "/" ? "/index.html" : normalize(decodeURIComponent(pathname));
      let content = await contentOf(path, request.headers.referer);
      if (content && pathname === "/" && searchParams.has("panel")) {
        const script = await straightTo(searchParams, standins.game);
        content = Buffer.from(`${content}`.replace("</body>", `${script}</body>`));
      }
      const userId = searchParams.get("operator");
      if (content && pathname === "/" && userId) {
        const player = JSON.stringify({ userId }).replaceAll("<", "\\u003c");
        content = Buffer.from(
          `${content}`.replace("<head>", `<head><script>(${nativeShell})(${player})</script>`),
        );
      }
      if (content) await send(request, response, path, content);
      else response.writeHead(404).end();
    } catch (error) {
      console.error(`${request.url} failed:`, error);
      response.writeHead(500).end();
    }
  });
  server.on("upgrade", (...line) => standins.game.take(...line));
  return listen(server, port);
}
