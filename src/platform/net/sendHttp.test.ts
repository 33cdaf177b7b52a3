import { afterEach, expect, it, vi } from "vitest";
import { sendHttp } from "./sendHttp";

afterEach(() => vi.restoreAllMocks());

/** Answers every request and keeps what was sent. */
function answerWith(reply: () => Response): Request[] {
  const sent: Request[] = [];
  vi.spyOn(globalThis, "fetch").mockImplementation(async (url, init) => {
    sent.push(new Request(url as string, init));
    return reply();
  });
  return sent;
}

const outcome = () => {
  const heard: unknown[] = [];
  return {
    heard,
    complete: (reply: unknown) => heard.push(["complete", reply]),
    error: (reason: string) => heard.push(["error", reason]),
  };
};

it("sends form fields in their order, encoded", async () => {
  const sent = answerWith(() => new Response("ok"));
  const { heard, ...callbacks } = outcome();
  const form = { name: "沈&b=1+2%", count: 3 };
  await sendHttp({ url: "http://host/a", form, ...callbacks });
  await sendHttp({ url: "http://host/a", method: "GET", form, ...callbacks });
  const encoded = "name=%E6%B2%88%26b%3D1%2B2%25&count=3";
  const [posted, got] = sent;
  expect([posted?.method, await posted?.text()]).toEqual(["POST", encoded]);
  expect(posted?.headers.get("Content-Type")).toBe("application/x-www-form-urlencoded;charset=UTF-8");
  expect([got?.method, got?.url]).toEqual(["GET", `http://host/a?${encoded}`]);
  expect(heard).toEqual([
    ["complete", "ok"],
    ["complete", "ok"],
  ]);
});

it.each([
  ["http://host/a?b=1", { c: 2 }, "http://host/a?b=1&c=2"],
  ["http://host/a?b=1", undefined, "http://host/a?b=1"],
  ["http://host/a", undefined, "http://host/a"],
])("adds to the address %s the fields %j", async (url, form, asked) => {
  const sent = answerWith(() => new Response("ok"));
  await sendHttp({ url, method: "GET", form });
  expect(sent[0]?.url).toBe(asked);
});

it("gives a binary reply as bytes", async () => {
  answerWith(() => new Response(new Uint8Array([1, 255])));
  const { heard, ...callbacks } = outcome();
  await sendHttp({ url: "http://host/a", as: "bytes", ...callbacks });
  expect(heard).toEqual([["complete", new Uint8Array([1, 255]).buffer]]);
});

it.each([
  ["an error status", () => new Response("", { status: 503 })],
  [
    "a network that fails",
    () => {
      throw new TypeError("no network");
    },
  ],
])("reports %s once, as an error", async (_, reply) => {
  answerWith(reply);
  const { heard, ...callbacks } = outcome();
  await sendHttp({ url: "http://host/a", ...callbacks });
  expect(heard).toEqual([["error", expect.any(String)]]);
});
