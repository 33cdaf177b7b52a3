import { PathConfig } from "../../core/text/PathConfig";
import { CPrisoner, CPrisonerType } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ProgressBar } from "../../platform/kit/ProgressBar";
import type { Look } from "../../ui/figures/looks";
import type { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { StoryUtils } from "../story/StoryUtils";
import type { FactoryVo } from "./FactoryVo";
import { MAN, PrisonUtils } from "./PrisonUtils";

const virtues = {
  pro_loyal: "loyalty",
  pro_prestige: "renown",
  pro_strength: "bodyNum",
  pro_faith: "faith",
  pro_toughness: "tenacity",
} as const satisfies Record<string, keyof proto.PowStruct>;

type Bars = Record<keyof typeof virtues, ProgressBar>;

const fill = (bar: ProgressBar, value: number, max: number, ms: number) => {
  bar.max = max;
  if (ms) bar.tweenTo(Math.min(value, max), ms);
  else bar.value = Math.min(value, max);
};

/** Shows what a captive is good for. With `ms`, the bars slide to it from what they showed before. */
export function showVirtues(parts: Bars, captive: proto.PowStruct, ms = 0): void {
  const most = CPrisoner.take(captive.configId)?.limit_1 ?? 0;
  for (const [bar, virtue] of Object.entries(virtues))
    fill(parts[bar as keyof Bars], captive[virtue], most, ms);
}

/** Shows what all workers of a factory are good for together, against what its next level asks for. */
export function showSums(parts: Bars, { sData, getNextCFactory, cFactory }: FactoryVo): void {
  const { condition1, condition2, condition3, condition4, condition5 } = getNextCFactory ?? cFactory;
  const wanted = [condition1, condition2, condition3, condition4, condition5];
  Object.entries(virtues).forEach(([name, virtue], i) => {
    const bar = parts[name as keyof Bars];
    bar.max = wanted[i] ?? 0;
    bar.value = sData?.[virtue] ?? 0;
  });
}

export function showHead(head: PersonHeadItem, { configId, sex, name, quality }: proto.PowStruct): void {
  const row = CPrisonerType.take(configId);
  const face = sex === MAN ? row?.head1 : row?.head2;
  head.setItemData(face ? PathConfig.getHeadIcon(face) : "", name, null, quality);
}

export function showSpirit(bar: ProgressBar, { sp }: proto.PowStruct, ms = 0): void {
  const { maxSp } = PrisonUtils.Model;
  fill(bar, sp, maxSp, ms);
  bar.title = `精神:${Math.min(sp, maxSp)}/${maxSp}`;
}

export const captiveLook = (captive: proto.PowStruct | null): Look => ({
  model: PrisonUtils.getFace(captive),
});

/** The colours of the silk behind a name, by quality. */
const silks: Readonly<Record<number, string>> = { 1: "2", 2: "3", 3: "4", 4: "6", 5: "5" };
export const silkOf = (quality = 0): string =>
  silks[quality] ? `ui://Prison/JY_JB_yanse${silks[quality]}` : "";

/** The first line of a dialogue. */
export const lineOf = (group: number): string =>
  StoryUtils.storyList(group)[0]?.talk ?? "劝降对话剧情配置错误！";
