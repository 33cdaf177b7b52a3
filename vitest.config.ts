import { availableParallelism } from "node:os";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import { findBrowser } from "./tools/browser.ts";

// Tests tell times as players do, wherever they run. By UTC, days that are counted wrongly would be right.
process.env.TZ = "Asia/Taipei";

const browser = await findBrowser();

/** The longest journeys are small, and would begin when nearly all others are over. */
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
        // Where tests ran before it came, it would be found late, which fails the test that needs it.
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
        // Each plays the whole client in a browser of its own, which keeps a core busy and leaves it idle by turns.
        test: {
          name: "journeys",
          include: ["journeys/**/*.test.ts"],
          setupFiles: "journeys/afterwards.ts",
          globalSetup: "tools/freshBuild.ts",
          environment: "node",
          // A busy machine takes its time, and the first ones also wait until all is drawn that they are the first to show.
          expect: { poll: { timeout: 40_000 } },
          testTimeout: 180_000,
          hookTimeout: 180_000,
          sequence: { groupOrder: 1 },
          maxWorkers: Math.min(5, availableParallelism()),
          // Each file starts a server of its own, whose modules needn't be read anew for it.
          isolate: false,
        },
      },
    ],
  },
});
