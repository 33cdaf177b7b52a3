import { type BrowserContextOptions, type CDPSession, chromium, type Page, type Request } from "playwright";
import type { Panels } from "../build/types/classes";
import { type PanelName, PanelResCfg } from "../src/core/registry/PanelResCfg";
import type { BaseView } from "../src/core/view/BaseView";
import type { ViewName } from "../src/core/view/ViewMgr";
import type { Display } from "../src/platform/display/Display";
import type { Point } from "../src/platform/display/geometry";
import type { Button } from "../src/platform/kit/Button";
import type { Root } from "../src/platform/kit/Root";
import { nativeShell, type ShellPlayer } from "../standin/account/nativeShell";
import type { Listening } from "../standin/formServer";
import type { Traffic } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { type StandinOptions, type Standins, startStandins } from "../standin/main";
import { findBrowser } from "../tools/browser";
import { logIn, roleOf } from "../tools/logIn";
import { serve, settingsOf } from "../tools/serve";
import { plainSite } from "./plainSite";

interface ClientOptions extends StandinOptions {
  width?: number;
  height?: number;
  /** Drawn pixels per pixel of the page: tests need few, pictures all. */
  sharpness?: number;
  /** How fast the screen moves on: see `hurry`. */
  pace?: number;
  /** The native shell around the page, of a player who comes through an operator. */
  shell?: ShellPlayer;
  /** The folder of a release, served by a plain web server; without it, the development server serves the client. */
  release?: string;
  /** The browser holds as little as a player's: its cache is on the disk, and it keeps no copies of fetched files. */
  keepsLittle?: boolean;
}

/** Without a graphics card, drawing keeps several cores busy, so sharp frames are drawn less often. */
const FRAME_MS = { coarse: 50, sharp: 200 };
/** Pictures on a coarse screen are drawn seldom: nobody looks at them. */
const COARSE_PICTURE_MS = 1000;

/** Runs in the page, before its own scripts. */
const drawEvery = (ms: number) => `{
  const next = requestAnimationFrame.bind(window);
  const waiting = [];
  window.requestAnimationFrame = (draw) => {
    if (waiting.push(draw) === 1) setTimeout(() => waiting.splice(0).forEach((one) => next(one)), ${ms - 8});
  };
}`;

/**
 * Speeds up what moves on the screen, so that tests needn't wait for animations; but not while a finger is down or
 * about to tap again. The clock, the server's time and the connection keep their speed, and few frames are drawn. Runs
 * in the page before its own scripts.
 */
const hurry = ([pace, pictureMs]: [number, number]) => {
  let app: typeof App;
  Object.defineProperty(globalThis, "App", {
    get: () => app,
    set(given: typeof App) {
      app = given;
      const { stage } = given;
      const { touches } = stage;
      const show = stage.showFrame.bind(stage);
      let ahead = 0;
      stage.showFrame = (ms) => {
        const more = touches.count || globalThis.isHasty ? 0 : ms * (pace - 1);
        ahead += more;
        show(ms + more);
      };
      // Touches need the time that runs ahead, too.
      for (const what of ["begin", "move", "end"] as const) {
        const tell = touches[what].bind(touches);
        touches[what] = (id, x, y, at = stage.now) => tell(id, x, y, at + ahead);
      }
      const draw = stage.draw.bind(stage);
      let lastPicture = 0;
      stage.draw = (node) => {
        if (node === stage.root.node) {
          if (stage.now - lastPicture < pictureMs) return;
          lastPicture = stage.now;
        }
        draw(node);
      };
    },
  });
};

const registered = [...PanelResCfg.keys()] as PanelName[];
const PLAYER = "沈墨白";
/** With this rank and these belongings, a player finds every panel open. */
const GRADE = 18;
const BELONGINGS = ["guild", "addpets", "mansionId 12"];
/** Journeys always begin at this moment; the environment variable `MOMENT` sets another one. */
export const MOMENT = Date.parse(process.env.MOMENT ?? "2026-03-11T09:02");
/** How long the client may take for anything that a test waits for. */
const PATIENCE_MS = 40_000;
/** How long a tap waits for something that covers its target to go. */
const COVERED_MS = 1500;
/** Between the taps of a double tap. */
const HASTY_MS = 150;

