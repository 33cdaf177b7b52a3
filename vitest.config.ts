import { availableParallelism } from "node:os";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import { findBrowser } from "./tools/browser.ts";

// Tests use the time zone of the players, wherever they run: by UTC, days that are counted wrongly would look right.
process.env.TZ = "Asia/Taipei";

const browser = await findBrowser();

/** The longest journeys have small files, and would therefore begin when nearly all others are over. */
const isLongest = ({ moduleId }: TestSpecification) => /\/(beginning|link|rising)\.test\.ts$/.test(moduleId);

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    return [...sorted.filter(isLongest), ...sorted.filter((file) => !isLongest(file))];
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        // Otherwise this dependency may be found only while tests run, which fails the test that needs it.
        optimizeDeps: { include: ["pixi.js/unsafe-eval"] },
        test: {
          name: "client",
          include: ["src/**/*.test.ts"],
          globalSetup: "tools/freshBuild.ts",
          expect: { poll: { timeout: 20_000 } },
          testTimeout: 30_000,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: browser }),
            instances: [{ browser: "chromium", viewport: { width: 750, height: 1334 } }],
          },
        },
      },
      {
        test: {
          name: "workshop",
          include: ["{tools,standin,content}/**/*.test.ts"],
          isolate: false,
          environment: "node",
          testTimeout: 30_000,
          hookTimeout: 30_000,
        },
      },
      {
        // Each journey plays the client in a browser of its own, which keeps a core busy and leaves it idle by turns.
        test: {
          name: "journeys",
          include: ["journeys/**/*.test.ts"],
          setupFiles: "journeys/afterwards.ts",
          globalSetup: "tools/freshBuild.ts",
          environment: "node",
          // A busy machine is slow, and the first tests also wait for pictures that are drawn when first asked for.
          expect: { poll: { timeout: 40_000 } },
          testTimeout: 180_000,
          hookTimeout: 180_000,
          sequence: { groupOrder: 1 },
          maxWorkers: Math.min(5, availableParallelism()),
          // Each file starts a server of its own, but they can share its modules.
          isolate: false,
        },
      },
    ],
  },
});
