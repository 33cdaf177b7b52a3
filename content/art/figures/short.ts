/** Drawings are text: a tenth of a pixel is enough. */
export const short = (value: number) => Math.round(value * 10) / 10;
