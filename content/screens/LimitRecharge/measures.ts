/** Place of the signs over each page. */
export const TABS = { top: 106, height: 110 };
