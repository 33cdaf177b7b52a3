import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { rowsOf } from "../../data/rows";
import { CTeach } from "../../data/tables";
import { hangBadge } from "../../ui/badge/news";
import { EPupilStatus } from "./PupilConst";
import { PupilUtils } from "./PupilUtils";
import type { PupilVo } from "./PupilVo";
import { getPupilHead, getTwinsHead } from "./pupilHeads";

const looks = {
  [EPupilStatus.NO_OPEN]: "locked",
  [EPupilStatus.NO_PUPIL]: "empty",
  [EPupilStatus.NO_FULL]: "learning",
  [EPupilStatus.NO_NAME]: "unnamed",
  [EPupilStatus.NO_GUANJI]: "ready",
} as const;

export class PupilSoleItem extends BaseItemView.of("Pupil/pupil_Item") {
  setData(seat: PupilVo): void {
    const status = seat.getSoleStatus();
    const { comp_head, txt_state } = this.parts;
    this.pages.c_status.selectedPage = looks[status];
    this.pages.quality.selectedIndex = Math.max(0, seat.pupilQuatily - 1);
    comp_head.parts.loader_head.url = headOf(seat);
    if (status === EPupilStatus.NO_OPEN) txt_state.text = `${gradeFor(seat.index)}級`;
    hangBadge(this, () => !!PupilUtils.getPupilVo(seat.index)?.hasNews(App.roleData.createDay));
  }
}

function headOf({ pupilData: { pupils, progruess } }: PupilVo): string {
  const [first, second] = pupils;
  if (!first) return "";
  if (second) return getTwinsHead(first.showId, first.sex, second.sex, progruess);
  return getPupilHead(first.showId, progruess, first.sex, first.joy);
}

/** The grade that brings a seat. */
const gradeFor = (seat: number) => rowsOf(CTeach).find(({ slots }) => slots >= seat)?.id ?? 0;
