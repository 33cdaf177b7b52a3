/** The effects of common buttons and moments. */
export const SoundConst = {
  BTN_CLICK: "click",
  BTN_RETURN: "return",
  BTN_LEVEL_UP: "guestup",
  BTN_PUTDOWN: "putdown",
  BTN_REWARF: "reward",
  BTN_FAIL: "fail",
  BOSS_START: "vs",
} as const;
