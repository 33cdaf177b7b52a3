import type { Texture } from "pixi.js";

/** How texts find the pictures of packages; the UI kit sets it. */
export const textArt = {
  picture: (_url: string): Texture | null => null,
  /** Runs when a picture has come without which texts were drawn; `TextField` sets it. */
  onCome: () => {},
};

export const isBitmapFont = (font: string) => /^ui:\/\//i.test(font);

/**
 * The bitmap font "ui://Package/Digits" draws a 7 by the picture "ui://Package/Digits:7", as high as the line;
 * what it doesn't have comes from the default font.
 */
export const glyphOf = (font: string, character: string) => textArt.picture(`${font}:${character}`);
