import { Emitter } from "../events/Emitter";

declare module "../events/Emitter" {
  interface EventMap {
    socketOpen: undefined;
    /** Bytes of the stream, which may be cut anywhere. */
    socketData: Uint8Array<ArrayBuffer>;
    socketClose: undefined;
    socketError: undefined;
  }
}

/**
 * A binary WebSocket to a host and port. A connection that breaks reports an error and then a close; once the client
 * has closed the socket or connected it anew, nothing of the old connection arrives any more.
 */
export class Socket extends Emitter {
  /** Makes an address of host and port; tests have another one. Without a host it's that of the page. */
  static addressOf = (host: string, port: number): string =>
    `${location.protocol === "https:" ? "wss" : "ws"}://${host || location.hostname}:${port}/`;

  private line: WebSocket | undefined;
  /** Counts the connections, to know the events of the current one. */
  private turn = 0;

  get connected(): boolean {
    return this.line?.readyState === WebSocket.OPEN;
  }

  connect(host: string, port: number): void {
    this.close();
    const { turn } = this;
    const ifCurrent = (report: () => void) => () => {
      if (this.turn === turn) report();
    };
    const fail = ifCurrent(() => this.emit("socketError"));
    try {
      this.line = new WebSocket(Socket.addressOf(host, port));
    } catch {
      // An invalid address fails as a silent host does: later, by event.
      setTimeout(fail);
      return;
    }
    this.line.binaryType = "arraybuffer";
    this.line.onopen = ifCurrent(() => this.emit("socketOpen"));
    this.line.onerror = fail;
    this.line.onclose = ifCurrent(() => this.emit("socketClose"));
    this.line.onmessage = ({ data }) => {
      if (this.turn === turn && data instanceof ArrayBuffer) this.emit("socketData", new Uint8Array(data));
    };
  }

  send(bytes: Uint8Array<ArrayBuffer>): void {
    if (this.connected) this.line?.send(bytes);
  }

  close(): void {
    this.turn++;
    this.line?.close();
    this.line = undefined;
  }
}
