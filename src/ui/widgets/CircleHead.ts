import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { Loader } from "../../platform/kit/Loader";

export interface CircleHeadData {
  /** The address of a picture. */
  headIcon: string;
  /** 0 for none. */
  job: number;
  name: string;
  quality: number;
}

/** A round head with the badge of a job. */
export class CircleHead extends BaseItemView.of("UILibNew/headCircle") {
  override data: CircleHeadData | null;

  setData(data: CircleHeadData | null | undefined): void {
    if (!data) return;
    this.data = data;
    const { comp_load, jobType } = this.parts;
    const head = comp_load.getChild<Loader>("loadHead");
    if (head && data.headIcon) head.url = data.headIcon;
    jobType.visible = data.job !== 0;
    if (data.job) jobType.url = PathConfig.marryType(data.job);
    this.showName();
  }

  showName(show = false): void {
    this.parts.group_name.visible = show;
    if (show) this.title = this.data?.name ?? "";
  }
}
