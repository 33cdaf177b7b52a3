/** The number of the lamp's picture by the server's state. */
const lamps = [1, 1, 2, 2, 4];

export class LoginUtils {
  /** The lamp beside a server; empty for a state that has none. */
  static getStatusUrl(state = -1): string {
    return lamps[state] ? `ui://Login/serverState${lamps[state]}` : "";
  }
}
