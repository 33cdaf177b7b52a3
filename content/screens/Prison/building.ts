// What lies behind a building of the yard: a patch of sunlit paving, and the light in which a new one is shown.
import { blur, box, disc, down, glow, line, lit, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make, type Part } from "../../art/parts/Part";

const { gold } = ramps;

const [W, H, HORIZON] = [138, 158, 84];

const yardPatch = () => {
  const joints = [-150, -100, -50, 0, 50, 100, 150]
    .map((x) => `M${W / 2 + x * 0.6} ${HORIZON}L${W / 2 + x * 1.5} ${H}`)
    .join("");
  return make(
    W,
    H,
    `<clipPath id="patch"><rect width="${W}" height="${H}" rx="12"/></clipPath><g clip-path="url(#patch)">` +
      box(0, 0, W, HORIZON, 0, down("#4f6f68", "#8fa392")) +
      line(`M0 ${HORIZON - 22}H${W}M0 ${HORIZON - 46}H${W}`, "#3f5a52", 1.4, 'opacity=".5"') +
      box(0, HORIZON, W, H - HORIZON, 0, down("#f8d48e", "#dca95c")) +
      line(`${joints}M0 ${HORIZON + 14}H${W}M0 ${HORIZON + 38}H${W}`, "#a8763c", 1.3, 'opacity=".7"') +
      shape(`M0 0H${W * 0.7}L0 ${H}z`, "#1c4a62", 'opacity=".28"') +
      "</g>" +
      box(1, 1, W - 2, H - 2, 12, "none", `stroke="${gold[2]}" stroke-width="2"`),
  );
};

const builtSun = () =>
  make(
    300,
    300,
    disc(150, 156, 138, "#0d0402", `opacity=".5" ${blur(6)}`) +
      disc(150, 150, 140, lit(...gold), `stroke="${gold[3]}" stroke-width="2"`) +
      disc(150, 150, 130, lit("#6c7a6c", "#3f4c46", "#1f2926")) +
      disc(150, 150, 122, "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".7"`) +
      disc(150, 170, 118, glow("#ffe2a0d0", "#ffd08000")),
  );

export const building: Record<string, Part> = { yardPatch: yardPatch(), builtSun: builtSun() };
