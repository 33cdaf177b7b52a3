import { formServer, type Listening, listen } from "../formServer";

/** Stands in for the service that hears of a player's first steps. */
export class StepLog {
  static async start(port = 0): Promise<StepLog> {
    const log = new StepLog();
    log.listening = await listen(
      formServer((path, { deviceId = "", step }) => {
        if (path !== "/log/CSLogStep") return undefined;
        log.steps.push({ deviceId, step: Number(step) });
        return {};
      }),
      port,
    );
    return log;
  }

  readonly steps: { deviceId: string; step: number }[] = [];
  private listening: Listening;

  get url(): string {
    return this.listening.url;
  }

  stop(): Promise<void> {
    return this.listening.stop();
  }
}
