import { createServer, type IncomingMessage, type Server } from "node:http";
import { type AddressInfo, isIPv4 } from "node:net";
import { networkInterfaces } from "node:os";

export type Form = Record<string, string>;

/** A reply other than what JSON makes of a value: an error status, or a text that isn't JSON. */
export class RawReply {
  constructor(
    readonly status: number,
    readonly text = "",
  ) {}
}

/** Answers a request by the fields of its address and its body; `undefined` means that there's no such path. */
type Answer = (path: string, form: Form) => unknown;

async function formOf(request: IncomingMessage, address: URL): Promise<Form> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const body = new URLSearchParams(Buffer.concat(chunks).toString());
  return Object.fromEntries([...address.searchParams, ...body]);
}

export function formServer(answer: Answer): Server {
  return createServer(async (request, response) => {
    const address = new URL(request.url ?? "/", "http://local");
    let reply: unknown;
    try {
      reply = answer(address.pathname, await formOf(request, address));
    } catch (error) {
      reply = new RawReply(500, String(error));
    }
    const raw = reply === undefined ? new RawReply(404) : reply;
    const { status, text } = raw instanceof RawReply ? raw : { status: 200, text: JSON.stringify(raw) };
    response.writeHead(status, {
      "Access-Control-Allow-Origin": "*",
      "Content-Type": "text/plain; charset=utf-8",
    });
    response.end(text);
  });
}

export interface Listening {
  readonly port: number;
  readonly url: string;
  stop(): Promise<void>;
}

const { HOST: wanted = "" } = process.env;
/** Some shells and tools keep the computer's name in HOST, so only an address counts. */
const HOST = isIPv4(wanted) ? wanted : "127.0.0.1";

/** The address at which players reach the servers. With HOST=0.0.0.0, other machines can connect, too. */
export const publicHost = HOST === "0.0.0.0" ? addressInNetwork() : HOST;

function addressInNetwork(): string {
  const all = Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? []);
  return all.find(({ family, internal }) => family === "IPv4" && !internal)?.address ?? "127.0.0.1";
}

export async function listen(server: Server, port = 0): Promise<Listening> {
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(port, HOST, resolve);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    port: taken,
    url: `http://${publicHost}:${taken}`,
    stop: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
