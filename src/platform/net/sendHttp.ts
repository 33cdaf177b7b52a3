import { guard } from "../events/Emitter";
import { fetchPatiently } from "../resources/patience";

interface Replies {
  text: string;
  bytes: ArrayBuffer;
}

const read: { [Kind in keyof Replies]: (answer: Response) => Promise<Replies[Kind]> } = {
  text: (answer) => answer.text(),
  bytes: (answer) => answer.arrayBuffer(),
};

export interface HttpRequest<Owner, Kind extends keyof Replies = "text"> {
  url: string;
  method?: "GET" | "POST";
  headers?: Record<string, string>;
  /** Values that are sent percent-encoded, in this order: behind the address of a GET, else as the body. */
  form?: Record<string, string | number>;
  /** What the reply is read as. */
  as?: Kind;
  /** Gives up a connection that is silent for too long; else the answer may take any time. */
  hangsUp?: boolean;
  complete?(this: Owner, reply: Replies[Kind]): void;
  error?(this: Owner, reason: string): void;
  owner?: Owner;
}

/** Sends one request and reports one outcome: the reply, or an error for a failed network and an error status alike. */
export async function sendHttp<Owner, Kind extends keyof Replies = "text">(
  request: HttpRequest<Owner, Kind>,
): Promise<void> {
  const { url, method = "POST", headers, form = {}, as = "text" as Kind, complete, error, owner } = request;
  const fields = new URLSearchParams(Object.entries(form).map(([name, value]) => [name, String(value)]));
  const ask = request.hangsUp ? fetchPatiently : fetch;
  let reply: Replies[Kind];
  try {
    const answer = await (method === "GET"
      ? ask(fields.size ? `${url}${url.includes("?") ? "&" : "?"}${fields}` : url, { headers })
      : ask(url, { method, headers, body: fields }));
    if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`);
    reply = await read[as](answer);
  } catch (reason) {
    if (error) guard(error, owner, String(reason));
    return;
  }
  if (complete) guard(complete, owner, reply);
}
