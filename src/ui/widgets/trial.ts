import { givePackage } from "../../platform/kit/testPackage";
import { resources } from "../../platform/resources/Resources";

/** For tests: the screens as they are built, without their pictures. Nothing is loaded from then on. */
export async function useScreens(): Promise<void> {
  const { manifest } = resources as unknown as { manifest: object };
  for (const name of ["UILibFrame", "UILibNew", "UILib"]) {
    const screens = await fetch(`/build/www/resource/ui/${name}.json`);
    await givePackage(name, (await screens.json()).items);
  }
  Object.assign(resources, { manifest, load: () => new Promise(() => {}) });
}
