import { sendHttp } from "../../platform/net/sendHttp";

export interface JsonRequest<Owner, Reply, Passed> {
  method?: "GET" | "POST";
  complete?(this: Owner, reply: Reply, passed: Passed): void;
  error?(this: Owner, reason: string, passed: Passed): void;
  owner?: Owner;
  /** Handed on to the callbacks. */
  passed?: Passed;
}

export class HttpMgr {
  /** Sends form fields and reads the reply as JSON. A reply that isn't JSON calls nobody and is reported. */
  static httpReq<Owner = unknown, Reply = unknown, Passed = undefined>(
    url: string,
    form: Record<string, string | number>,
    { method = "POST", complete, error, owner, passed }: JsonRequest<Owner, Reply, Passed> = {},
  ): void {
    void sendHttp({
      url,
      method,
      headers: { "Content-Type": "application/x-www-form-urlencoded;charset=UTF-8" },
      form,
      complete: (text) => complete?.call(owner as Owner, JSON.parse(text), passed as Passed),
      error: (reason) => error?.call(owner as Owner, reason, passed as Passed),
    });
  }
}
