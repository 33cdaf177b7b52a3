/** Texts that outlive the page. Where the browser blocks its storage, nothing is kept and reading gives null. */
export const storage = {
  get: (key: string): string | null => attempt(() => localStorage.getItem(key)),
  set: (key: string, text: string): void => void attempt(() => localStorage.setItem(key, text)),
  remove: (key: string): void => void attempt(() => localStorage.removeItem(key)),
};

function attempt<T>(act: () => T): T | null {
  try {
    return act();
  } catch (error) {
    console.warn("the browser's storage is out of reach:", error);
    return null;
  }
}
