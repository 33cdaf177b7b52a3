// Everything outside the client that it talks to, in small: node tools/run.mjs standin/main.ts
import { AccountService } from "./account/AccountService";
import { StepLog } from "./account/StepLog";
import { GameServer, type GameServerOptions } from "./game/GameServer";

export interface StandinOptions extends Omit<GameServerOptions, "port"> {
  /** Free ports where none is given. */
  ports?: { game?: number; account?: number; log?: number };
}

export interface Standins {
  readonly game: GameServer;
  readonly account: AccountService;
  readonly log: StepLog;
  stop(): Promise<void>;
}

export async function startStandins({ ports = {}, ...options }: StandinOptions = {}): Promise<Standins> {
  const game = await GameServer.start({ ...options, port: ports.game });
  const account = await AccountService.start(game, ports.account);
  const log = await StepLog.start(ports.log);
  return {
    game,
    account,
    log,
    async stop() {
      await Promise.all([game.leave(), account.stop(), log.stop()]);
    },
  };
}

if (/standin[\\/]main\.ts$/.test(process.argv[1] ?? "")) {
  const { game, account, log } = await startStandins({
    ports: { game: 7001, account: 7002, log: 7003 },
    watch: ({ from, name }) => console.log(from === "client" ? `→ ${name}` : `  ← ${name}`),
  });
  const { host, port } = game.address;
  console.log(`game server  ws://${host}:${port}  steered by http://${host}:${port}/control`);
  console.log(`accounts     ${account.url}`);
  console.log(`step log     ${log.url}`);
}
