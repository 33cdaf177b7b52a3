import { fetchPatiently } from "../platform/resources/patience";

/** The settings of an installation, from a file that no release brings. All of them are optional. */
export interface Settings {
  /** The operator's accounts and payments. */
  operatorService?: string;
  stepLog?: string;
  /** The game servers, for players without an operator. A server without a host is where the page comes from. */
  servers?: readonly GameServer[];
}

export interface GameServer {
  name?: string;
  host?: string;
  port: number;
}

const FILE = "settings.json";

/** Tells whoever installs the game which entry is wrong: the page shows it. */
export class SettingsError extends Error {
  constructor(mistake: string) {
    super(`${FILE}：${mistake}`);
  }
}

type Check = readonly [isSound: (value: unknown) => boolean, expected: string];
const text: Check = [(value) => typeof value === "string", "須為文字"];
const host: Check = [
  (value) => typeof value === "string" && /^([\w.-]*|\[[\da-f:.]+\])$/i.test(value),
  "須為主機名稱（埠號寫在 port）",
];
const port: Check = [
  (value) => Number.isInteger(value) && Number(value) > 0 && Number(value) < 65536,
  "須為 1 到 65535 的整數",
];
const address: Check = [
  (value) => typeof value === "string" && /^(https?:\/\/[^/\s]|\/)\S*$/.test(value),
  "須為 http:// 或 https:// 開頭的網址",
];
/** A page that came by https may only ask https addresses. */
const secureAddress: Check = [
  (value) => address[0](value) && !/^http:/.test(String(value)),
  "須為 https:// 開頭的網址，因為本頁以 https 開啟",
];
const list: Check = [Array.isArray, "須為列表"];

const entries = (url: Check): Record<keyof Settings, Check> => ({
  operatorService: url,
  stepLog: url,
  servers: list,
});
const serverEntries: Record<keyof GameServer, Check> = { name: text, host, port };

function check(value: unknown, checks: Readonly<Record<string, Check>>, place = ""): void {
  if (typeof value !== "object" || !value || Array.isArray(value))
    throw new SettingsError(`${place.slice(0, -1) || "內容"}須為 {…}`);
  for (const [name, entry] of Object.entries(value)) {
    const [isSound, expected] = checks[name] ?? [() => false, "不是已知的項目"];
    if (!isSound(entry)) throw new SettingsError(`「${place}${name}」${expected}`);
  }
}

export function parseSettings(source: string, pageProtocol = location.protocol): Settings {
  let settings: Settings;
  try {
    settings = JSON.parse(source);
  } catch (error) {
    throw new SettingsError((error as Error).message);
  }
  check(settings, entries(pageProtocol === "https:" ? secureAddress : address));
  settings.servers?.forEach((server, i) => {
    check(server, serverEntries, `servers[${i}].`);
    // The port is the one entry that can't be guessed.
    check({ port: server.port }, serverEntries, `servers[${i}].`);
  });
  return settings;
}

/** The file is optional. Some web servers answer with a page where a file is missing. */
export async function readSettings(): Promise<Settings> {
  const answer = await fetchPatiently(`./${FILE}?v=${Math.random()}`);
  const source = await answer.text();
  if (answer.status === 404 || (answer.status < 500 && /^\s*</.test(source))) return {};
  if (!answer.ok) throw new Error(`${FILE}: status ${answer.status}`);
  return parseSettings(source);
}
