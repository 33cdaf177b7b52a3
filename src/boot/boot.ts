/** The page's own script: the loading layer, then the client's scripts one after another, then the client. */
import "./builtIns";
import { fetchPatiently, LONGEST_MS } from "../platform/resources/patience";
import { askForFirstFiles, TITLE } from "./firstFiles";
import { loadScript } from "./loadScript";
import { readSettings, type Settings, SettingsError } from "./settings";
import { addressIn, VERSIONS, type Versions } from "./versions";

interface PageFunctions {
  /** The answer to "manifest.json", which the page has asked for. */
  manifest: Promise<Response>;
  /** Files that are on their way already. */
  earlyFiles: Map<string, Promise<Response>>;
  /** Of a file as this release has it. */
  addressOf(url: string): string;
  setProloadProgress(current: number, total: number): void;
  removeLoadingPage(): void;
  showInfo(text: string): void;
  /** Set by the client's script. */
  startClient?(
    host: HTMLElement,
    settings: Settings,
    gameScript: string | undefined,
    isReplaced: () => Promise<boolean>,
  ): Promise<void>;
}

interface Manifest {
  initial: string[];
  game: string[];
  /** What the client loads by itself, while the player is at the login. */
  later?: string;
  /** Of the first files, and of the list that has all others. */
  versions?: Versions;
}

/** Until a script that couldn't be had is asked for again. */
const PAUSE_MS = 2000;
/** A browser whose graphics have crashed twice gives a page none for two minutes. */
const GRAPHICS_MS = 5000;
const SLOW = "網路緩慢，仍在載入，請稍候或檢查網路";

const page = window as unknown as PageFunctions;
const player = document.getElementById("player") as HTMLElement;
page.addressOf = (url) => url;
let layer: HTMLElement | undefined;
/** Stays, so that each new layer has it at once. */
const title = new Image();

function part(name: string, parent: HTMLElement, tag = "div"): HTMLElement {
  const element = document.createElement(tag);
  element.className = name;
  return parent.appendChild(element);
}

function showLoadPage(): HTMLElement {
  if (layer) return layer;
  layer = part("", player);
  layer.id = "loading_page";
  layer.append(title);
  const foot = part("foot", layer);
  part("info", foot);
  part("barInfo", foot);
  part("bar", part("track", foot));
  return layer;
}

const inside = (name: string) => showLoadPage().querySelector(`.${name}`) as HTMLElement;

function showLoadProgress(percent: number): void {
  const shown = Math.min(100, Math.max(20, percent));
  inside("bar").style.width = `${shown}%`;
  inside("barInfo").textContent = `正在加载...${shown}%`;
}

page.setProloadProgress = (current, total) => showLoadProgress(50 + Math.floor((50 * current) / total));

page.removeLoadingPage = () => {
  layer?.remove();
  layer = undefined;
};

page.showInfo = (text) => {
  if (layer) inside("info").textContent = text;
};

function canDraw(): boolean {
  const canvas = document.createElement("canvas");
  return !!(canvas.getContext("webgl2") ?? canvas.getContext("webgl"));
}

/** Whatever stops the start is told to the player, with a way to try again where that may help. */
function offerReload(reason = "載入失敗，請檢查網路後重試", isAble = canDraw()): void {
  showTitle();
  if (!isAble) {
    page.showInfo("此瀏覽器無法顯示畫面，請更新瀏覽器或開啟硬體加速");
    setInterval(() => canDraw() && location.reload(), GRAPHICS_MS);
    return;
  }
  page.showInfo(reason);
  if (layer?.querySelector("button")) return;
  const button = part("", inside("foot"), "button");
  button.textContent = "重新載入";
  button.onclick = () => location.reload();
}
addEventListener("startfailed", () => offerReload());
addEventListener("picturelost", () => {
  // What is still loading needs no picture, and its own page is there.
  if (layer) return;
  // The browser can draw, though it may give no other picture before the page has loaded again.
  offerReload("畫面中斷，請重新載入", true);
  player.addEventListener("webglcontextrestored", page.removeLoadingPage, { capture: true, once: true });
});

function showTitle(): void {
  showLoadPage();
  title.src = page.addressOf(TITLE);
  document.body.style.setProperty("--scene", `url("${title.src}")`);
}

/** Fills up the versions of the first files. */
async function readVersions(known: Versions): Promise<void> {
  const answer = await fetchPatiently(page.addressOf(VERSIONS));
  if (!answer.ok) throw new Error(`${VERSIONS}: status ${answer.status}`);
  Object.assign(known, await answer.json());
}

/** Whether another release has come since. What the workshop builds fits together at any time. */
async function isReplaced(release: string): Promise<boolean> {
  if (!(JSON.parse(release) as Manifest).versions) return false;
  const answer = await fetchPatiently(`./manifest.json?v=${Math.random()}`);
  if (!answer.ok) throw new Error(`manifest.json: status ${answer.status}`);
  const text = await answer.text();
  // Also the sign-in page of a hotel's network answers.
  return text !== release && !!(JSON.parse(text) as Manifest).versions;
}

/** The next script needs it, so nothing goes on before it has come. */
async function loadPatiently(path: string): Promise<void> {
  if (await loadScript(path)) return;
  do {
    offerReload();
    await new Promise((go) => setTimeout(go, PAUSE_MS));
  } while (!(await loadScript(path)));
  if (performance.now() > LONGEST_MS) return offerReload(SLOW);
  page.showInfo("");
  layer?.querySelector("button")?.remove();
}

async function boot(): Promise<void> {
  showLoadProgress(0);
  const settings = readSettings();
  settings.catch(() => {});
  const answer = await page.manifest;
  if (!answer.ok) throw new Error(`manifest.json: status ${answer.status}`);
  const release = await answer.text();
  const { initial, game, later, versions = {} } = JSON.parse(release) as Manifest;
  page.addressOf = (url) => addressIn(versions, url);
  showTitle();
  const all = page.addressOf(VERSIONS) === VERSIONS ? Promise.resolve() : readVersions(versions);
  page.earlyFiles = new Map();
  askForFirstFiles(page.earlyFiles, page.addressOf, all, later).catch(() => {});
  const scripts = [...initial, ...game];
  for (const [index, path] of scripts.entries()) {
    await loadPatiently(path);
    showLoadProgress(Math.floor((50 * (index + 1)) / scripts.length));
  }
  if (!page.startClient) throw new Error("none of the scripts in manifest.json starts the client");
  await all;
  await page.startClient(player, await settings, later, () => isReplaced(release));
}

// Whatever comes later still starts the client.
const late = setTimeout(offerReload, LONGEST_MS, SLOW);
boot()
  .catch((error) => {
    console.error(error);
    offerReload(error instanceof SettingsError ? error.message : undefined);
  })
  .finally(() => clearTimeout(late));
