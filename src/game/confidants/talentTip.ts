import type { Screens } from "../../../build/types/screens";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CPupilQuality } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { BagConsts } from "../../ui/items/BagConsts";
import { tipOf } from "../../ui/tips/tipOf";

type Tip = Component<Screens["BosomFriend/talentTip"]>;
type Side = "now" | "next";

/** Explains what children of a talent bring; with `compares`, the next better talent stands beside it. */
export function talentTip(quality: number, compares: boolean): KitPart {
  const tip = tipOf("BosomFriend/talentTip");
  const next = compares ? CPupilQuality.take(quality + 1) : null;
  tip.pages.c1.selectedPage = next ? "both" : "one";
  tip.width = next ? tip.designWidth : tip.designWidth / 2;
  fill(tip, "now", CPupilQuality.take(quality));
  fill(tip, "next", next);
  return tip;
}

function fill({ parts }: Tip, side: Side, row: Readonly<CPupilQuality> | null): void {
  if (!row) return;
  parts[`txt_quality_${side}`].text = row.quaDec;
  parts[`loader_basic_${side}`].url = EuiUtils.getItemUrl(BagConsts.Know_Coin);
  parts[`txt_basic_${side}`].text = `+${EuiUtils.percentDesc(row.basicEffect)}`;
  parts[`loader_book_${side}`].url = EuiUtils.getItemUrl(BagConsts.Official_Career_Way);
  parts[`txt_book_${side}`].text = `+${row.book}`;
  parts[`loader_power_${side}`].url = "ui://UILibNew/GYZY_ZL_tubiao";
  parts[`txt_power_${side}`].text = EuiUtils.percentDesc(row.qualityEffect);
}
