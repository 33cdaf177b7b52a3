// npm start: builds the client, starts it with everything around it, and builds again what changes.
import { watch } from "node:fs";
import { startStandins } from "../standin/main";
import { build, steps } from "./build";
import { serve } from "./serve";

const watched: Record<string, (keyof typeof steps)[]> = {
  src: ["script"],
  "src/net/messages": ["messages", "script"],
  "content/screens": ["screens"],
  "content/art": ["screens"],
  "content/tables": ["tables", "map"],
  "content/map": ["map"],
};

await build();
const standins = await startStandins();
const { url } = await serve(standins, Number(process.env.PORT ?? 8080));
console.log(`The client runs at ${url}`);

const due = new Set<keyof typeof steps>();
let timer: NodeJS.Timeout | undefined;

for (const [folder, then] of Object.entries(watched)) {
  watch(folder, { recursive: true }, () => {
    for (const step of then) due.add(step);
    clearTimeout(timer);
    timer = setTimeout(rebuild, 200);
  });
}

async function rebuild(): Promise<void> {
  const wanted = [...due];
  due.clear();
  for (const step of wanted) {
    const start = performance.now();
    try {
      await steps[step]();
      console.log(`${step} built in ${Math.round(performance.now() - start)} ms`);
    } catch (error) {
      console.error(error instanceof Error ? error.message : error);
    }
  }
}
