/** Ten-thousandths as a factor, rounded to two decimals like everywhere on the screens. */
export const share = (tenThousandths: number) => Math.round(tenThousandths / 100) / 100;
