const folder = "resource/assets/image/passCity/twoBuild/";
export const CLOUDS = 4;
/** How many different houses take turns along a road. */
const HOUSES = 3;

/** What a city's road is made of: the ground beside it, the far picture, the road, the haze, the clouds, the houses. */
export function picturesOf(city: number): string[] {
  const many = (kind: string, count: number, first: number) =>
    Array.from({ length: count }, (_, i) => `${kind}_${city}_${i + first}`);
  const names = [
    ...["img_bg", "bg", "road", "glow"].map((kind) => `${kind}_${city}`),
    ...many("clound", CLOUDS, 1),
    ...many("build", HOUSES, 0),
  ];
  return names.map((name) => `${folder}pass_${name}.png`);
}
