import { Urgency } from "./LoadQueue";
import { fetchPatiently } from "./patience";

/** The server has no such file, or doesn't give it: asking again is no use. */
export class NoFileError extends Error {}

/** What the page knows of files: addresses that change with their contents, and answers that it asked for ahead. */
interface Page {
  addressOf?(url: string): string;
  earlyFiles?: Map<string, Promise<Response>>;
}
const page = globalThis as Page;

/** The answer to a request that the page has sent before the client was there. */
function takeEarly(url: string): Promise<Response> | undefined {
  const answer = page.earlyFiles?.get(url);
  page.earlyFiles?.delete(url);
  return answer;
}

/** Fails on any answer but the file. */
export async function fetchFile(url: string, urgency: number = Urgency.asked): Promise<Response> {
  const priority = urgency >= Urgency.asked ? "high" : urgency < Urgency.seen ? "low" : "auto";
  const address = page.addressOf?.(url) ?? url;
  const answer = await (takeEarly(url) ?? fetchPatiently(address, { priority }));
  if (answer.ok) return answer;
  const isFinal = answer.status < 500 && answer.status !== 408 && answer.status !== 429;
  throw new (isFinal ? NoFileError : Error)(`${url}: expected the file, got status ${answer.status}`);
}
