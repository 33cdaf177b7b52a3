import type { PanelName } from "../../core/registry/PanelResCfg";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";

export interface Tab {
  readonly button: "btn_funei" | "btn_build" | "btn_hero" | "btn_guanka" | "btn_fuwai" | "btn_bag";
  /** The screen of the scene. The estate has none: there it names what has to be loaded. */
  readonly scene: PanelName;
  /** The feature that has to be open. */
  readonly system?: EsystemType;
  /** Without an entry the music goes on, or the screen brings its own. */
  readonly music?: { readonly name: string; readonly owner: string };
  /** The painting of the scene, in three pictures. */
  readonly painting?: "courts" | "suburb";
  /** What gives the tab its badge. */
  readonly news: readonly EsystemType[];
}

export const tabs: Readonly<Record<MainDownIconEnum, Tab>> = {
  [MainDownIconEnum.FU_NEI]: {
    button: "btn_funei",
    scene: "MainSceneFuNeiUI",
    system: EsystemType.Castle_97,
    painting: "courts",
    news: [
      EsystemType.Diplomatic_Relations,
      EsystemType.PUPIL,
      EsystemType.Shop,
      EsystemType.SignEveryDay,
      EsystemType.LuckLoot,
      EsystemType.Limit_Reward,
      EsystemType.Limit_Recharge,
      EsystemType.Rank_activity,
      EsystemType.Seven_Day_Login,
      EsystemType.First_Recharge_Gift_Bag,
      EsystemType.everyDayTask,
      EsystemType.Fund_Wish,
      EsystemType.Secret_Volume,
      EsystemType.Ten_Million,
      EsystemType.WeaveRoom,
      EsystemType.Mail,
      EsystemType.Rare_animal,
      EsystemType.BosomFriend,
    ],
  },
  [MainDownIconEnum.STORE]: {
    button: "btn_build",
    scene: "MainSceneBuildUI",
    music: { name: "bgm-lingdi", owner: "MainScene" },
    news: [EsystemType.BuildScene],
  },
  [MainDownIconEnum.MEN_KE]: {
    button: "btn_hero",
    scene: "ServantMainView",
    system: EsystemType.Servant,
    news: [EsystemType.Servant],
  },
  [MainDownIconEnum.GUAN_QIA]: {
    button: "btn_guanka",
    scene: "PassMainView",
    system: EsystemType.Pass_Open,
    music: { name: "bgm-explore", owner: "PassMainView" },
    news: [EsystemType.Pass_Open],
  },
  [MainDownIconEnum.FU_WAI]: {
    button: "btn_fuwai",
    scene: "MainSceneFuWaiUI",
    painting: "suburb",
    news: [
      EsystemType.Guild,
      EsystemType.TRAVEL,
      EsystemType.BusinessWar,
      EsystemType.MoveHouse,
      EsystemType.MARKET,
      EsystemType.Hunting,
      EsystemType.Inspection,
      EsystemType.Senate,
      EsystemType.Feast,
      EsystemType.Rank,
      EsystemType.Employ,
    ],
  },
  [MainDownIconEnum.BAG]: { button: "btn_bag", scene: "BagMainPanel", news: [EsystemType.Bag] },
};
