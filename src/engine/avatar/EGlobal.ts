/** Kinds of parts that figures and effects are made of. */
export const EGlobal = { mid: "mid", eid: "eid" } as const;

const ROOT = "resource/zh_CN/parts/";

export const actDataPath = (partName: string) => `${ROOT}outputs/${partName}.ma`;

/** "mid" of "mid_ms003". */
export const kindOf = (partName: string) => partName.slice(0, partName.indexOf("_"));

/** One sheet for each act and direction. */
export const sheetPath = (partName: string, act: string, dir: number) =>
  `${ROOT}${kindOf(partName)}s/${partName}/${act}_${dir}.png`;
