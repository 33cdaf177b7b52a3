/** A picture on its way to the graphics memory. */
export type Pixels = (ImageBitmap | HTMLImageElement) & { close(): void };

/**
 * WebKit keeps the pixels of an `ImageBitmap` even after `close`, but not those of an element. Elsewhere an element is
 * slower, since its picture is decoded while the frame waits; in WebKit so is a bitmap's.
 */
export const decodePicture = (file: Blob): Promise<Pixels> =>
  navigator.vendor.startsWith("Apple") ? decodeElement(file) : createImageBitmap(file);

async function decodeElement(file: Blob): Promise<Pixels> {
  const image = new Image();
  const url = URL.createObjectURL(file);
  try {
    await new Promise((resolve, reject) => {
      image.onload = resolve;
      image.onerror = () => reject(new Error("expected a picture"));
      image.src = url;
    });
  } finally {
    URL.revokeObjectURL(url);
  }
  const close = () => {
    image.src = "";
  };
  return Object.assign(image, { close });
}
