type Platform = "2" | "3";

/** Asks the native shell for something; the answer comes to `reply`, or is returned without one. */
export function callShell(
  method: string,
  reply?: (answer: string) => void,
  platform: Platform = "3",
): string | undefined {
  const request = JSON.stringify({ method, platform, content: null });
  return globalThis.scriptBridge?.call("webCallNativeSyn", request, reply);
}
