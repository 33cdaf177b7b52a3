import { type MsgName, NetMsg } from "../../src/net/NetMsg";
import { type Form, RawReply } from "../formServer";
import type { GameServer } from "./GameServer";

const number = (text: string | undefined, otherwise: number) => Number(text) || otherwise;

const controls: Record<string, { help: string; run(server: GameServer, form: Form): void }> = {
  push: {
    help: 'name=SCTip&message={"resultCode":10018}: sends a message to everyone, or to role=100001',
    run(server, { name = "", message = "{}", role }) {
      if (!(name in NetMsg)) throw new Error(`no message ${name}`);
      const fields = JSON.parse(message);
      if (!role) server.push(name as MsgName, fields);
      else server.role(role)?.send(name as MsgName, fields);
    },
  },
  change: {
    help: "role=100001&silver=500&gold=-10: adds to what a player has",
    run(server, { role = "", ...gains }) {
      server
        .role(role)
        ?.change(Object.fromEntries(Object.entries(gains).map(([key, gain]) => [key, Number(gain)])));
    },
  },
  ban: {
    help: "account=ann&seconds=60: refuses the account's next logins",
    run(server, { account = "", seconds }) {
      server.bans.set(account, server.now() + number(seconds, 60) * 1000);
    },
  },
  drop: {
    help: "ends every line without a word",
    run: (server) => server.dropAll(),
  },
  away: {
    help: "seconds=30: nothing answers for so long",
    run(server, { seconds }) {
      setTimeout(() => server.comeBack(), number(seconds, 30) * 1000);
      void server.leave();
    },
  },
  silence: {
    help: "seconds=30: lines stay open, but nothing arrives for so long",
    run({ weather }, { seconds }) {
      weather.isSilent = true;
      setTimeout(() => Object.assign(weather, { isSilent: false }), number(seconds, 30) * 1000);
    },
  },
  weather: {
    help: "delayMs=500&pieceSize=3: messages arrive late and in pieces; without numbers, all is well again",
    run(server, { delayMs, pieceSize }) {
      server.weather.delayMs = number(delayMs, 0);
      server.weather.pieceSize = number(pieceSize, Number.POSITIVE_INFINITY);
    },
  },
  payments: {
    help: "isRefused=1&delayMs=5000&confirmations=2: how the operator's payments end; without numbers, all is well",
    run({ payments }, { isRefused, delayMs, confirmations }) {
      payments.isRefused = !!number(isRefused, 0);
      payments.delayMs = number(delayMs, 0);
      payments.confirmations = number(confirmations, 1);
    },
  },
};

/** Steers a running server from a browser or with curl, as in `/control/drop`. */
export function control(server: GameServer, path: string, form: Form): unknown {
  const [, root, name] = path.split("/");
  if (root !== "control") return undefined;
  if (!name)
    return new RawReply(
      200,
      Object.entries(controls)
        .map(([key, { help }]) => `/control/${key}  ${help}\n`)
        .join(""),
    );
  const wanted = controls[name];
  if (!wanted) return undefined;
  wanted.run(server, form);
  return { done: name };
}
