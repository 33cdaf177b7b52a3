import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { getTotalWenRen } from "./appointments";
import type { BuildData } from "./BuildData";

const { overLength, percentDesc, thousandForm, formatThousand } = EuiUtils;

/** Texts from the record of a kind of building. */
const totals = {
  txt_moneySpeed: ({ moneySpeed }: proto.BuildingDataPB) => overLength(moneySpeed) + CN.BUILD_SECOND,
  txt_totalhero: ({ guestAddition }: proto.BuildingDataPB) => overLength(guestAddition),
  txt_totalother: ({ otherAddition }: proto.BuildingDataPB) => `${formatThousand(otherAddition)}倍`,
};

const addition = (name: keyof proto.BuildingDetailPB) => (detail: proto.BuildingDetailPB) =>
  `+${thousandForm(detail[name])}%`;

/** Texts from the details of that record, which not every record has. */
const details = {
  txt_totalGuy: ({ guyBase }: proto.BuildingDetailPB) => overLength(guyBase),
  txt_base: ({ guyBase }: proto.BuildingDetailPB) => `+${overLength(guyBase)}`,
  txt_bankAdd: addition("bankAddition"),
  txt_mansionAdd: addition("mansionAddition"),
  txt_confidantAdd: addition("confidantAddition"),
  txt_gangAdd: addition("gangAddition"),
  txt_hospitalAdd: addition("hospitalAddition"),
  txt_manorAdd: addition("manorAddition"),
  txt_buffAdd: addition("buffHaloAddition"),
};

/** Where the income of a kind of building comes from. */
export class BuildDetailView extends BaseView.of("Build/BuildDetailView") {
  override extraParams: [building: BuildData];

  static override sample(): unknown[] {
    return [App.BuildUtils.findBuildDataById(1) ?? App.BuildUtils.createBuildData(1, 1)];
  }

  override initData(): void {
    const [{ buildId, cbuildBasic, buildBaseData: base }] = this.extraParams;
    const { parts } = this;
    parts.txt_desc.text = cbuildBasic?.desc1 ?? "";
    parts.txt_moneyDesc.text = App.LangMgr.format(CTextId.cId_407014);
    parts.txt_manorBase.text = "+0";
    parts.txt_weirenAdd.text = `+${percentDesc(getTotalWenRen(buildId))}`;
    this.write(totals, base);
    this.write(details, base?.detail);
  }

  private write<Source>(
    lines: Partial<Record<keyof typeof totals | keyof typeof details, (source: Source) => string>>,
    source: Source | null | undefined,
  ): void {
    for (const [name, tell] of Object.entries(lines)) {
      this.parts[name as keyof typeof details].text = source ? tell(source) : "";
    }
  }
}
