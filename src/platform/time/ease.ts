/** Gives the share of the way for a share of the time, both from 0 to 1; some curves overshoot on the way. */
export type Ease = (t: number) => number;

const power =
  (n: number): Ease =>
  (t) =>
    t ** n;
const BACK = 1.70158;

/** Each curve as it speeds up; the other two forms follow from it. */
const curves = {
  quad: power(2),
  cubic: power(3),
  quart: power(4),
  quint: power(5),
  sine: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  circ: (t: number) => 1 - Math.sqrt(1 - t * t),
  back: (t: number) => t * t * ((BACK + 1) * t - BACK),
  elastic: (t: number) =>
    t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * Math.sin((t * 10 - 10.75) * ((2 * Math.PI) / 3)),
  bounce: (t: number) => 1 - bounceOut(1 - t),
} satisfies Record<string, Ease>;

function bounceOut(t: number): number {
  const n = 7.5625;
  const d = 2.75;
  if (t < 1 / d) return n * t * t;
  if (t < 2 / d) return n * (t - 1.5 / d) ** 2 + 0.75;
  if (t < 2.5 / d) return n * (t - 2.25 / d) ** 2 + 0.9375;
  return n * (t - 2.625 / d) ** 2 + 0.984375;
}

type Curve = keyof typeof curves;
export type EaseName = "linear" | `${Curve}${"In" | "Out" | "InOut"}`;

const forms: Record<string, (curve: Ease) => Ease> = {
  In: (curve) => curve,
  Out: (curve) => (t) => 1 - curve(1 - t),
  InOut: (curve) => (t) => (t < 0.5 ? curve(t * 2) / 2 : 1 - curve(2 - t * 2) / 2),
};

/** `ease.backOut`, `ease.sineInOut` … */
export const ease = { linear: (t: number) => t } as Record<EaseName, Ease>;
for (const [name, curve] of Object.entries(curves)) {
  for (const [form, make] of Object.entries(forms)) ease[`${name}${form}` as EaseName] = make(curve);
}
