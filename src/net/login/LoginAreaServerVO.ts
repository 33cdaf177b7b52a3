/** A server as the account service lists it. */
export interface AreaRecord {
  name: string;
  tag: string;
  state: number;
  bak: string;
}

/** One game server of the operator's list. Its address is known once the account service has confirmed it. */
export class LoginAreaServerVO {
  readonly tag: string;
  readonly state: number;
  readonly bak: string;
  name: string;
  ip: string;
  port: string;
  accountId: string;
  platformAccountId: string;
  token: string;

  constructor({ name = "", tag = "", state = 0, bak = "" }: Partial<AreaRecord> = {}) {
    this.name = name;
    this.tag = String(tag);
    this.state = Number(state);
    this.bak = bak;
    this.forgetPlace();
  }

  /** Forgets the address, so that the server has to be confirmed again. */
  forgetPlace(): void {
    this.ip = this.port = this.accountId = this.platformAccountId = this.token = "";
  }

  get isConfirmed(): boolean {
    return !!(this.ip && this.port && this.accountId);
  }
}
