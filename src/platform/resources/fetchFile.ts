import { Urgency } from "./LoadQueue";
import { patience } from "./patience";

/** The server has no such file, or doesn't give it: asking again is no use. */
export class NoFileError extends Error {}

/** The answer to what the page has asked for before the client was there. */
function takeEarly(url: string): Promise<Response> | undefined {
  const { earlyFiles } = globalThis as { earlyFiles?: Map<string, Promise<Response>> };
  const answer = earlyFiles?.get(url);
  earlyFiles?.delete(url);
  return answer;
}

/** Fails on any answer but the file. */
export async function fetchFile(url: string, urgency: number = Urgency.asked): Promise<Response> {
  const priority = urgency >= Urgency.asked ? "high" : urgency <= Urgency.later ? "low" : "auto";
  const answer = await (takeEarly(url) ?? fetch(url, { signal: patience(url), priority }));
  if (answer.ok) return answer;
  const isFinal = answer.status < 500 && answer.status !== 408 && answer.status !== 429;
  throw new (isFinal ? NoFileError : Error)(`${url}: expected the file, got status ${answer.status}`);
}
