import { DEFAULT_FONT, forgetWidths, newTextContext } from "./metrics";

/** The font that the page serves where the system has none for Chinese, as a file of the installed packages. */
export const CHINESE_FONT_FILE = "@expo-google-fonts/noto-sans-sc/500Medium/NotoSansSC_500Medium.ttf";

/** Chinese characters are as wide as high in every font that has them; the boxes that stand in for them aren't. */
export function hasChineseFont(): boolean {
  const context = newTextContext();
  context.font = `100px ${DEFAULT_FONT}, sans-serif`;
  return ["國", "畫", "這"].every((character) => Math.abs(context.measureText(character).width - 100) < 0.5);
}

/** Loads the font at the URL under the default font's name if the system can't write Chinese. */
export async function loadFonts(url: string): Promise<void> {
  if (hasChineseFont()) return;
  try {
    document.fonts.add(await new FontFace(DEFAULT_FONT, `url(${JSON.stringify(url)})`).load());
    forgetWidths();
  } catch (error) {
    console.warn(`texts will show boxes: the font ${url} can't be loaded:`, error);
  }
}
