/** The colours that a country's light gives to its road and houses. */
export interface Light {
  /** The colour over the end of the road. */
  readonly haze: number;
  /** The tints of the houses on the left, which stand against the light, and of those on the right. */
  readonly shade: number;
  readonly sun: number;
}

/** The light of each country, by `CChapterBasic.sceneType`, which begins with 1. */
export const lights: readonly Light[] = [
  // spring morning
  { haze: 0xfdefcf, shade: 0xa4a2d2, sun: 0xfffaf0 },
  // late sun
  { haze: 0xffe7b4, shade: 0xc19cb4, sun: 0xfff4dc },
  // green wood
  { haze: 0xeef5cf, shade: 0xa3b6c4, sun: 0xfffff0 },
  // misty lake
  { haze: 0xf1f6ee, shade: 0xb6c0dc, sun: 0xffffff },
  // pass at dusk
  { haze: 0xffc987, shade: 0x9a7fb0, sun: 0xffd9b4 },
  // snow at dusk
  { haze: 0xffe6dc, shade: 0xa9aede, sun: 0xfff2ee },
  // harbour at noon
  { haze: 0xeefaf2, shade: 0xb0c2e6, sun: 0xffffff },
  // feast by night
  { haze: 0xffb27a, shade: 0xb9b4e8, sun: 0xffe9e0 },
];
