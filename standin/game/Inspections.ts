import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CMercyBuilding } from "../../src/data/tables";
import { canRise, priceOf } from "../../src/game/inspection/rules";
import { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { skillAddProptery } from "../../src/ui/skills/skillEffect";
import type { Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

const { Sliver_Coin, Gold_Coin } = BagConsts;
/** How much gold is found at a time; anything else comes singly. */
const GOLD_FOUND = 2;
/** Each confidant who comes along gains `KINDNESS` fate points, the charity's level, and fewer than `LUCK` more. */
const [KINDNESS, LUCK] = [5, 5];
/** How many confidants come along: as many as have a line to say. */
const COMPANY = 2;
/** The share of visits on which the player is treated to something. */
const TREATS = 0.2;
export enum Treat {
  spirit = 801,
  vigour,
}

type Sums = Map<number, number>;
const add = (sums: Sums, id: number, count: number) => sums.set(id, (sums.get(id) ?? 0) + count);

/** The charities of the town. They grow by the player's visits, and then all businesses earn more. */
export class Inspections {
  today = 0;
  readonly modules = rowsOf(CMercyBuilding).map(({ id, skill }) =>
    Object.assign(new proto.donationModuleInfoStruct(), {
      ...{ moduleId: id, currentLevel: 1, currentSkillId: skill, keyValue: 0 },
    }),
  );

  constructor(private readonly role: Role) {}

  get price(): Pair {
    return [Sliver_Coin, priceOf(this.today, 1)];
  }

  /** In hundredths of a percent, for all businesses. */
  get bonus(): number {
    if (!isOpenTo(this.role, EsystemType.Inspection)) return 0;
    return this.modules.reduce((sum, { currentSkillId }) => sum + skillAddProptery(currentSkillId)[1], 0);
  }

  /** Visits charities, and returns what came of it; nothing if the silver doesn't last for all visits. */
  inspect(times: number) {
    if (!this.role.bag.pay([[Sliver_Coin, priceOf(this.today, times)]])) return undefined;
    this.today += times;
    const [found, pleased, treats]: Sums[] = [new Map(), new Map(), new Map()] as const;
    const visited = Array.from({ length: times }, () => this.visit(found, pleased, treats));
    return { visited, found: [...found], pleased: [...pleased], treats: [...treats] };
  }

  private visit(found: Sums, pleased: Sums, treats: Sums): number {
    const { server } = this.role;
    const module = server.pick(this.modules);
    module.keyValue++;
    const item = server.pick(numbersIn(CMercyBuilding.take(module.moduleId)?.show));
    add(found, item, item === Gold_Coin ? GOLD_FOUND : 1);
    const company = [...confidantsOf(this.role).list];
    for (let i = 0; i < COMPANY && company.length; i++) {
      const [friend] = company.splice(Math.floor(server.random() * company.length), 1);
      const points = KINDNESS + module.currentLevel + Math.floor(server.random() * LUCK);
      if (!friend) continue;
      friend.fatePoint += points;
      add(pleased, friend.cId, points);
    }
    if (server.random() < TREATS) add(treats, server.pick([Treat.spirit, Treat.vigour]), 1);
    return module.moduleId;
  }

  rise(moduleId: number): proto.donationModuleInfoStruct | undefined {
    const module = this.modules.find((one) => one.moduleId === moduleId);
    if (!module || !canRise(module)) return undefined;
    module.currentLevel++;
    module.currentSkillId++;
    return module;
  }
}

export const inspectionsOf = perRole((role) => new Inspections(role));
