import type { CTaskGuideStep } from "../../data/tables";

type Wanted = Partial<Pick<CTaskGuideStep, "viewName" | "viewName2" | "isList" | "comName">>;

/** Targets that a screen finds itself, the first that fits; all other steps name a child or a row. */
const ways = [
  [{ viewName: "ChatMainView", isList: "chatList" }, "lastHead"],
  [{ viewName: "MainView", comName: "chatView" }, "chatStrip"],
  [{ viewName: "MainView", viewName2: "mainTask", comName: "com_task" }, "taskToggle"],
  [{ comName: "mainTask" }, "taskStrip"],
  [{ viewName2: "MainLeftInManor", isList: "list" }, "estateEntry"],
  [{ viewName: "MainView", viewName2: "MainRightIcon", comName: "daily" }, "dailyEntry"],
  [{ viewName: "BuildInfoView", comName: "getWeiRenItem" }, "workingHero"],
  [{ viewName: "BuildInfoView", isList: "weirenList" }, "freeSeat"],
  [{ viewName: "BuildToolView", comName: "bestBusiness" }, "bestBusiness"],
  [{ viewName: "OrderMainView", isList: "list_show" }, "firstOrder"],
  [{ viewName: "BosomMain", viewName2: "list_show" }, "confidant"],
  [{ viewName: "ServantMainView", viewName2: "list_show" }, "hero"],
  [{ viewName: "PassMainView", comName: "btn_trade" }, "wayOn"],
  [{ viewName: "RoleUpLvlView", comName: "btn_up" }, "wayOn"],
  [{ viewName: "MainSceneFuNeiUI" }, "house"],
  [{ viewName: "MainSceneFuWaiUI", viewName2: "scene_suburb" }, "house"],
  [{ viewName: "BosomSkillMainView", viewName2: "BosomSkill" }, "skillRow"],
  [{ viewName: "MoveHouseList", isList: "list", comName: "btn_buy" }, "houseOffer"],
] as const satisfies readonly (readonly [Wanted, string])[];

export type OwnWay = (typeof ways)[number][1];

export const ownWayOf = (step: Readonly<CTaskGuideStep>): OwnWay | undefined =>
  ways.find(([wanted]) =>
    Object.entries(wanted).every(([column, value]) => step[column as keyof Wanted] === value),
  )?.[1];
