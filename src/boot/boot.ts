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
  /** Answers to the first files, which the page asks for before the client is there. */
  earlyFiles: Map<string, Promise<Response>>;
  /** The address of a file in this release. */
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
  /** The game's script, which the client loads by itself while the player is at the login. */
  later?: string;
  /** The versions of the first files, and of the list that has all others. */
  versions?: Versions;
}

/** How long the page waits before it asks again for a script that has failed. */
const PAUSE_MS = 2000;
/** How often the page tries to draw again: after two crashes of its graphics, a browser refuses for two minutes. */
const GRAPHICS_MS = 5000;
const SLOW = "網路緩慢，仍在載入，請稍候或檢查網路";

const page = window as unknown as PageFunctions;
const player = document.getElementById("player") as HTMLElement;
page.addressOf = (url) => url;
let layer: HTMLElement | undefined;
/** Kept, so that each new loading layer has the picture at once. */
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

/** Tells the player what stops the start, with a button to try again where that may help. */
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
  // The loading page is still there, and needs no graphics.
  if (layer) return;
  // The browser can draw, though perhaps not before the page has loaded again.
  offerReload("畫面中斷，請重新載入", true);
  player.addEventListener("webglcontextrestored", page.removeLoadingPage, { capture: true, once: true });
});

function showTitle(): void {
  showLoadPage();
  title.src = page.addressOf(TITLE);
  document.body.style.setProperty("--scene", `url("${title.src}")`);
}

/** Adds the versions of all other files to those of the first ones. */
async function readVersions(known: Versions): Promise<void> {
  const answer = await fetchPatiently(page.addressOf(VERSIONS));
  if (!answer.ok) throw new Error(`${VERSIONS}: status ${answer.status}`);
  Object.assign(known, await answer.json());
}

/** Whether a newer release has come. A development build has no versions, and is never replaced. */
async function isReplaced(release: string): Promise<boolean> {
  if (!(JSON.parse(release) as Manifest).versions) return false;
  const answer = await fetchPatiently(`./manifest.json?v=${Math.random()}`);
  if (!answer.ok) throw new Error(`manifest.json: status ${answer.status}`);
  const text = await answer.text();
  // The answer may also be the sign-in page of a hotel's network.
  return text !== release && !!(JSON.parse(text) as Manifest).versions;
}

/** Asks for a script until it has come, because the next one needs it. */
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

async function loadInTurn(scripts: readonly string[]): Promise<void> {
  for (const [index, path] of scripts.entries()) {
    await loadPatiently(path);
    showLoadProgress(Math.floor((50 * (index + 1)) / scripts.length));
  }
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
  const client = loadInTurn([...initial, ...game]);
  askForFirstFiles(page.earlyFiles, page.addressOf, all, client, later).catch(() => {});
  await client;
  if (!page.startClient) throw new Error("none of the scripts in manifest.json starts the client");
  await all;
  await page.startClient(player, await settings, later, () => isReplaced(release));
}

// If this takes too long, the player is told that the network is slow. Files that come later still start the client.
const late = setTimeout(offerReload, LONGEST_MS, SLOW);
boot()
  .catch((error) => {
    console.error(error);
    offerReload(error instanceof SettingsError ? error.message : undefined);
  })
  .finally(() => clearTimeout(late));
