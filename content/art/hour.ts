// The hour of the day as a change of colours: drawings are text, so any of them can be told to stand at dusk.

export interface Hour {
  /** What every colour is multiplied with. */
  light: readonly [red: number, green: number, blue: number];
  /** Where dark colours go, and how far. */
  shade: string;
  depth: number;
  /** Where bright colours go, and how far. */
  glow: string;
  warmth: number;
}

/** At nightfall, the sky is the only lamp. */
export const nightfall: Hour = {
  light: [0.4, 0.54, 0.86],
  shade: "#0c1650",
  depth: 0.42,
  glow: "#7f9cf0",
  warmth: 0.22,
};

/** For places within reach of lanterns. */
export const lamplight: Hour = {
  light: [1.08, 0.9, 0.66],
  shade: "#5a1c2a",
  depth: 0.16,
  glow: "#ffd07a",
  warmth: 0.42,
};

/** Lamps still burn, but the moon is up. */
export const moonlight: Hour = {
  light: [0.74, 0.76, 0.98],
  shade: "#1c1a56",
  depth: 0.3,
  glow: "#b4c0ff",
  warmth: 0.12,
};

/** For places that are painted at night: the sun stands where the moon stood. */
export const forenoon: Hour = {
  light: [1.5, 1.16, 0.86],
  shade: "#4a5a2a",
  depth: 0.5,
  glow: "#fff6c8",
  warmth: 0.5,
};

/** Colours of what shines by itself; they stay the same at every hour. */
const shining = new Set(["ffe9ab", "f3b558", "fff0b0", "ffd77a", "fff0b4", "ffb14a", "ff9a3a"]);

/**
 * A colour of six digits, also where it stands in the name of a gradient; an opacity may follow. Outlines are passed
 * over, since "h-382a32" looks like one.
 */
const COLOUR = / d="[^"]*"|([#-])([0-9a-f]{6})(?=[0-9a-f]{2}\b|[^0-9a-z]|$)/g;

const channels = (hex: string) => [0, 2, 4].map((i) => Number.parseInt(hex.slice(i, i + 2), 16));

function change(hex: string, { light, shade, depth, glow, warmth }: Hour): string {
  const [dark, bright, [red = 0, green = 0, blue = 0]] = [shade.slice(1), glow.slice(1), hex].map(
    channels,
  ) as [number[], number[], number[]];
  const brightness = (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
  const toShade = (1 - brightness) * depth;
  const toGlow = brightness ** 2 * warmth;
  return [red, green, blue]
    .map((value, i) => {
      const own = value * (light[i] ?? 1) * (1 - toShade - toGlow);
      return Math.round(own + (dark[i] ?? 0) * toShade + (bright[i] ?? 0) * toGlow);
    })
    .map((value) => Math.max(0, Math.min(255, value)).toString(16).padStart(2, "0"))
    .join("");
}

/** The same drawing in other colours: `paint` gets and gives six digits. */
function repainted(drawing: string, paint: (hex: string) => string): string {
  const known = new Map<string, string>();
  return drawing.replace(COLOUR, (found, before: string, hex?: string) => {
    if (!hex) return found;
    if (!known.has(hex)) known.set(hex, paint(hex));
    return before + known.get(hex);
  });
}

/** The same drawing at another hour. */
export const atHour = (drawing: string, hour: Hour): string =>
  repainted(drawing, (hex) => (shining.has(hex) ? hex : change(hex, hour)));

/** From dark to bright: black ink, red ink, red ink thinned, paper. */
const inks = [
  [0.2, "3d2115"],
  [0.47, "b23a2c"],
  [0.68, "e0906c"],
  [0.86, "f6d6a2"],
  [1, "fdf0cd"],
] as const;

/** The same drawing cut in wood and printed in two inks. */
export const printed = (drawing: string): string =>
  repainted(drawing, (hex) => {
    const [red = 0, green = 0, blue = 0] = channels(hex);
    const brightness = (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
    return inks.find(([most]) => brightness <= most)?.[1] ?? "fdf0cd";
  });

/** Only what shines by itself in a drawing. Blurred and laid over it, windows and lanterns shed their light. */
export const lightsOf = (drawing: string): string =>
  drawing.replace(/<(?:path|rect|ellipse|circle)[^>]*\/>/g, (piece) => {
    const [, hex = ""] = /fill="(?:url\(#\w-|#)([0-9a-f]{6})/.exec(piece) ?? [];
    return shining.has(hex) ? piece : "";
  });
