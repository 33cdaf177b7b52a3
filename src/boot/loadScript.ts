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
