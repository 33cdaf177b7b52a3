import type { Bitmap } from "../../platform/display/Bitmap";
import type { ActFrame } from "./AvatarDataFormat";

/** Without a frame the picture keeps its place and shows nothing. */
export function showFrame(bitmap: Bitmap, frame: ActFrame | null, offsetX: number, offsetY: number): void {
  const texture = frame?.texture ?? null;
  if (bitmap.texture === texture) return;
  bitmap.texture = texture;
  if (frame) bitmap.setXY(frame.x - offsetX, frame.y - offsetY);
}
