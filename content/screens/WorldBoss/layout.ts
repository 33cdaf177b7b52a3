export const middle: [number, number] = [0.5, 0.5];

/** Places of the opponent's hit points, and of the news below them. */
export const bloodBar = { left: 95, top: 100 };
export const news = { left: 110, right: 110, top: 168, height: 38, justify: "center" } as const;
