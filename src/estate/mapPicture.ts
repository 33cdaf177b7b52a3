import type { Bitmap } from "../platform/display/Bitmap";
import { resources } from "../platform/resources/Resources";

/** What lies and stands on the map, by its short name: "B_101001", "road_3", "buff_in". */
export const mapPicture = (name: string) => `resource/assets/map/${name}.png`;

const wanted = new WeakMap<Bitmap, string>();

/** Shows a picture as soon as it has come, unless another is wanted by then. Until then the old one stays. */
export function showPicture(bitmap: Bitmap, name: string, onShown?: () => void): void {
  if (wanted.get(bitmap) === name) return;
  wanted.set(bitmap, name);
  const show = () => {
    if (wanted.get(bitmap) !== name) return;
    bitmap.texture = resources.get<"image">(mapPicture(name));
    onShown?.();
  };
  if (resources.get(mapPicture(name))) show();
  else resources.load(mapPicture(name), "image").then(show, () => wanted.delete(bitmap));
}
