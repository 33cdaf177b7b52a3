import { EsystemType } from "../../ui/open/EsystemType";

export interface House {
  readonly title: string;
  readonly system?: EsystemType;
  /** True if the house can be entered before its feature is open. */
  readonly free?: boolean;
  readonly news?: readonly EsystemType[];
}

const { Rank, Feast, MARKET, MoveHouse, Guild, BusinessWar, TRAVEL, Senate, Inspection, Employ } =
  EsystemType;

/** The houses of the town, by the number of their buttons. */
export const houses: readonly House[] = [
  { title: "莊園" },
  { title: "排行榜", system: Rank, free: true },
  { title: "盛宴", system: Feast },
  { title: "集市", system: MARKET },
  { title: "港口風雲", system: MoveHouse },
  { title: "公會", system: Guild },
  { title: "征戰", system: BusinessWar },
  { title: "遊歷", system: TRAVEL },
  { title: "元老院", system: Senate },
  { title: "視察", system: Inspection },
  { title: "帝國廣場", system: Employ, free: true },
  { title: "綾羅閣" },
  {
    title: "古跡",
    system: EsystemType.Hunting,
    free: true,
    news: [EsystemType.Hunting, EsystemType.WorldBoss],
  },
];
