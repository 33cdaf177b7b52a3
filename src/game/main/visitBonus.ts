/** With its sign: "+3%", "-2%". */
export const percent = (bonus: number): string => `${bonus < 0 ? "-" : "+"}${Math.abs(bonus)}%`;
