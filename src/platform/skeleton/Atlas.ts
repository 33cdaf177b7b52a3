import { Rectangle, Texture } from "pixi.js";

/**
 * Pictures that lie together on pages. Its text names a page, then each picture on it with its place:
 *
 *     hero_2001.png
 *     body 0 0 448 959
 */
export class Atlas {
  private readonly pictures = new Map<string, Texture>();

  constructor(text: string, pages: Readonly<Record<string, Texture>>) {
    let page: Texture | undefined;
    for (const line of text.split("\n")) {
      const [name = "", x, y, width, height] = line.trim().split(" ");
      if (height === undefined) {
        page = pages[name];
      } else if (page) {
        const frame = new Rectangle(Number(x), Number(y), Number(width), Number(height));
        this.pictures.set(name, new Texture({ source: page.source, frame }));
      }
    }
  }

  picture(name: string | undefined): Texture | null {
    return (name !== undefined && this.pictures.get(name)) || null;
  }

  /** Frees the pictures; the pages stay. */
  dispose(): void {
    for (const picture of this.pictures.values()) picture.destroy();
    this.pictures.clear();
  }
}
