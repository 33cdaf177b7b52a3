// Pictures for the windows over the way of the hunters: each country, and the beast that rules it.
import { clipped, disc, oval, put } from "../../art/draw";
import { cut } from "../../art/pictures/sheet";
import { canyon } from "../../art/places/canyon";
import { forest } from "../../art/places/forest";
import { glacier } from "../../art/places/glacier";
import { wildLayers } from "../../art/wild";

const SIZE = 228;

const country = (place: string, beast: string) => {
  const { tail, raised, trunk, head, held } = wildLayers(beast) ?? {};
  return cut(
    SIZE,
    SIZE,
    clipped(
      "window",
      disc(SIZE / 2, SIZE / 2, SIZE / 2, "#fff"),
      put(`translate(${SIZE / 2 - 390 * 0.36} -46) scale(.36)`, place),
      oval(114, 214, 90, 14, "#1c2a1e", 'opacity=".35"'),
      put(
        "translate(112 150) scale(.34)",
        `<g filter="url(#ink-2.2)">${[tail, raised, trunk, head, held].join("")}</g>`,
      ),
    ),
  );
};

export const countries = {
  G_XB_guanqia1: country(canyon(), "黃沙巨蜥"),
  G_XB_guanqia2: country(forest(), "林海熊王"),
  G_XB_guanqia3: country(glacier(), "玄冰巨龍"),
};
