/** Tells whether the script came and ran. */
export function loadScript(path: string): Promise<boolean> {
  return new Promise((resolve) => {
    const script = document.createElement("script");
    const end = (isThere: boolean) => {
      script.remove();
      resolve(isThere);
    };
    script.src = path;
    script.fetchPriority = "high";
    script.onload = () => end(true);
    script.onerror = () => end(false);
    document.body.append(script);
  });
}

/** Fetches a script without running it. Resolves also if the script can't be had. */
export function fetchScript(path: string): Promise<void> {
  return new Promise((resolve) => {
    const link = document.createElement("link");
    const end = () => {
      link.remove();
      resolve();
    };
    Object.assign(link, { rel: "preload", as: "script", href: path, onload: end, onerror: end });
    document.head.append(link);
  });
}
