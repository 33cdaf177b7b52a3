/** All modules of the client outside the platform layer, collected by the build. */
declare module "virtual:features" {
  const features: object[];
  export default features;
}
