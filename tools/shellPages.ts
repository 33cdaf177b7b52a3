// The pages that the native shell shows by itself: two looks of the error page, and the captcha.
import { createHash } from "node:crypto";
import { cpSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { build } from "esbuild";
import { cloud, disc, down, drawing, glow, line, oval, put } from "../content/art/draw";
import { ramps } from "../content/art/look";
import { rasterise } from "../content/art/raster";
import { boat } from "../content/art/town/props";

const source = "src/shell";

/** Differs from one installation to the next. */
const captchaScript = process.env.CAPTCHA_SCRIPT ?? "captchaService.js";

const { gold, jade, paper, wood } = ramps;

/** A boat without its mooring. */
const lostBoat = drawing(
  600,
  400,
  disc(430, 110, 120, glow("#fff6cf", "#fff6cf00")) +
    disc(430, 110, 44, gold[0]) +
    put("translate(40 70) scale(2)", cloud(paper[3], 1.6, "#ffffffa0")) +
    put("translate(350 130) scale(1.5)", cloud(paper[3], 1.6, "#ffffffc0")) +
    oval(300, 320, 280, 62, down(`${jade[0]}c0`, `${jade[1]}70`)) +
    line("M70 312h90M120 344h120M400 350h110M440 306h80", "#ffffff", 4, 'opacity=".8"') +
    put("translate(290 290) rotate(-4) scale(2.6)", boat()) +
    line("M164 262q-40 12 -52 44q-6 24 -28 18", wood[1], 6),
);

export async function buildShellPages(site: string): Promise<void> {
  const errorPages = `${site}/local_tovel`;
  mkdirSync(errorPages, { recursive: true });
  const { outputFiles } = await build({
    entryPoints: ["shared", "errorPage", "captcha"].map((name) => `${source}/${name}.ts`),
    outdir: errorPages,
    bundle: true,
    minify: true,
    target: "es2019",
    write: false,
    logLevel: "silent",
  });
  const hash = createHash("sha256");
  for (const { path, contents } of outputFiles) {
    writeFileSync(path.endsWith("captcha.js") ? `${site}/captcha.js` : path, contents);
    hash.update(contents);
  }
  const version = hash
    .update(readFileSync(`${source}/errorPage.css`))
    .digest("hex")
    .slice(0, 8);
  const page = (template: string, file: string, look = "") => {
    const values: Record<string, string> = { version, captchaScript, look };
    const html = readFileSync(`${source}/${template}`, "utf8");
    writeFileSync(
      file,
      html.replace(/\{\{(\w+)\}\}/g, (_, name) => values[name] ?? ""),
    );
  };
  page("errorPage.html", `${errorPages}/index.html`, "plain");
  page("errorPage.html", `${errorPages}/index2.html`, "boxed");
  page("captcha.html", `${site}/cindex.html`);
  cpSync(`${source}/errorPage.css`, `${errorPages}/errorPage.css`);
  writeFileSync(`${errorPages}/404.png`, rasterise(lostBoat));
}