function clockFrom(moment: number): () => number {
  const begun = Date.now();
  return () => moment + Date.now() - begun;
}

async function openPage(look: BrowserContextOptions, keepsLittle: boolean): Promise<Page> {
  const options = await findBrowser();
  if (!keepsLittle) {
    // Once in a while a browser crashes while it starts.
    const browser = await chromium.launch(options).catch(() => chromium.launch(options));
    return browser.newPage(look);
  }
  const context = await chromium.launchPersistentContext("", { ...options, ...look });
  await context.addInitScript(fetchWhole);
  return context.pages()[0] as Page;
}

/** Fetches files whole: what scripts read bit by bit, a browser under test keeps, up to 100 MB. */
const fetchWhole = () => {
  const ask = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    const answer = await ask(...request);
    return new Response(await answer.blob(), answer);
  };
};

/**
 * The running client in a browser, with everything around it, played like a player does:
 *
 *     const client = await Client.start();
 *     await client.tap("LoginMainView", "btn_enter");
 *     await client.shows("MainView");
 */
export class Client {
  /** All clients that run. Those of a journey stop after its last test. */
  static readonly running = new Set<Client>();
  /** Everything the page reported as an error. */
  readonly errors: string[] = [];
  /** Addresses of files that couldn't be loaded. */
  readonly missing: string[] = [];
  /** The requests that reached the server, in their order. */
  readonly asked: string[] = [];
  /** The connection breaks when this message is sent: the server has done what was asked, but its answer gets lost. */
  cutsAt = "";
  private readonly pending = new Set<Request>();

  private constructor(
    readonly standins: Standins,
    readonly page: Page,
    private readonly devTools: CDPSession,
    private readonly site: Listening,
  ) {
    page.on("console", (message) => {
      if (message.type() === "error") this.errors.push(message.text());
    });
    page.on("request", (request) => this.pending.add(request));
    for (const end of ["requestfinished", "requestfailed"] as const) {
      page.on(end as "requestfinished", (request) => this.pending.delete(request));
    }
    page.on("response", (answer) => {
      if (answer.status() >= 400) this.missing.push(answer.url());
    });
    page.on("requestfailed", (request) => {
      // Forbidden by the site's policy.
      if (request.failure()?.errorText === "csp") this.missing.push(request.url());
    });
    page.on("pageerror", (error) => this.errors.push(String(error.stack)));
  }

  static async start(options: ClientOptions = {}): Promise<Client> {
    const { width = 750, height = 1334, sharpness = 0.25, pace = 4, shell, release, ...world } = options;
    const look = { viewport: { width, height }, deviceScaleFactor: sharpness };
    const watch = (traffic: Traffic) => {
      client?.hear(traffic);
      world.watch?.(traffic);
    };
    let client: Client | undefined;
    const standins = await startStandins({ clock: clockFrom(MOMENT), ...world, watch });
    const settings = JSON.stringify(settingsOf(standins));
    const site = await (release ? plainSite(release, { "/settings.json": settings }) : serve(standins));
    const page = await openPage(look, !!options.keepsLittle);
    page.setDefaultTimeout(PATIENCE_MS);
    // Functions that packed tools send to the page call this to keep their names.
    await page.addInitScript("globalThis.__name = (fn) => fn;");
    await page.addInitScript("globalThis.viewOf = (name) => App.ViewMgr.getView(name);");
    const isCoarse = sharpness < 1;
    await page.addInitScript(drawEvery(isCoarse ? FRAME_MS.coarse : FRAME_MS.sharp));
    await page.addInitScript(hurry, [pace, isCoarse ? COARSE_PICTURE_MS : 0] as [number, number]);
    if (shell) await page.addInitScript(nativeShell, shell);
    client = new Client(standins, page, await page.context().newCDPSession(page), site);
    Client.running.add(client);
    await page.goto(site.url);
    return client;
  }

  async stop(): Promise<void> {
    Client.running.delete(this);
    await this.page.context().browser()?.close();
    await this.site.stop();
    await this.standins.stop();
  }

