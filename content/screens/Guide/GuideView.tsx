import { Component, Picture, Shape } from "../kit";

/** A piece of the mask around the target. It is thin, so that the town stays visible, and takes all touches. */
const veil = (name: string) => (
  <Shape name={name} fill="#000000" fillAlpha={0.2} left={0} top={0} width={750} height={10} />
);

const corner = (name: string, rotation: number) => (
  <Picture
    name={name}
    art="holeCorner"
    left={0}
    top={0}
    width={48}
    height={48}
    rotation={rotation}
    pivot={[0.5, 0.5]}
    touchable={false}
  />
);

/** Shows where to tap: the hole in the mask, its corners, and the effect around the finger. Code places them. */
export default (
  <Component width={750} height={1334}>
    {veil("rectTop")}
    {veil("rectFoot")}
    {veil("rectLeft")}
    {veil("rectRight")}
    {corner("cornerTopLeft", 0)}
    {corner("cornerTopRight", 90)}
    {corner("cornerFootRight", 180)}
    {corner("cornerFootLeft", 270)}
    <Component name="comp_finger" left={0} top={0} width={1} height={1} touchable={false} />
  </Component>
);
