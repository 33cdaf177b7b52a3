import { CPrisoner } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ProgressBar } from "../../platform/kit/ProgressBar";
import type { Look } from "../../ui/figures/looks";
import { StoryUtils } from "../story/StoryUtils";
import { PrisonUtils } from "./PrisonUtils";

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

/** What somebody is good for; bars that showed something else before may slide there. */
export function showVirtues(parts: Bars, captive: proto.PowStruct, ms = 0): void {
  const most = CPrisoner.take(captive.configId)?.limit_1 ?? 0;
  for (const [bar, virtue] of Object.entries(virtues))
    fill(parts[bar as keyof Bars], captive[virtue], most, ms);
}

export function showSpirit(bar: ProgressBar, { sp }: proto.PowStruct, ms = 0): void {
  const { maxSp } = PrisonUtils.getModel();
  fill(bar, sp, maxSp, ms);
  bar.title = `精神:${Math.min(sp, maxSp)}/${maxSp}`;
}

export const captiveLook = (captive: proto.PowStruct | null): Look => ({
  model: PrisonUtils.getFace(captive),
});

/** Silk behind a name. */
const silks: Readonly<Record<number, string>> = { 1: "2", 2: "3", 3: "4", 4: "6", 5: "5" };
export const silkOf = (quality = 0): string =>
  silks[quality] ? `ui://Prison/JY_JB_yanse${silks[quality]}` : "";

/** What a dialogue begins with. */
export const lineOf = (group: number): string =>
  StoryUtils.storyList(group)[0]?.talk ?? "劝降对话剧情配置错误！";
