/** A part of the map, in its pixels. */
export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const meets = (area: Area, left: number, top: number, right: number, bottom: number) =>
  left < area.right && right > area.left && top < area.bottom && bottom > area.top;
