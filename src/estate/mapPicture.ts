import { PathConfig } from "../core/text/PathConfig";
import type { Bitmap } from "../platform/display/Bitmap";
import { Urgency } from "../platform/resources/LoadQueue";
import { resources } from "../platform/resources/Resources";

const wanted = new WeakMap<Bitmap, string>();

/** Shows a picture of the map as soon as it has come, unless another is wanted by then. Until then the old one stays. */
export function showPicture(
  bitmap: Bitmap,
  name: string,
  onShown?: () => void,
  urgency: number = Urgency.seen,
): void {
  if (wanted.get(bitmap) === name) return;
  wanted.set(bitmap, name);
  const url = PathConfig.getMapPictureUrl(name);
  const isWanted = () => wanted.get(bitmap) === name && !bitmap.disposed;
  const show = () => {
    if (!isWanted()) return;
    bitmap.texture = resources.get<"image">(url);
    onShown?.();
  };
  if (resources.get(url)) show();
  else resources.loadWhile(isWanted, url, "image", urgency).then(show, () => wanted.delete(bitmap));
}

/** Hurries a picture that was asked for ahead, since it is in view now. */
export function hurryPicture(bitmap: Bitmap): void {
  const name = wanted.get(bitmap);
  if (!name || bitmap.texture) return;
  resources.load(PathConfig.getMapPictureUrl(name), "image", Urgency.seen).catch(() => {});
}
