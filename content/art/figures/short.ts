/** Rounds to a tenth of a pixel, which is enough and keeps the text of a drawing short. */
export const short = (value: number) => Math.round(value * 10) / 10;