  private hear({ from, name, session }: Traffic): void {
    if (from === "client") this.asked.push(name);
    if (name !== this.cutsAt) return;
    this.cutsAt = "";
    session.drop();
  }

  /** How often the server was asked for this. */
  times(name: string): number {
    return this.asked.filter((one) => one === name).length;
  }

  /** The player as the server knows him, to be prepared before he enters. */
  role(): Promise<Role> {
    return roleOf(this.standins.game, PLAYER);
  }

  /** Gives the player the rank and belongings with which every panel opens. */
  async openAll(): Promise<void> {
    const role = await this.role();
    role.level = GRADE;
    for (const order of BELONGINGS) role.server.command(role, order);
  }

  /**
   * Logs in with a new role, past the login screens, and waits for the main view. Only a newcomer sees the opening
   * play and hears the stories of tasks. In tests the town isn't zoomed, so that its pixels are those of the page.
   */
  async enter(isNewcomer = false): Promise<void> {
    const tell = ({ message }: Error) => {
      throw new Error([message, ...this.errors].join("\n"));
    };
    const loading = this.page.waitForFunction(() => {
      // Sharp pictures show the town zoomed, as a player first sees it.
      const names = devicePixelRatio < 1 ? (["Newcomers", "MainScene"] as const) : (["Newcomers"] as const);
      return names.every((name) => {
        const zoomer = globalThis.findClass?.(name)?.prototype;
        if (zoomer) Object.assign(zoomer, { drawBack() {} });
        return !!zoomer;
      });
    });
    await loading.catch(tell);
    await this.page.evaluate(await logIn(this.standins.game, PLAYER, isNewcomer)).catch(tell);
    await this.page.waitForFunction(() => !document.querySelector("#loading_page"));
  }

  /** The names of all panels whose class is there. */
  panels(): Promise<PanelName[]> {
    return this.page.evaluate(
      (names) => names.filter((name) => findClass(name)?.prototype.hideImmediately),
      registered,
    );
  }

  showing(): Promise<PanelName[]> {
    return this.page.evaluate((names) => names.filter((name) => App.ViewMgr.isShow(name)), registered);
  }

  /** Waits until a panel shows. */
  async shows(panel: ViewName): Promise<void> {
    const there = this.page.waitForFunction((name) => globalThis.App?.ViewMgr?.isShowAndVisible(name), panel);
    await there.catch(async () => {
      throw new Error(`${panel} doesn't show; there are ${(await this.showing()).join(", ")}`);
    });
  }

  /** Waits until a panel is gone, its closing animation included. */
  async gone(panel: keyof Panels): Promise<void> {
    await this.page.waitForFunction((name) => !App.ViewMgr.isShow(name), panel);
  }

  /** Asks for a panel by its name, with a sample where it needs parameters. */
  async call(panel: PanelName, params: unknown[] = []): Promise<void> {
    await this.page.evaluate(
      ([name, list]) => {
        const View: typeof BaseView | null = findClass(name);
        App.ViewMgr.bringPanel(name, list.length ? list : (View?.sample?.() ?? null));
      },
      [panel, params] as const,
    );
  }

  /** Opens a panel and tells whether it shows. */
  async open(panel: PanelName, params: unknown[] = []): Promise<boolean> {
    await this.call(panel, params);
    return this.shows(panel).then(
      () => true,
      () => false,
    );
  }

  /** Closes a panel and waits until it has left: until then it takes the taps on what it covers. */
  async close(panel: PanelName): Promise<void> {
    await this.page.evaluate((name) => App.ViewMgr.closePanel(name), panel);
    await this.page.waitForFunction((name) => !App.ViewMgr.viewClzObj(name)?.isClosing, panel);
  }

  /** Waits until all files have come and the opening animation has ended. */
  async settled(): Promise<void> {
    for (let quiet = 0; quiet < 8; quiet = this.pending.size ? 0 : quiet + 1) await this.frames(1);
  }

  async picture(file: string): Promise<void> {
    await this.settled();
    await this.page.screenshot({ path: file });
  }

  /**
   * Where the middle of a panel's child is on the page, once the child rests. `path` leads to it by names and rows:
   * "frame/btn_back", "list_mails/0". `below` moves the point down, where something else covers the middle.
   */
  private place(panel: ViewName, path: string, below = 0): Promise<Point> {
    return this.atRest(() => this.find(panel, path, below));
  }

