type PageFunction = (...args: unknown[]) => unknown;

/** Calls a global function of the page; where the page has none, nothing happens. */
export function callPage(name: string, ...args: unknown[]): void {
  const found = (globalThis as unknown as Record<string, unknown>)[name];
  if (typeof found === "function") (found as PageFunction)(...args);
}

export function reloadPage(): void {
  location.reload();
}

/** To be called from a touch handler: browsers refuse it elsewhere. Tells whether the text was copied. */
export function copyText(text: string): boolean {
  const area = document.createElement("textarea");
  area.value = text;
  area.readOnly = true; // keeps a phone's keyboard down
  area.style.cssText = "position:fixed;top:0;opacity:0;user-select:text;-webkit-user-select:text";
  document.body.append(area);
  area.select();
  area.setSelectionRange(0, text.length);
  try {
    return document.execCommand("copy");
  } catch {
    return false;
  } finally {
    area.remove();
  }
}
