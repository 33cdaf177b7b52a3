const PAUSES = "，。！？；、……」";

/** How many characters from the middle a pause may be, to be the better place for a break. */
const PAUSE = 2.5;

/** Breaks a short text where one would pause, else in equal parts; no line is longer than `most` characters if that can be. */
export function broken(text: string, most: number): string {
  if (text.length <= most) return text;
  const middle = text.length / 2;
  const places = Array.from({ length: text.length - 1 }, (_, i) => i + 1)
    // No line begins with a punctuation mark.
    .filter((at) => !PAUSES.includes(text.charAt(at)))
    .filter((at) => Math.max(at, text.length - at) <= most);
  const cost = (at: number) => Math.abs(at - middle) - (PAUSES.includes(text.charAt(at - 1)) ? PAUSE : 0);
  const [at] = places.toSorted((a, b) => cost(a) - cost(b));
  return at ? `${text.slice(0, at)}\n${text.slice(at)}` : text;
}
