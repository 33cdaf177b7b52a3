import { beforeAll, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { CBuildingBasic, CBuildingGrade, CIdentityTask, type CTaskGuide } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { BuildConts } from "../buildings/BuildConts";
import { BuildData } from "../buildings/BuildData";
import { BuildUtils } from "../buildings/BuildUtils";
import { EBuildType } from "../buildings/EBuildType";
import { TaskUtil } from "../tasks/TaskUtil";
import { checkGuide } from "./checkGuide";

const [MILL, SCHOOL] = [1, 4];
const PLAN = 30001;
const INCOME = 110;
const LIMIT = 3;
const rows = [
  [CIdentityTask, { id: 21, condition: INCOME }],
  [CIdentityTask, { id: 22, condition: 105 }],
  ...[MILL, SCHOOL].flatMap((id) => [
    [
      CBuildingBasic,
      { id, built: BuildConts.CANBUILD, type: EBuildType.SHI, recruit: 80, consume: `[${PLAN},1]` },
    ],
    ...[1, 2].map((level) => [
      CBuildingGrade,
      { id: id * 100 + level, build_id: id, level, limit: LIMIT, FastBuild: id * 100 + 2 },
    ]),
  ]),
] as unknown as [typeof CIdentityTask, { id: number }][];

beforeAll(() => {
  for (const [table, row] of rows) table.hash.put(row.id, row as never, true);
});

interface Town {
  silver: number;
  plans: number;
  mills: number;
  schools: number;
  /** Workers in each business, which has room for twenty. */
  workers: number;
  /** What the next grade still asks for. */
  missing: number[];
  isTaskOver: boolean;
  /** Buildings of the second level are built at once, for two plans. */
  isQuick: boolean;
}
const start: Town = {
  silver: 1e6,
  plans: 1,
  mills: 1,
  schools: 1,
  workers: 5,
  missing: [21],
  isTaskOver: false,
  isQuick: false,
};

function live(town: Partial<Town>): void {
  const { silver, plans, mills, schools, workers, missing, isTaskOver, isQuick } = { ...start, ...town };
  const kinds = [...Array(mills).fill(MILL), ...Array(schools).fill(SCHOOL)] as number[];
  const ownList = kinds.map((buildId, objId) =>
    Object.assign(new BuildData(), {
      ...{ buildId, objId, cbuildBasic: CBuildingBasic.take(buildId) },
      entityInfo: { id: objId, level: 1, endBuildTime: 0 },
      buildBaseData: { baseId: buildId, guyNum: workers, maxGuyNum: 20 },
    }),
  );
  const model = {
    ...{ ownList, productData: new Map(), opendIdList: [MILL, SCHOOL] },
    quickStatus: Number(isQuick),
  };
  setApp({
    ControllerMgr: { getCtr: () => ({ model }) },
    TimerMgr: { serverUnixtime: 0 },
    roleData: { silver, castleMissionArr: missing.map((missionId) => ({ missionId, state: 2 })) },
  });
  vi.spyOn(BuildUtils, "findFinished").mockImplementation(
    (kind) => ({ data: ownList.find(({ buildId }) => buildId === kind) }) as never,
  );
  vi.spyOn(BagUtils, "getCountById").mockReturnValue(plans);
  vi.spyOn(TaskUtil, "isTypeTask").mockReturnValue(!isTaskOver);
}

const ways = { hire: 7, build: 8, merge: 9, rise: 10 };
const open = () =>
  Object.entries(ways)
    .filter(
      ([, condition]) => !checkGuide({ condition: JSON.stringify([condition]) } as unknown as CTaskGuide),
    )
    .map(([way]) => way);

it.each<[Partial<Town>, string[]]>([
  [{}, ["hire", "build"]],
  [{ workers: 20 }, ["build"]],
  [{ workers: 20, isQuick: true }, []],
  [{ workers: 20, isQuick: true, plans: 2 }, ["build"]],
  [{ workers: 20, schools: 2, plans: 0 }, ["merge"]],
  [{ workers: 20, schools: LIMIT }, ["merge"]],
  [{ workers: 20, plans: 0 }, []],
  [{ workers: 20, plans: 0, mills: 2 }, ["merge"]],
  [{ silver: 0, plans: 0 }, []],
  [{ silver: 0, plans: 0, missing: [21, 22] }, ["rise"]],
  [{ missing: [] }, ["rise"]],
  [{ isTaskOver: true }, []],
])("with %o leads to %j", (town, expected) => {
  live(town);
  expect(open()).toEqual(expected);
});

it("sends no player to a shop for a single worker, but lets him spend all his silver there", () => {
  const silvers = [1e6, 2000, 100, 2000, 1e6];
  const canHire = silvers.map((silver) => {
    live({ silver, workers: 10, plans: 0 });
    return open().includes("hire");
  });
  expect(canHire).toEqual([true, true, false, false, true]);
});
