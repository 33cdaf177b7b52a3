/** A group of servers: one tab of the server list. */
export class LoginAreaTypeVO {
  /** The client's own groups have no number at the account service. */
  static readonly OWN = -1;

  constructor(
    readonly name: string,
    readonly type = LoginAreaTypeVO.OWN,
  ) {}
}