  /** Where something is, once it moves no more. */
  async atRest<Place>(find: () => Promise<Place>): Promise<Place> {
    for (let before = await find(); ; ) {
      await this.frames(3);
      const now = await find();
      if (JSON.stringify(now) === JSON.stringify(before)) return now;
      before = now;
    }
  }

  /** Lets the client draw, however slow the machine is. */
  async frames(count: number): Promise<void> {
    await this.page.evaluate(async (left) => {
      for (; left > 0; left--) await new Promise(requestAnimationFrame);
    }, count);
  }

  private async find(panel: ViewName, path: string, below: number): Promise<Point> {
    const found = this.page.waitForFunction(
      ([name, childPath, down, mostMs]) => {
        if (document.querySelector("#loading_page")) return null;
        const view = App.ViewMgr.getView(name) as { contentPane?: KitNode } | null;
        let at: KitNode | null | undefined = view?.contentPane ?? (view as KitNode | null);
        for (const part of childPath.split("/")) {
          at = at?.getChildByName(part) ?? at?.rowAt?.(Number(part));
        }
        const root = App.LayerMgr.topLayer.parent as Root;
        // A finger couldn't press it yet.
        if (!at?.isSeen || root.isDeaf(at)) return null;
        const rect = at.rectToStage();
        const [x, y] = [rect.x + rect.width / 2, rect.y + rect.height / 2 + down];
        // A panel that is just leaving may cover the target for a moment. What stays covered is tapped all the same.
        const under = root.hitTest(x, y) as KitNode | null;
        const isFree = !under || at.contains(under) || under.contains(at);
        const wait = globalThis as { coveredFrom?: number };
        wait.coveredFrom = isFree ? undefined : (wait.coveredFrom ?? Date.now());
        if (wait.coveredFrom && Date.now() - wait.coveredFrom < mostMs) return null;
        wait.coveredFrom = undefined;
        const canvas = document.querySelector("canvas") as HTMLCanvasElement;
        const box = canvas.getBoundingClientRect();
        const scale = box.width / App.stage.width;
        return { x: box.left + x * scale, y: box.top + y * scale };
      },
      [panel, path, below, COVERED_MS] as const,
    );
    const place = await found.catch(async () => Promise.reject(new Error(await this.whyNot(panel, path))));
    return (await place.jsonValue()) as Point;
  }

  /** Tells which part of a path is missing, and what is there instead. */
  private whyNot(panel: ViewName, path: string): Promise<string> {
    return this.page.evaluate(
      ([name, childPath]) => {
        if (document.querySelector("#loading_page")) return "the loading layer covers everything";
        const view = App.ViewMgr.getView(name) as { contentPane?: KitNode } | null;
        let at: KitNode | null | undefined = view?.contentPane ?? (view as KitNode | null);
        if (!at) return `${name} doesn't show`;
        let where = name;
        for (const part of childPath.split("/")) {
          const next: KitNode | null | undefined = at.getChildByName(part) ?? at.rowAt?.(Number(part));
          if (!next) {
            const there = at.children.map((child) => child.name).filter(Boolean);
            return `${where} has no "${part}"; there is ${there.join(", ") || "nothing with a name"}`;
          }
          at = next;
          where += `/${part}`;
        }
        return `${where} is there, but hidden or off the stage`;
      },
      [panel, path] as const,
    );
  }

  textOf(panel: ViewName, child: string): Promise<string | undefined> {
    return this.page.evaluate(
      ([name, part]) => {
        const view = App.ViewMgr.getView(name) as { parts?: Record<string, { text: string }> } | null;
        return view?.parts?.[part]?.text;
      },
      [panel, child] as const,
    );
  }

  /** Waits for the next short message, and returns it in place of showing it. */
  tip(): Promise<string> {
    return this.page.evaluate(
      () =>
        new Promise((tell) => {
          App.TipsMgr.ScaleTips = (text) => {
            Reflect.deleteProperty(App.TipsMgr, "ScaleTips");
            tell(text);
          };
        }),
    );
  }

