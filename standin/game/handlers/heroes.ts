import { CGuest } from "../../../src/data/tables";
import type { Feature } from "../Feature";
import { heroesOf } from "../Heroes";
import { helped, policies } from "../policies";
import type { Role } from "../Role";

const TEN = 1;
const REFUSED = { resultCode: 2 };

const heroOf = (role: Role, id: number) => heroesOf(role).find(id);

export function welcome(role: Role): void {
  role.send("SCDgList", { roleId: role.id, dgList: heroesOf(role).list });
}

export const answers: Feature["answers"] = {
  CSDgList(role, { roleId }) {
    const owner = role.server.role(roleId) ?? role;
    role.send("SCDgList", { roleId: owner.id, dgList: heroesOf(owner).list });
  },

  CSUpgradeDgLv(role, { dgId, isContineTenLv }) {
    const hero = heroOf(role, dgId);
    const before = role.knowledge;
    if (!hero || !heroesOf(role).levelUp(hero, isContineTenLv === TEN ? 10 : 1)) {
      role.send("SCUpgradeDgLv", REFUSED);
      return;
    }
    helped(role, policies.training, "knowledge", before - role.knowledge);
    const { dgLv, needBrush, makeMoney: dgMakeMoney, intell } = hero;
    role.send("SCUpgradeDgLv", { resultCode: 1, dgId, dgLv, needBrush, dgMakeMoney, intell });
  },

  CSBreakthroughDg(role, { dgId }) {
    const hero = heroOf(role, dgId);
    const isDone = hero && heroesOf(role).breakThrough(hero);
    role.send(
      "SCBreakthroughDg",
      isDone ? { resultCode: 1, dgId, dgMakeMoney: hero.makeMoney, intell: hero.intell } : REFUSED,
    );
  },

  CSUpgradeDgAbLv(role, { dgId, abId, type }) {
    const hero = heroOf(role, dgId);
    const isDone = hero && heroesOf(role).learn(hero, abId, type);
    role.send(
      "SCUpgradeDgAbLv",
      isDone
        ? { resultCode: 1, dgId, abId: abId + 1, dgIntell: hero.intell, dgMakeMoney: hero.makeMoney }
        : REFUSED,
    );
  },

  CSDgRefined(role, { dgId }) {
    const hero = heroOf(role, dgId);
    if (!hero || !heroesOf(role).refine(hero)) {
      role.send("SCDgRefined", REFUSED);
      return;
    }
    const { star, makeMoney: dgMakeMoney, dgAbility } = hero;
    role.send("SCDgRefined", { resultCode: 1, dgId, star, dgMakeMoney, dgAbility });
    // That doesn't tell the talent.
    role.send("SCDgUpdate", { doorGuest: hero });
  },

  CSDgUpLvFashion(role, { gdId, fId }) {
    const hero = heroOf(role, gdId);
    if (!hero || !heroesOf(role).dressUp(hero, fId)) {
      role.send("SCDgUpLvFashion", REFUSED);
      return;
    }
    role.send("SCDgUpdate", { doorGuest: hero });
    role.send("SCDgUpLvFashion", { resultCode: 1, gdId });
  },

  CSDgChangeFashion(role, { gdId, fId }) {
    const hero = heroOf(role, gdId);
    const hasIt = !fId || hero?.guestFashion.some(({ baseId }) => baseId === fId);
    if (!hero || !hasIt) {
      role.send("SCDgChangeFashion", REFUSED);
      return;
    }
    hero.fId = fId;
    role.send("SCDgChangeFashion", { resultCode: 1, gdId, fId });
  },
};

export const commands: Feature["commands"] = {
  addhero: (role, [id]) => heroesOf(role).grant(Number(id)),
  addheroes(role) {
    for (const { id, show } of Object.values(CGuest.hash.proto)) if (show === 1) heroesOf(role).grant(id);
  },
};
