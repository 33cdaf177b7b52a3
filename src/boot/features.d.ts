/** The modules of all features, which the build finds by their folders. */
declare module "virtual:features/*" {
  const features: object[];
  export default features;
  /** The same modules, by their files. */
  export const parts: Record<string, object>;
}

/** What the game's script brings. */
declare var gameFeatures: { default: object[] } | undefined;
