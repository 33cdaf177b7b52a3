import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findBrowser } from "./tools/browser.ts";

const browser = await findBrowser();

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: "client",
          include: ["src/**/*.test.ts"],
          globalSetup: "tools/freshBuild.ts",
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
          globalSetup: "tools/freshBuild.ts",
          environment: "node",
          // A busy machine takes its time; what never happens fails all the same.
          expect: { poll: { timeout: 20_000 } },
          testTimeout: 60_000,
          hookTimeout: 60_000,
          sequence: { groupOrder: 1 },
          maxWorkers: 4,
        },
      },
    ],
  },
});
