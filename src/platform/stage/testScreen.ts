import { stage } from "./Stage";

/** What was drawn last: the canvas itself is empty as soon as the page has shown it. */
let picture: OffscreenCanvasRenderingContext2D;

/** Opens the stage over the page. Its frames come by `stage.showFrame` only. */
export async function openTestScreen(): Promise<void> {
  const host = document.createElement("div");
  host.style.cssText = "position:fixed;inset:0";
  document.body.append(host);
  await stage.open(host);
  stage.pause();
  const { width, height } = stage.canvas as HTMLCanvasElement;
  picture = new OffscreenCanvas(width, height).getContext("2d") as OffscreenCanvasRenderingContext2D;
  picture.globalCompositeOperation = "copy";
  const draw = stage.draw.bind(stage);
  stage.draw = (node) => {
    draw(node);
    picture.drawImage(stage.canvas as HTMLCanvasElement, 0, 0);
  };
}

/** Red, green and blue of a warm grey are less far apart than this. */
const GREY_SPREAD = 50;

/** What the player sees at some points of the stage: "r", "g", "-" for nothing, or the shade of a grey. */
export function colorsAt(...points: [number, number][]): string {
  stage.showFrame(0);
  const scale = picture.canvas.width / stage.width;
  return points
    .map(([x, y]) => {
      const [r = 0, g = 0, b = 0, a] = picture.getImageData(x * scale, y * scale, 1, 1).data;
      if (!a) return "-";
      if (Math.max(r, g, b) - Math.min(r, g, b) < GREY_SPREAD) return String(g);
      return r > g ? "r" : "g";
    })
    .join(" ");
}
