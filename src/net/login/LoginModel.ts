import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { resources } from "../../platform/resources/Resources";

/** A server that developers log into. Its id is its place in the list. */
export interface DeveloperServer {
  id: string;
  name: string;
  host: string;
  port: string;
}

type Row = readonly [id: string, name: string, host: string, port: string];

/** For installations without a list of their own: servers on the same machine as the page. */
const builtIn = ["一", "二", "三", "四", "五", "六"].map(
  (number, i): Row => [String(i), `本機${number}`, "", String(7001 + i)],
);

export class LoginModel extends BaseModel {
  serverList: readonly DeveloperServer[];
  /** The server that the player has chosen. */
  currServerData: DeveloperServer | null = null;

  constructor() {
    super();
    // Keys that are numbers come in ascending order.
    const given = resources.get<"json">("serverList") as Record<string, Row> | null;
    const told = App.servers.map(
      ({ name, host = "", port }, i): Row => [String(i), name ?? `伺服器${i + 1}`, host, String(port)],
    );
    const rows = told.length ? told : given ? Object.values(given) : builtIn;
    this.serverList = rows.map(([id, name, host, port]) => ({ id, name, host, port }));
  }
}