  async tap(panel: ViewName, path: string, below = 0): Promise<void> {
    const { x, y } = await this.place(panel, path, below);
    await this.page.mouse.click(x, y);
  }

  /** Taps with a finger instead of the mouse; the browser sends mouse events after it, too. */
  async touch(panel: ViewName, path: string, below = 0): Promise<void> {
    const { x, y } = await this.place(panel, path, below);
    await this.devTools.send("Input.dispatchTouchEvent", {
      type: "touchStart",
      touchPoints: [{ x, y }],
    });
    await this.devTools.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  }

  /**
   * Taps twice, like a hasty finger: the second tap hits whatever the first one has opened, before the server has
   * answered it and however slow the client is.
   */
  async doubleTap(panel: ViewName, path: string): Promise<void> {
    const at = await this.place(panel, path);
    await this.page.mouse.move(at.x, at.y);
    const touch = (type: "mousePressed" | "mouseReleased") =>
      this.devTools.send("Input.dispatchMouseEvent", { type, ...at, button: "left", clickCount: 1 });
    await this.page.evaluate(() => {
      globalThis.isHasty = true;
    });
    await this.standins.game.holdWhile(async () => {
      const first = [touch("mousePressed"), touch("mouseReleased")];
      await this.page.waitForTimeout(HASTY_MS);
      await Promise.all([...first, touch("mousePressed"), touch("mouseReleased")]);
      await this.frames(2);
    });
    await this.page.evaluate(() => {
      globalThis.isHasty = false;
    });
  }

  /** Taps until the panel goes: a panel that announces something ignores the first taps, so that it is seen. */
  async dismiss(panel: keyof Panels, path: string): Promise<void> {
    const { x, y } = await this.place(panel, path);
    const stays = (name: keyof Panels) =>
      App.ViewMgr.isShow(name) && !App.ViewMgr.viewClzObj(name)?.isClosing;
    while (await this.page.evaluate(stays, panel)) {
      await this.page.mouse.click(x, y);
      await this.frames(5);
    }
    await this.gone(panel);
  }

  /** Waits for the window that shows what the player has got, and closes it. */
  async seeGains(): Promise<void> {
    await this.shows("AwardView");
    await this.dismiss("AwardView", "titleLoad");
  }

  /** Taps one of the icons around the main screen, once it is there. */
  async tapIcon(title: string): Promise<void> {
    const place = await this.page.waitForFunction((name) => {
      const { upIconList, MainLeftIcon, MainRightIcon } = App.mainView.parts;
      const lists = {
        upIconList,
        "MainLeftIcon/listCom/list": MainLeftIcon.parts.listCom.parts.list,
        "MainRightIcon/listCom/list": MainRightIcon.parts.listCom.parts.list,
      };
      for (const [path, { children }] of Object.entries(lists)) {
        const index = (children as Button[]).findIndex((icon) => icon.title === name);
        if (index >= 0) return `${path}/${index}`;
      }
      return "";
    }, title);
    await this.tap("MainView", await place.jsonValue());
  }

  /** Holds a finger down for some milliseconds, or until something has happened. */
  async hold(panel: ViewName, path: string, until: number | (() => Promise<void>)): Promise<void> {
    const { x, y } = await this.place(panel, path);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await (typeof until === "number" ? this.page.waitForTimeout(until) : until());
    await this.page.mouse.up();
  }

  async drag(panel: ViewName, path: string, dx: number, dy: number): Promise<void> {
    const { x, y } = await this.place(panel, path);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 8 });
    await this.page.mouse.up();
  }

  /** Drags a child onto another one in the same panel. */
  async dragTo(panel: ViewName, path: string, goal: string): Promise<void> {
    const [from, to] = [await this.place(panel, path), await this.place(panel, goal)];
    await this.drag(panel, path, to.x - from.x, to.y - from.y);
  }

  async type(panel: ViewName, path: string, text: string): Promise<void> {
    await this.tap(panel, path);
    await this.page.keyboard.type(text);
  }
}

interface KitNode extends Display {
  readonly children: readonly KitNode[];
  getChildByName(name: string): KitNode | null;
  rowAt?(index: number): KitNode | null;
}
