import { blur, disc, down, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";

const { cinnabar, gold } = ramps;
const [w, h] = [602, 296];

/** Paper that has hung in wind and rain: its lower edge is torn. */
const torn = [590, 540, 496, 430, 382, 322, 270, 204, 150, 96, 48, 12]
  .map((x, i) => `L${x} ${h - 16 - ((i * 7) % 13)}`)
  .join("");
const sheet = `M12 14L${w - 12} 10${torn}z`;
const stains = [
  [96, 250, 60],
  [400, 40, 74],
  [560, 230, 50],
]
  .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, "#b98a4e", `opacity=".16" ${blur(14)}`))
  .join("");
const nail = (x: number, y: number) =>
  disc(x + 1, y + 3, 8, "#2b120e", `opacity=".45" ${blur(2)}`) +
  disc(x, y, 7.5, gold[3]) +
  disc(x - 1.5, y - 2, 4.5, gold[1]);

/** The poster at the city gate, with the seal of the search on the right. */
export const wantedPoster = make(
  w,
  h,
  shape(sheet, "#2b120e", `opacity=".4" transform="translate(3 7)" ${blur(5)}`) +
    shape(sheet, down("#f7e3b4", "#ecd09a", "#dcb778"), 'stroke="#a3743c" stroke-width="2"') +
    stains +
    put(
      "translate(500 128) rotate(9)",
      disc(0, 0, 74, "none", `stroke="${cinnabar[2]}" stroke-width="7" opacity=".85"`) +
        disc(0, 0, 64, "none", `stroke="${cinnabar[2]}" stroke-width="2" opacity=".85"`) +
        serif("緝", 0, 32, 92, cinnabar[2], cinnabar[2], 0.5, 'opacity=".88"'),
    ) +
    nail(34, 32) +
    nail(w - 34, 28),
);
