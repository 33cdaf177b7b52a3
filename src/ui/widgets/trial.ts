import { givePackage } from "../../platform/kit/testPackage";
import { resources } from "../../platform/resources/Resources";

/** For tests: screens as they are built, without their pictures. Nothing is loaded from then on. */
export async function useScreens(...features: readonly string[]): Promise<void> {
  const { manifest } = resources as unknown as { manifest: object };
  for (const name of ["UILibFrame", "UILibNew", "UILib", ...features]) {
    const { items, pages } = await (await fetch(`/build/site/resource/ui/${name}.json`)).json();
    await givePackage(name, items, pages);
  }
  Object.assign(resources, { manifest, load: () => new Promise(() => {}) });
}
