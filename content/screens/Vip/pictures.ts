import { disc, glow, line } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { sign } from "../../art/parts/signs";
import { circle, garland } from "./garland";

const { gold } = ramps;

/** The cord on which the medals hang; it sags along the same circle. */
function cord() {
  const { width, height } = garland;
  const at = (x: number) => circle.y + Math.sqrt(circle.r ** 2 - (x - circle.x) ** 2) - 40;
  const d = `M${Array.from({ length: 12 }, (_, i) => `${i * 72 - 20} ${at(i * 72 - 20)}`).join("L")}`;
  return make(
    width,
    height,
    line(d, "#14030a", 13, 'opacity=".4" transform="translate(4 8)"') +
      line(d, "#4a1408", 11) +
      line(d, gold[2], 8) +
      line(d, gold[0], 3, 'stroke-dasharray="7 7"'),
  );
}

/** The light around the chosen medal. */
const shine = () =>
  make(
    150,
    150,
    disc(75, 75, 75, glow("#fff2b0", "#ffd060d0@60", "#ffb03a00")) +
      disc(75, 75, 56, "none", 'stroke="#fff6cf" stroke-width="4"'),
  );

export default {
  iconTalent: sign("lotus", ramps.rose),
  iconBond: sign("fan", ramps.plum),
  cord: cord(),
  shine: shine(),
};
