import { readFile } from "node:fs/promises";
import { createServer } from "node:http";
import { join } from "node:path";
import { type Listening, listen } from "../standin/formServer";

/** The policy that `INSTALLING.md` names, but with insecure servers allowed, as the stand-ins are. */
const POLICY = [
  "default-src 'self'",
  "script-src 'self' 'unsafe-inline'",
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' blob: data:",
  "connect-src *",
].join("; ");

/** Hands out the files of a folder, as any web server does, and what an installation lays beside them. */
export const plainSite = (folder: string, beside: Readonly<Record<string, string>>): Promise<Listening> =>
  listen(
    createServer(async ({ url = "" }, response) => {
      const path = decodeURIComponent(url.split("?", 1)[0] as string);
      try {
        const content = beside[path] ?? (await readFile(join(folder, path === "/" ? "index.html" : path)));
        response.setHeader("Content-Type", path === "/" ? "text/html" : "");
        response.setHeader("Content-Security-Policy", POLICY);
        response.end(content);
      } catch {
        response.writeHead(404).end();
      }
    }),
  );
