import { type Browser, chromium, type Page } from "playwright";
import { PanelResCfg } from "../src/core/registry/PanelResCfg";
import type { BaseView } from "../src/core/view/BaseView";
import type { Listening } from "../standin/formServer";
import { TestClient } from "../standin/game/TestClient";
import { type StandinOptions, type Standins, startStandins } from "../standin/main";
import { findBrowser } from "../tools/browser";
import { serve } from "../tools/serve";

export interface ClientOptions extends StandinOptions {
  width?: number;
  height?: number;
  /** Drawn pixels per pixel of the page: tests need few, pictures all. */
  sharpness?: number;
}

/** How long the client may take for anything that a test waits for. */
const PATIENCE_MS = 20_000;

/**
 * The running client in a browser, with everything around it, played like a player does:
 *
 *     const client = await Client.start();
 *     await client.tap("LoginMainView", "btn_enter");
 *     await client.shows("MainView");
 */
export class Client {
  /** Everything the page reported as an error. */
  readonly errors: string[] = [];

  private constructor(
    readonly standins: Standins,
    readonly page: Page,
    private readonly browser: Browser,
    private readonly site: Listening,
  ) {
    page.on("console", (message) => {
      if (message.type() === "error") this.errors.push(message.text());
    });
    page.on("pageerror", (error) => this.errors.push(String(error.stack)));
  }

  static async start(options: ClientOptions = {}): Promise<Client> {
    const { width = 750, height = 1334, sharpness = 0.25, ...world } = options;
    const standins = await startStandins(world);
    const site = await serve(standins);
    const browser = await chromium.launch(await findBrowser());
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: sharpness });
    page.setDefaultTimeout(PATIENCE_MS);
    const client = new Client(standins, page, browser, site);
    await page.goto(site.url);
    return client;
  }

  async stop(): Promise<void> {
    await this.browser.close();
    await this.site.stop();
    await this.standins.stop();
  }

  /** Logs in with a new role, past the login screens, and waits for the main view. */
  async enter(account = "沈墨白"): Promise<void> {
    const { game } = this.standins;
    if (!game.roles.has(account)) (await TestClient.enter(game, account)).socket.close();
    await this.shows("LoginMainView");
    await this.page.evaluate(
      ([accountId, { host, port }]) => {
        App.accountId = accountId;
        App.NetManager.init(host, port);
      },
      [account, game.address] as const,
    );
    await this.shows("MainView");
  }

  /** The names of all panels that are written. */
  panels(): Promise<string[]> {
    return this.page.evaluate(
      (names) => names.filter((name) => findClass(name)?.prototype.hideImmediately),
      [...PanelResCfg.keys()],
    );
  }

  /** Waits until a panel shows. */
  async shows(panel: string): Promise<void> {
    await this.page.waitForFunction((name) => globalThis.App?.ViewMgr?.isShowAndVisible(name), panel);
  }

  /** Waits until a panel is gone, its closing animation included. */
  async gone(panel: string): Promise<void> {
    await this.page.waitForFunction((name) => !App.ViewMgr.isShow(name), panel);
  }

  /** Opens a panel by its name, with a sample where it needs parameters; tells whether it shows. */
  async open(panel: string, params: unknown[] = []): Promise<boolean> {
    await this.page.evaluate(
      ([name, list]) => {
        const View = findClass<typeof BaseView>(name);
        App.ViewMgr.openPanel(name as never, list.length ? list : (View?.sample?.() ?? null), true);
      },
      [panel, params] as const,
    );
    return this.shows(panel).then(
      () => true,
      () => false,
    );
  }

  async close(panel: string): Promise<void> {
    await this.page.evaluate((name) => App.ViewMgr.closePanel(name as never), panel);
  }

  async picture(file: string): Promise<void> {
    // Late pictures and opening animations.
    await this.page.waitForTimeout(800);
    await this.page.screenshot({ path: file });
  }

  /**
   * The middle of a child on the page, once it rests; `path` leads to it by names and rows: "frame/btn_back",
   * "list_mails/0".
   */
  private async place(panel: string, path: string): Promise<{ x: number; y: number }> {
    let before = await this.find(panel, path);
    for (;;) {
      await this.frames(3);
      const now = await this.find(panel, path);
      if (now.x === before.x && now.y === before.y) return now;
      before = now;
    }
  }

  /** Lets the client draw, however slow the machine is. */
  private async frames(count: number): Promise<void> {
    await this.page.evaluate(async (left) => {
      for (; left > 0; left--) await new Promise(requestAnimationFrame);
    }, count);
  }

  private async find(panel: string, path: string): Promise<{ x: number; y: number }> {
    const found = await this.page.waitForFunction(
      ([name, childPath]) => {
        const view = App.ViewMgr.getView(name) as { contentPane?: KitNode } | null;
        let at: KitNode | null | undefined = view?.contentPane ?? (view as KitNode | null);
        for (const part of childPath.split("/")) {
          at = at?.getChildByName(part) ?? at?.rowAt?.(Number(part));
        }
        if (!at?.isSeen) return null;
        const { x, y, width, height } = at.rectToStage();
        const canvas = document.querySelector("canvas") as HTMLCanvasElement;
        const box = canvas.getBoundingClientRect();
        const scale = box.width / App.stage.width;
        return { x: box.left + (x + width / 2) * scale, y: box.top + (y + height / 2) * scale };
      },
      [panel, path] as const,
    );
    return (await found.jsonValue()) as { x: number; y: number };
  }

  async tap(panel: string, path: string): Promise<void> {
    const { x, y } = await this.place(panel, path);
    await this.page.mouse.click(x, y);
  }

  async hold(panel: string, path: string, ms: number): Promise<void> {
    const { x, y } = await this.place(panel, path);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.waitForTimeout(ms);
    await this.page.mouse.up();
  }

  async drag(panel: string, path: string, dx: number, dy: number): Promise<void> {
    const { x, y } = await this.place(panel, path);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 8 });
    await this.page.mouse.up();
  }

  async type(panel: string, path: string, text: string): Promise<void> {
    await this.tap(panel, path);
    await this.page.keyboard.type(text);
  }
}

interface KitNode {
  isSeen: boolean;
  getChildByName(name: string): KitNode | null;
  rowAt?(index: number): KitNode | null;
  rectToStage(): { x: number; y: number; width: number; height: number };
}
