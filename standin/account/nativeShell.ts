/** What the shell tells about the player it has logged in. */
export interface ShellPlayer {
  userId: string;
  /** How long the shell takes to name its operator. */
  delayMs?: number;
}

/**
 * Stands in for the native shell of the operator "kelu" on a page, before the client's scripts run. The function is
 * sent to the page as text, so everything it needs stands inside it, as methods: the build gives other functions a
 * helper from outside.
 *
 *     await page.addInitScript(nativeShell, { userId: "77" });
 */
export function nativeShell({ userId, delayMs = 0 }: ShellPlayer): void {
  const shell = {
    tell(name: string, text = "", after = 0): void {
      setTimeout(() => globalThis.onNativeShell?.(name, text), after);
    },
    reqAppParams(): void {
      this.tell("syncAppParams", "kelu,true", delayMs);
    },
    autoLogin(): void {
      this.reqLogin("VISITOR");
    },
    reqLogin(type: string): void {
      const player = [userId, Date.now(), "signature", type, "com.client", `device${userId}`];
      this.tell("reqLoginSuccessCall", player.join());
    },
    reqLogout(): void {
      this.tell("reqLogoutSuccessCall");
    },
    async doPay(order: string): Promise<void> {
      const orderId = order.split(",")[3] as string;
      const reply = await fetch(`${App.SDKUrl}/recharge/Pay`, {
        method: "POST",
        body: new URLSearchParams({ orderId }),
      });
      this.tell("reqPayCall", await reply.text());
    },
  };
  globalThis.nativeShell = {
    call(name, text) {
      if (name in shell) shell[name as "reqLogin"](text);
    },
  };
}
