import { rowsOf } from "../../../src/data/rows";
import { CGuest } from "../../../src/data/tables";
import type { Feature } from "../Feature";
import { heroesOf } from "../Heroes";
import { helped, policies } from "../policies";
import type { Role } from "../Role";

const TEN = 1;

const heroOf = (role: Role, id: number) => heroesOf(role).find(id);

export function welcome(role: Role): void {
  const heroes = heroesOf(role);
  // Tables may have changed since the heroes grew, and heroes from an old journal have no halo yet.
  if (!role.server.isEarly) for (const hero of heroes.list) heroes.reckon(hero);
  heroes.tell();
}

export const answers: Feature["answers"] = {
  CSDgList(role, { roleId }) {
    const owner = role.server.role(roleId) ?? role;
    role.send("SCDgList", { roleId: owner.id, dgList: heroesOf(owner).list });
  },

  CSUpgradeDgLv(role, { dgId, isContineTenLv }) {
    const hero = heroOf(role, dgId);
    const before = role.knowledge;
    if (!hero || !heroesOf(role).levelUp(hero, isContineTenLv === TEN ? 10 : 1))
      return role.refuse("SCUpgradeDgLv");
    helped(role, policies.training, "knowledge", before - role.knowledge);
    const { dgLv, needBrush, makeMoney: dgMakeMoney, intell } = hero;
    role.reply("SCUpgradeDgLv", { dgId, dgLv, needBrush, dgMakeMoney, intell });
  },

  CSBreakthroughDg(role, { dgId }) {
    const hero = heroOf(role, dgId);
    const isDone = hero && heroesOf(role).breakThrough(hero);
    role.reply("SCBreakthroughDg", isDone && { dgId, dgMakeMoney: hero.makeMoney, intell: hero.intell });
  },

  CSUpgradeDgAbLv(role, { dgId, abId, type }) {
    const hero = heroOf(role, dgId);
    const isDone = hero && heroesOf(role).learn(hero, abId, type);
    role.reply(
      "SCUpgradeDgAbLv",
      isDone && { dgId, abId: abId + 1, dgIntell: hero.intell, dgMakeMoney: hero.makeMoney },
    );
  },

  CSDgRefined(role, { dgId }) {
    const hero = heroOf(role, dgId);
    if (!hero || !heroesOf(role).refine(hero)) return role.refuse("SCDgRefined");
    const { star, makeMoney: dgMakeMoney, dgAbility } = hero;
    role.reply("SCDgRefined", { dgId, star, dgMakeMoney, dgAbility });
    // The answer above doesn't tell the hero's talent.
    role.send("SCDgUpdate", { doorGuest: hero });
  },

  CSDgUpLvFashion(role, { gdId, fId }) {
    const hero = heroOf(role, gdId);
    if (!hero || !heroesOf(role).dressUp(hero, fId)) return role.refuse("SCDgUpLvFashion");
    role.send("SCDgUpdate", { doorGuest: hero });
    role.reply("SCDgUpLvFashion", { gdId });
  },

  CSDgChangeFashion(role, { gdId, fId }) {
    const hero = heroOf(role, gdId);
    const hasIt = !fId || hero?.guestFashion.some(({ baseId }) => baseId === fId);
    if (!hero || !hasIt) return role.refuse("SCDgChangeFashion");
    hero.fId = fId;
    role.reply("SCDgChangeFashion", { gdId, fId });
  },
};

export const commands: Feature["commands"] = {
  /** `addDgPlus 500`: each hero gets that much stronger. */
  addDgPlus(role, [power = "500"]) {
    for (const hero of heroesOf(role).list) heroesOf(role).harden(hero, Number(power));
  },
  addhero: (role, [id]) => heroesOf(role).grant(Number(id)),
  addheroes(role) {
    for (const { id, show } of rowsOf(CGuest)) if (show === 1) heroesOf(role).grant(id);
  },
};
