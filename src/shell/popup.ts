const SHOWN_MS = 3000;
let timer = 0;

/** Shows a text in the page's message box for a while. */
export function popup(message: string): void {
  const box = document.getElementById("popup");
  if (!box) return;
  box.textContent = message;
  box.hidden = false;
  clearTimeout(timer);
  timer = window.setTimeout(() => {
    box.hidden = true;
  }, SHOWN_MS);
}
