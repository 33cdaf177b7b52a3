/** A booth's height when it has all its room, and how much of it may go. */
export interface BoothSize {
  readonly height: number;
  readonly spare: number;
}

/** The height of the eave, and how much of the floor is covered by foot and chat strip. */
const [ABOVE, BELOW] = [96, 182];
/** With less room than this below the booths, the faces of the people there wouldn't show. */
const FACE = 50;
/** The gate's share of the room that is left, and the most that it takes. */
const [GATE_SHARE, GATE] = [0.56, 190];

/**
 * Where two booths stand on a screen of some height. What is left between them and the edges shows the gate and the
 * people who walk by; on low screens the rooms of the booths shrink instead.
 */
export function placeBooths(height: number, [far, near]: readonly [BoothSize, BoothSize]) {
  const left = height - ABOVE - BELOW - far.height - near.height;
  const missing = Math.min(1, Math.max(0, -left) / (far.spare + near.spare));
  const gate = Math.min(GATE, Math.max(0, left) * GATE_SHARE);
  const gap = gate === GATE ? (left - GATE) * 0.3 : 0;
  const first = { top: ABOVE + gate, height: far.height - far.spare * missing };
  const second = { top: first.top + first.height + gap, height: near.height - near.spare * missing };
  return { far: first, near: second, hasPassers: height - BELOW - second.top - second.height >= FACE };
}
