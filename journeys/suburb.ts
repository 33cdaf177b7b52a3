import type { Client } from "./Client";

/** Leads from the estate into a house outside the town, by its number. */
export async function goToHouse(client: Client, index: number): Promise<void> {
  await client.tap("MainDownIconView", "btn_fuwai");
  await client.shows("MainSceneFuWaiUI");
  await client.page.evaluate((house) => {
    const town = viewOf("MainSceneFuWaiUI");
    town.scrollToView(town.btnsAry[house]);
  }, index);
  await client.tap("MainSceneFuWaiUI", `frame/scene_suburb/btn${index}`);
}
