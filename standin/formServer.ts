import { createServer, type IncomingMessage, type Server } from "node:http";
import type { AddressInfo } from "node:net";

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

export async function listen(server: Server, port = 0): Promise<Listening> {
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(port, "127.0.0.1", resolve);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    port: taken,
    url: `http://127.0.0.1:${taken}`,
    stop: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
