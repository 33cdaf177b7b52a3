import { fromBase64 } from "../../src/platform/bytes/base64";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { type Form, formServer, type Listening, listen, type RawReply } from "../formServer";
import type { GameServer } from "../game/GameServer";

interface Area {
  name: string;
  tag: string;
  state: number;
  bak: string;
}

interface Account {
  token: string;
  /** Tags of the servers played on, the last one first. */
  played: string[];
}

export interface Order {
  id: string;
  form: Form;
}

const groups = [
  { name: "江南一區", type: 1 },
  { name: "江南二區", type: 2 },
];
const areas: Record<number, Area[]> = {
  1: [
    { name: "煙雨樓", tag: "1", state: 0, bak: "" },
    { name: "百草堂", tag: "2", state: 2, bak: "" },
    { name: "聚寶閣", tag: "3", state: 4, bak: "" },
  ],
  2: [{ name: "望江亭", tag: "11", state: 1, bak: "" }],
};
const allAreas = Object.values(areas).flat();

class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Stands in for the operator's account and payment service. */
export class AccountService {
  static async start(game: GameServer, port = 0): Promise<AccountService> {
    const service = new AccountService(game);
    service.listening = await listen(
      formServer((path, form) => service.answer(path, form)),
      port,
    );
    return service;
  }

  readonly orders: Order[] = [];
  /** What a path answers in place of its reply: an error status, a text that isn't JSON, or a refusal. */
  readonly failures = new Map<string, RawReply | { code: number; msg: string }>();
  private readonly accounts = new Map<string, Account>();
  private listening: Listening;

  private readonly paths: Record<string, (form: Form) => unknown> = {
    "/mg/Login": ({ userId, sign }) => {
      if (!userId || !sign) throw new Refusal(1001, "登入驗證失敗");
      // A login on another phone gets the same token, since the first phone still pays with it.
      const account = this.accounts.get(userId) ?? { token: crypto.randomUUID(), played: [] };
      this.accounts.set(userId, account);
      return account.token;
    },
    "/mg/PlayLastArea": (form) =>
      allAreas.find(({ tag }) => tag === this.accountOf(form).played[0]) ?? allAreas[0],
    "/mg/RecommendArea": (form) => this.accountOf(form) && allAreas[0],
    "/mg/PlayAreaList": (form) => {
      const { played } = this.accountOf(form);
      return allAreas.filter(({ tag }) => played.includes(tag));
    },
    "/mg/AreaTypeList": (form) => this.accountOf(form) && groups,
    "/mg/AreaList": (form) => this.accountOf(form) && (areas[Number(form.type)] ?? []),
    "/mg/notice": () => "",
    "/mg/LoginServer": (form) => {
      const { user = "", tag = "" } = form;
      const { played } = this.accountOf(form);
      const area = allAreas.find((one) => one.tag === tag);
      if (!area) throw new Refusal(1003, "伺服器不存在");
      played.unshift(tag);
      const accountId = `${user}@${tag}`;
      return {
        tag,
        accountId,
        user,
        ip: this.game.address.host,
        port: String(this.game.address.port),
        // A login in a second tab gets the same token, so that of the first tab stays valid.
        token: getOrMake(this.game.tokens, accountId, () => crypto.randomUUID()),
        tagName: area.name,
      };
    },
    "/recharge/GetOrderId": (form) => {
      this.accountOf(form);
      const id = crypto.randomUUID();
      this.orders.push({ id, form });
      return id;
    },
    "/recharge/Pay": ({ orderId }) => {
      const order = this.orders.find(({ id }) => id === orderId);
      const { isRefused, delayMs, confirmations } = this.game.payments;
      if (!order || isRefused) throw new Refusal(1004, "付款失敗");
      for (let i = 1; i <= confirmations; i++) this.game.after(i * delayMs, () => this.confirm(order));
      return "";
    },
    "/mg/ErrorInfo": () => "",
  };

  private constructor(private readonly game: GameServer) {}

  get url(): string {
    return this.listening.url;
  }

  stop(): Promise<void> {
    return this.listening.stop();
  }

  private confirm({ id, form }: Order): void {
    const [goodsId, extra = ""] = new TextDecoder().decode(fromBase64(form.extension ?? "")).split(",");
    this.game.confirm({ orderId: id, roleId: form.roleid ?? "", goodsId: Number(goodsId), extra });
  }

  private answer(path: string, form: Form): unknown {
    const reply = this.paths[path];
    if (!reply) return undefined;
    const failure = this.failures.get(path);
    if (failure) return failure;
    try {
      return { code: 0, msg: "", data: reply(form) };
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, msg: error.message };
      throw error;
    }
  }

  private accountOf({ user = "", token }: Form): Account {
    const account = this.accounts.get(user);
    if (!account || account.token !== token) throw new Refusal(1002, "登入已失效，請重新登入");
    return account;
  }
}
