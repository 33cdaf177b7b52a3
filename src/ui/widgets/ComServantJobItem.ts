import { Button } from "../../platform/kit/Button";
import type { Loader } from "../../platform/kit/Loader";
import { findItem } from "../../platform/kit/Packages";

/** The job of a hero; the frame takes the job's colour. */
export class ComServantJobItem extends Button {
  override get icon(): string {
    return super.icon;
  }
  override set icon(url: string) {
    super.icon = url;
    const job = findItem(url)?.address.match(/GYZY_ZC_(\d+)/)?.[1];
    const frame = this.getChild<Loader>("loader_kuang");
    if (frame && job) frame.url = `ui://UILibNew/YX_ZC_ditu${Number(job) + 1}`;
  }
}
