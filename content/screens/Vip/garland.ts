/** The strip in which the medals hang, and the circle on whose lower half they ride. */
export const garland = { width: 750, height: 300 };
export const circle = { x: 375, y: -854, r: 1076 };
